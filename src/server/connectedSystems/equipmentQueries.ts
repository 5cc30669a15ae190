/**
 * Questions about one system's equipment. The wall control's serial number addresses all of it, its units included. The
 * documents go out word for word, odd spellings and the field named twice included.
 */
import type { Documents } from './documents';

/**
 * Values are passed on as they come, so the same member may be a number or a text. Compare with
 * care: the text "false" counts as true in a plain condition, and 0 counts as false.
 */
type Reading = string | number | boolean | null;
type Labelled = { label: string | null; value: string | null };

/** Current conditions and the week's schedule. */
export type WallControlInfoRecord = {
  indoorHumidity: number | null;
  outdoorHumidity: number | null;
  /**
   * Zero is a real reading here, so test for null and not for truth, or a temperature of 0 would
   * pass for a missing one.
   */
  outdoorTemp: number | null;
  /** The homeowner's mode, such as "HVAC_HEAT". */
  userSetting: string | null;
  statusLocalTime: string | null;
  /**
   * A list, whereas `cooling` and `fan` are single pairs. Each of the three can be null, and so
   * can the label and the value inside.
   */
  heating: Labelled[] | null;
  cooling: Labelled | null;
  fan: Labelled | null;
  /**
   * The client removes empty entries before anyone sees the list, so a position is no lasting
   * number of a zone: of `[null, zone]` only `[zone]` is left, and what was second is now first.
   */
  zones:
    | {
        coolTo: number | null;
        heatTo: number | null;
        indoorTemp: number | null;
        name: string | null;
        activities: Record<'cool' | 'fan' | 'heat' | 'name' | 'status', Reading>[] | null;
        relativeHumidity: number | null;
        /**
         * Nested three deep: a zone has programs, a program stands for one day, and a day has
         * periods. The lists of programs and of periods can each be null, so both need a check on
         * the way down.
         */
        programs:
          | {
              dayOfWeek: Reading;
              periods: { activity: string | null; enabled: Reading; time: string | null }[] | null;
            }[]
          | null;
      }[]
    | null;
};

/** One flat record; its members are those that the document asks for. */
export type EquipmentRecord = Record<string, Reading>;

/** As the service sends it. "true" and null both mean that the wall control is disconnected. */
type WallControlStatusAnswer = EquipmentRecord & {
  /**
   * The store's `WallControlStatus` wants a boolean, so this has to be converted before it is
   * kept. Because null counts as disconnected, `=== 'true'` isn't enough: it would turn null into
   * false and show the wall control as connected.
   */
  isDisconnected: string | null;
  /**
   * A text too, where the store wants a boolean. Taken as a condition, "false" would switch the
   * report on.
   */
  isRuntimeReportEnabled: string | null;
};

/** Settings by their names, and which of them the app may change. */
export type ConfigurationRecord = Record<string, unknown> & {
  dateTime: string | null;
  /**
   * Keyed by the name of the setting. The whole map, one entry and its `readOnly` can each be
   * null, and a setting that the document doesn't list here has no entry at all:
   * `coolingLockoutTemp` of the outdoor unit is asked for as a value only. `options` is requested
   * for just a few settings, such as `furnaceAllowedStages` and `heatingAirflow`, and for none of
   * the wall control's; elsewhere it is undefined.
   */
  configEditParams: Record<string, { readOnly: boolean | null; options?: string[] | null } | null> | null;
};

/**
 * Partial because the profiles differ: `humidifierMode` is requested for `away` and `home` but not
 * for `vacation`, where it is undefined.
 */
export type ComfortProfileRecord = Partial<Record<string, Reading>>;

/**
 * A second place where an answer can be empty: `Documents` already lets the member named after the
 * query be null, and `data` inside it can be null as well.
 */
type Data<Answer> = { data: Answer | null };
/**
 * For documents that declare `$id` alone. A query that is to depend on the kind of system needs
 * both changes: `ByKind` here, and `$systemType` in the signature and the arguments of its text.
 */
type BySerialNo<Answer> = (sent: { id: string }) => Data<Answer>;
/**
 * `systemType` may be left out or null, matching the nullable `String` in these documents.
 */
type ByKind<Answer> = (sent: { id: string; systemType?: string | null }) => Data<Answer>;

/**
 * The types for the texts in `equipmentQueries`, name by name. They are a promise about the
 * answers and not a check: nothing compares them with the selections or with what arrives, so
 * change a type and its text together.
 */
export type EquipmentQueries = Documents<{
  queryWallControlBySerialNo: ByKind<WallControlInfoRecord>;
  /**
   * The only query here that also takes a dealer. `dealerId` may be missing or null, as the
   * document declares it without an exclamation mark.
   */
  queryWallControlConfigBySerialNo: (sent: {
    id: string;
    systemType?: string | null;
    dealerId?: string | null;
  }) => Data<ConfigurationRecord>;
  queryWallControlStatusBySerialNo: ByKind<WallControlStatusAnswer>;
  /**
   * The two `Present` members are texts or null and no booleans, so a plain condition would take
   * any text but the empty one for a yes.
   */
  queryWallControlSystemInfoBySerialNo: BySerialNo<{
    EWTSensorPresent: string | null;
    NIMPresent: string | null;
    NIMSoftwareVersion: string | null;
    dateTime: string | null;
    zoneBoards: { modelNo: string | null; serialNo: string | null }[] | null;
  }>;
  /**
   * `data` is a list of flat records here, while the other queries that return an
   * `EquipmentRecord` directly give a single one.
   */
  queryWallControlZoningBySerialNo: BySerialNo<EquipmentRecord[]>;
  /**
   * One profile for each of three activities, and each can be null without the others.
   */
  queryWallControlHumidAndVentBySerialNo: BySerialNo<Record<'away' | 'home' | 'vacation', ComfortProfileRecord | null>>;
  /**
   * Shares `ConfigurationRecord` with the wall control and the outdoor unit, which works because
   * all three documents ask for `dateTime` and `configEditParams`. Every other member is `unknown`
   * and has to be narrowed before use.
   */
  queryIduConfigurationBySerialNo: BySerialNo<ConfigurationRecord>;
  queryIduStatusBySerialNo: ByKind<EquipmentRecord>;
  queryIduInfoBySerialNo: BySerialNo<EquipmentRecord>;
  queryIduHistoricalDataBySerialNo: BySerialNo<EquipmentRecord>;
  queryOduConfigurationBySerialNo: BySerialNo<ConfigurationRecord>;
  /**
   * Its name has `Response` in it, unlike the indoor unit's `queryIduStatusBySerialNo`. A name
   * made by swapping `Idu` for `Odu` would therefore find no document.
   */
  queryOduStatusResponseBySerialNo: ByKind<EquipmentRecord>;
  queryOduInfoBySerialNo: BySerialNo<EquipmentRecord>;
  /**
   * The counters can't be addressed by a pattern. Most end in `Cycles` and `Hours`, but
   * `highCoolCycle`, `highVentCycle` and `highHeatHour` are singular, and `mediumHighHeatHours`
   * has no matching count of cycles. A key put together from a stage and a plural ending would be
   * undefined for these.
   */
  queryOduHistoricalDataBySerialNo: BySerialNo<EquipmentRecord>;
  /**
   * Here `systemType` is required, in the type as in the document, so a caller who has only null
   * for it can't send this query. The file path and the summary can be null independently of each
   * other.
   */
  queryRuntimeReportBySerialNo: (sent: {
    id: string;
    systemType: string;
    /** ISO 8601 in UTC. */
    params: { startDate: string; endDate: string };
  }) => Data<{ filepath: string | null; dataSummary: EquipmentRecord[] | null }>;
}>;

/**
 * The selection for one comfort profile, pasted once per activity into
 * `queryWallControlHumidAndVentBySerialNo`. The argument is the literal name of a field to add.
 * Left out, it leaves a gap that means nothing to GraphQL, which is how `vacation` goes without
 * `humidifierMode`.
 */
const comfortProfile = (humidifierMode = '') => `
  coolingVentilatorMaxSpeed coolingVentilatorMode dehumidificationTarget
  heatingVentilatorMaxSpeed heatingVentilatorMode humidificationTarget ${humidifierMode}
  humidifyWithHumidifier overcoolToDehumidify
`;

/**
 * One text for each member of `EquipmentQueries`; the compiler refuses a missing or an extra key
 * but can't see a wrong field inside a text. A setting that the app may change appears twice in a
 * configuration document, once for its value and once under `configEditParams` for its `readOnly`
 * flag. The wall control's configuration names `systemType` twice at the same level; GraphQL
 * merges equal fields, so the answer holds it once.
 */
export const equipmentQueries: Record<keyof EquipmentQueries, string> = {
  queryWallControlBySerialNo: `
    query queryWallControlBySerialNo($id: String!, $systemType: String) {
      queryWallControlBySerialNo(id: $id, systemType: $systemType) {
        data {
          indoorHumidity outdoorHumidity outdoorTemp userSetting statusLocalTime heating { label value }
          cooling { label value } fan { label value }
          zones {
            coolTo heatTo indoorTemp name activities { cool fan heat name status } relativeHumidity
            programs { dayOfWeek periods { activity enabled time } }
          }
        }
      }
    }
  `,
  queryWallControlConfigBySerialNo: `
    query queryWallControlConfigBySerialNo($id: String!, $systemType: String, $dealerId: String) {
      queryWallControlConfigBySerialNo(id: $id, systemType: $systemType, dealerId: $dealerId) {
        data {
          accessoryOutput acOvercoolMax autoModeChangeOverTime autoModeEnabled auxOutdoorMaxTemp blowerSpeed
          buzzerSoundEnabled calcMinCFM changeoverMinutes compressorOutdoorMinTemp coolToSetPoint dateTime
          deadband ductAssessmentHour electricUtilityRate fanMode fanProgrammingEnabled fanRuntimeMin
          filterChangeInterval filterReminderEnabled fuelType gasUnit gasUtilityRate heatSource heatToSetPoint
          humidifierMaintenanceInterval humidifierPresent humidifierReminderEnabled humidityOffset
          outdoorTempOffset postalCodeOnWeatherScreen programMode protectWithVentilator schedulingEnabled
          screenSaverEnabled simultaneousHeatCoolSetting smartRecoveryEnabled staticPressure
          staticPressureMonitor subsystemType systemCFM systemConfigType systemType torqueControl
          userModeSelection uvLightsChangeInterval uvLightsPresent uvLightsReminderEnabled
          ventilatorCleanInterval ventilatorPresent ventilatorReminderEnabled windowProtectEnabled
          windowProtectHumidificationTarget systemType fanType zoningEnabled
          zones { id zoneTemperatureOffset enabled zoneName }
          configEditParams {
            staticPressureMonitor { readOnly } filterChangeInterval { readOnly }
            humidifierMaintenanceInterval { readOnly } uvLightsChangeInterval { readOnly }
            ventilatorCleanInterval { readOnly } compressorOutdoorMinTemp { readOnly }
            auxOutdoorMaxTemp { readOnly }
          }
        }
      }
    }
  `,
  queryWallControlStatusBySerialNo: `
    query queryWallControlStatusBySerialNo($id: String!, $systemType: String) {
      queryWallControlStatusBySerialNo(id: $id, systemType: $systemType) {
        data {
          currentSystemOperatingMode dateTime dayBrightness displayLock eventUpdateModeActive factoryReset
          fanMode filterUsed firmware humidifierPadsUsed humidifierStatus hwVersion isDisconnected
          isRuntimeReportEnabled muteEnabled name networkReset nightModeBrightness outdoorAirTemperature
          perimeterLighting softwareUpdateAvailable stageStatus systemOperatingStatus systemType tempUnitFormat
          type uvLightsUsed ventStatus ventilatorCleanUsed zipCode
        }
      }
    }
  `,
  queryWallControlSystemInfoBySerialNo: `
    query queryWallControlSystemInfoBySerialNo($id: String!) {
      queryWallControlSystemInfoBySerialNo(id: $id) {
        data { EWTSensorPresent NIMPresent NIMSoftwareVersion dateTime zoneBoards { modelNo serialNo } }
      }
    }
  `,
  queryWallControlZoningBySerialNo: `
    query queryWallControlZoningBySerialNo($id: String!) {
      queryWallControlZoningBySerialNo(id: $id) {
        data {
          activity airflowLimit airflowLimitCFM blowerActualCFM blowerCoolingCFM blowerHeatingCFM blowerSpeed
          calcMinCFM coolSetpoint damperPosition fanSpeed heatSetpoint holdSetting leavingAirTemp
          overrideUntilTime smartSensorModel smartSensorSerial smartSetbackEnabled staticPressure systemCFM
          temperatureOffset timestamp zoneConditioning zoneName zoneSensorType
        }
      }
    }
  `,
  queryWallControlHumidAndVentBySerialNo: `
    query queryWallControlHumidAndVentBySerialNo($id: String!) {
      queryWallControlHumidAndVentBySerialNo(id: $id) {
        data {
          away { ${comfortProfile('humidifierMode')} }
          home { ${comfortProfile('humidifierMode')} }
          vacation { ${comfortProfile()} }
        }
      }
    }
  `,
  queryIduConfigurationBySerialNo: `
    query queryIduConfigurationBySerialNo($id: String!) {
      queryIduConfigurationBySerialNo(id: $id) {
        data {
          airflow altitude altitudeSelection auxiliaryHeatLockoutTemp dateTime dehumidifyDrainTime
          furnaceAllowedStages furnaceMaxAllowedLimitCFM furnaceMaxCFMEnable furnaceMaxLimitCFM
          furnaceMinAllowedLimitCFM furnaceMinCFMEnable furnaceMinLimitCFM gTerminalAvailable gTerminalFanSpeed
          gTerminalInput gTerminalInputType heatOffDelay hydronicAirflow hydronicOffDelay hydronicOnDelay
          lowHeatRise reheatEnabled type
          configEditParams {
            heatOffDelay { readOnly } altitude { readOnly } altitudeSelection { readOnly }
            auxiliaryHeatLockoutTemp { options readOnly } furnaceAllowedStages { options readOnly }
            reheatEnabled { readOnly } airflow { readOnly } gTerminalInput { readOnly }
            gTerminalInputType { readOnly } gTerminalFanSpeed { readOnly } furnaceMinLimitCFM { readOnly }
            furnaceMaxLimitCFM { readOnly } furnaceMinAllowedLimitCFM { readOnly }
            furnaceMaxAllowedLimitCFM { readOnly } hydronicAirflow { readOnly } hydronicOnDelay { readOnly }
            hydronicOffDelay { readOnly } lowHeatRise { readOnly }
          }
        }
      }
    }
  `,
  queryIduStatusBySerialNo: `
    query queryIduStatusBySerialNo($id: String!, $systemType: String) {
      queryIduStatusBySerialNo(id: $id, systemType: $systemType) {
        data {
          blowerRPM dateTime furnaceLockoutActive indoorAirflow inducerRPM leavingAirTemp operationStatus
          staticPressure type furnaceLockoutTimer returnAirTemp supplyAirTemp stage deltaT dissipationStatus
        }
      }
    }
  `,
  queryIduInfoBySerialNo: `
    query queryIduInfoBySerialNo($id: String!) {
      queryIduInfoBySerialNo(id: $id) {
        data {
          capacity filterType fuelType humidifierPresent samPresent numberOfStages softwareVersion
          uvLightPresent ventilatorPresent
        }
      }
    }
  `,
  queryIduHistoricalDataBySerialNo: `
    query queryIduHistoricalDataBySerialNo($id: String!) {
      queryIduHistoricalDataBySerialNo(id: $id) {
        data {
          blowerCycles blowerHours highHeatCycles highHeatHours lowHeatCycles lowHeatHours mediumHeatCycles
          mediumHeatHours powerCycles totalOnHours dateTime
        }
      }
    }
  `,
  queryOduConfigurationBySerialNo: `
    query queryOduConfigurationBySerialNo($id: String!) {
      queryOduConfigurationBySerialNo(id: $id) {
        data {
          configEditParams {
            freezeLimit { readOnly } looppumpPowerSetting { readOnly } flowrateSetting { readOnly }
            lockoutCount { readOnly } variableCapacityCeilingCFM { options readOnly }
            variableCapacityFloorCFM { options readOnly } lowAirflowMultiplier { readOnly }
            utilityCurtailmentHeating { readOnly } utilityCurtailmentCooling { readOnly }
            defrostInterval { readOnly } maxRPM { readOnly } defrostWithBackupHeat { readOnly }
            brownoutDisable { readOnly } heatLatchTemp { readOnly } coolingLatchTemp { readOnly }
            lowAmbientCooling { readOnly } userMinHeatingStage { readOnly } userMinCoolingStage { readOnly }
            userMaxHeatingStage { readOnly } userMaxCoolingStage { readOnly } userHeatingStageLatch { readOnly }
            userCoolingStageLatch { readOnly } heatingLockoutTemp { options readOnly }
            heatingLatchMode { readOnly } heatingAirflow { options readOnly } coolingLatchMode { readOnly }
            coolingAirflow { options readOnly }
          }
          brownoutDisable coolingAirflow coolingLatchMode coolingLatchTemp coolingLockoutTemp dateTime
          defrostInterval defrostWithBackupHeat dehumidifyAirflow flowrateSetting freezeLimit heatingAirflow
          heatingLatchMode heatingLockoutTemp heatLatchTemp lockoutCount looppumpPowerSetting
          lowAirflowMultiplier lowAmbientCooling maxCoolingStage maxFloorMinCeilingCFM maxHeatingStage maxRPM
          minCoolingStage minHeatingStage quietShift type userCoolingStageLatch userHeatingStageLatch
          userMaxCoolingStage userMaxHeatingStage userMinCoolingStage userMinHeatingStage
          utilityCurtailmentCooling utilityCurtailmentHeating variableCapacityCeilingCFM
          variableCapacityCFMLimitsReceived variableCapacityFloorCFM variableCapacityMaxCeilingCFM
          variableCapacityMinFloorCFM
        }
      }
    }
  `,
  queryOduStatusResponseBySerialNo: `
    query queryOduStatusResponseBySerialNo($id: String!, $systemType: String) {
      queryOduStatusResponseBySerialNo(id: $id, systemType: $systemType) {
        data {
          DCBusVoltage IPMTemp PFCMTemp blowerRPM compressorRPM curtailmentActive dateTime dischargeSuperheat
          dischargePressure dischargeTemp enteringRefrigerantTemp exvPosition indoorAirflowCFM leavingAirTemp
          lineVoltage lockoutActive lockoutTimer lowAmbientCooling maxAvailableCoolingStage
          maxAvailableHeatingStage maxOperatingCoolingStage minAvailableCoolingStage maxOperatingHeatingStage
          minAvailableHeatingStage minOperatingCoolingStage minOperatingHeatingStage mode outdoorCoilTemp
          outdoorFanRPM outdoorTemp spareSensorStatus spareSensorValue staticPressure status suctionPressure
          suctionSuperheat suctionTemp type vaporInjectionEXVPosition liquidLinePressure liquidLineTemperature
          subCooling stage liquidServiceValveSubcooling liquidServiceValvePressure
          estimatedServiceValveSubcooling
        }
      }
    }
  `,
  queryOduInfoBySerialNo: `
    query queryOduInfoBySerialNo($id: String!) {
      queryOduInfoBySerialNo(id: $id) {
        data { VFDVersion capacity softwareVersion type }
      }
    }
  `,
  queryOduHistoricalDataBySerialNo: `
    query queryOduHistoricalDataBySerialNo($id: String!) {
      queryOduHistoricalDataBySerialNo(id: $id) {
        data {
          dateTime defrostCycles defrostHours highCoolCycle highCoolHours highHeatCycles highHeatHour
          highVentCycle highVentHours lowCoolCycles lowCoolHours lowHeatCycles lowHeatHours lowVentCycles
          lowVentHours mediumCoolCycles mediumCoolHours mediumHeatCycles mediumHeatHours mediumHighCoolCycles
          mediumHighCoolHours mediumHighHeatHours mediumLowCoolCycles mediumLowCoolHours mediumLowHeatCycles
          mediumLowHeatHours powerCycles sumpHeatCycles sumpHeatHours totalOnHours
        }
      }
    }
  `,
  queryRuntimeReportBySerialNo: `
    query queryRuntimeReportBySerialNo($id: String!, $systemType: String!, $params: StartEndDateInput!) {
      queryRuntimeReportBySerialNo(id: $id, systemType: $systemType, params: $params) {
        data {
          filepath
          dataSummary {
            auxHeatingStage1 auxHeatingStage2 coolToSetPoint cooling coolingStage1 coolingStage2 dateTime fan
            heatToSetPoint heating heatingStage1 heatingStage2 hpHeatingStage1 hpHeatingStage2 hvacMode
            indoorHumidity indoorTemp outdoorHumidity outdoorTemp
          }
        }
      }
    }
  `,
};
