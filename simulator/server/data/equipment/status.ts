/** What wall control, indoor and outdoor unit are doing. */
import { iso, reported } from './climate.ts';
import type { Equipment } from './state.ts';

/**
 * Takes one reading from `reported` and adds the control's own settings to it. Temperatures and
 * flags leave as strings, so a reader has to parse them. A setting that was not made gets a
 * default ('auto' for the fan, 'F' for the unit) or null for the operating mode and the system
 * type. The literals are the same for every system.
 */
export function wallControlStatus(equipment: Equipment) {
  const { at, outdoorTemp, isHeating } = reported(equipment);
  const { system, wallControl } = equipment;
  const { name, firmware } = equipment.control;
  // `isDisconnected` goes through Boolean before String, so a missing flag becomes 'false' and not
  // 'undefined'. Both `stageStatus` and `systemOperatingStatus` follow `isHeating`, which keeps
  // them from contradicting each other; a system that isn't heating reports idle.
  return {
    currentSystemOperatingMode: wallControl.userModeSelection ?? null,
    dateTime: iso(at),
    dayBrightness: '80',
    displayLock: 'False',
    eventUpdateModeActive: 'off',
    factoryReset: 'off',
    fanMode: wallControl.fanMode ?? 'auto',
    filterUsed: '62',
    firmware,
    humidifierPadsUsed: '35',
    humidifierStatus: 'off',
    hwVersion: '3',
    isDisconnected: String(Boolean(system.isDisconnected)),
    isRuntimeReportEnabled: 'true',
    muteEnabled: 'off',
    name,
    networkReset: 'off',
    nightModeBrightness: '20',
    outdoorAirTemperature: String(outdoorTemp),
    perimeterLighting: 'off',
    softwareUpdateAvailable: 'no',
    stageStatus: isHeating ? 'STAGE 1 HEAT' : 'IDLE',
    systemOperatingStatus: isHeating ? 'heating' : 'idle',
    systemType: wallControl.systemType ?? null,
    tempUnitFormat: wallControl.tempUnitFormat ?? 'F',
    type: system.kind === 'SOLVANE' ? 'communicating' : 'conventional',
    uvLightsUsed: '48',
    ventStatus: 'off',
    ventilatorCleanUsed: '0',
    zipCode: '43215',
  };
}

/**
 * One flag, `isHeating`, switches blower, inducer, airflow, stage and status together, so a report
 * can't show a running stage with a standing blower.
 */
export function indoorStatus(equipment: Equipment) {
  const { at, isHeating, indoorTemp } = reported(equipment);
  // Degrees that the air gains on its way through. With 68 indoors a heating unit reports 68
  // returning, 110 supplied and a `deltaT` of 42; an idle one reports 68, 68 and 0.
  const rise = isHeating ? 42 : 0;
  // A broken sensor changes `returnAirTemp` alone. Leaving and supply air are still worked out
  // from the true `indoorTemp`, and `deltaT` stays the plain rise, so it no longer equals supply
  // minus return in that case.
  return {
    blowerRPM: isHeating ? '840' : '0',
    dateTime: iso(at),
    furnaceLockoutActive: 'off',
    indoorAirflow: isHeating ? '1025' : '0',
    inducerRPM: isHeating ? '2650' : '0',
    leavingAirTemp: String(indoorTemp + rise),
    operationStatus: isHeating ? 'low heat' : 'idle',
    staticPressure: '0.42',
    type: 'Furnace',
    furnaceLockoutTimer: '0',
    returnAirTemp: equipment.system.hasBrokenSensor ? '327.67' : String(indoorTemp),
    supplyAirTemp: String(indoorTemp + rise),
    stage: isHeating ? '1' : '0',
    deltaT: String(rise),
    dissipationStatus: 'na',
  };
}

export function outdoorStatus(equipment: Equipment) {
  const { at, outdoorTemp } = reported(equipment);
  return {
    DCBusVoltage: '378',
    IPMTemp: '96',
    PFCMTemp: '91',
    blowerRPM: '0',
    compressorRPM: '0',
    curtailmentActive: 'off',
    dateTime: iso(at),
    dischargeSuperheat: '0',
    dischargePressure: '188',
    dischargeTemp: String(outdoorTemp + 3),
    enteringRefrigerantTemp: String(outdoorTemp),
    exvPosition: '0',
    indoorAirflowCFM: '0',
    leavingAirTemp: null,
    lineVoltage: '241',
    lockoutActive: 'off',
    lockoutTimer: '0',
    lowAmbientCooling: 'off',
    maxAvailableCoolingStage: '5',
    maxAvailableHeatingStage: '5',
    maxOperatingCoolingStage: '5',
    minAvailableCoolingStage: '1',
    maxOperatingHeatingStage: '5',
    minAvailableHeatingStage: '1',
    minOperatingCoolingStage: '1',
    minOperatingHeatingStage: '1',
    mode: 'standby',
    outdoorCoilTemp: String(outdoorTemp - 1),
    outdoorFanRPM: '0',
    outdoorTemp: String(outdoorTemp),
    spareSensorStatus: 'na',
    spareSensorValue: null,
    staticPressure: '0.42',
    status: 'off',
    suctionPressure: '118.6',
    suctionSuperheat: '11',
    suctionTemp: String(outdoorTemp - 4),
    type: 'Heat pump, variable speed',
    vaporInjectionEXVPosition: null,
    liquidLinePressure: '236',
    liquidLineTemperature: String(outdoorTemp + 2),
    subCooling: '9',
    stage: '0',
    liquidServiceValveSubcooling: '9',
    liquidServiceValvePressure: '232',
    estimatedServiceValveSubcooling: '10',
  };
}
