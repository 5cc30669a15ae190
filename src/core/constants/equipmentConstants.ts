/** Control boards, installer settings and equipment Bluetooth modules. Settings go by their ids. */
export const equipmentConstants = {
  INSTALLER_SETUP: 'Installer Setup',
  CONDITION_FAN_AIRFLOW: {
    /** Which of the next three applies. */
    GTOGGLE_SELECTION: 'gToggleSelection',
    GTOGGLE_CFn: 'continuousFanMode',
    GTOGGLE_CF2: 'gToggleCFN2',
    GTOGGLE_CF3: 'gToggleCFN3',
    GTOGGLE_CF2_DEFAULT: 2,
    GTOGGLE_CF3_DEFAULT: 3,
  },
  HEATING_AIRFLOW: 'highHeatMode',
  LOW_COOLING_AIRFLOW: 'lowCoolMode',
  HIGH_COOLING_AIRFLOW: 'highCoolMode',
  AIRFLOW_OPTION: {
    EFFICIENCYOPTION1: 'efficiencyOption1',
    EFFICIENCYOPTION2: 'efficiencyOption2',
    COMFORTOPTION1: 'comfortOption1',
    COMFORTOPTION2: 'comfortOption2',
  },
  RAT_SAT_LABEL: 'ratSatSelection',
  INDUCER_BOOST_LABEL: 'inducerBoost',
  HEAT_THERMOSTAT_LABEL: 'heatThermostatType',
  /** Airflow for each ton of cooling, in cubic feet per minute. */
  CFM_TON_OPTIONS: [325, 350, 375, 400],

  /** Bytes of one WRITE to the tag: command, page and four bytes of data. */
  NFC: { PAYLOAD_LENGTH: 6 },
  DELUXE_TIER: { MINIMUM_ANDROID_OS_VERSION: 11 },

  DIAGNOSTICS_TEMP: {
    HIGH_HEAT: 'High Heat',
    LOW_HEAT: 'Low Heat',
    HIGH_COOL: 'High Cool',
    LOW_COOL: 'Low Cool',
    STANDBY: 'Standby Mode',
  },
  CURRENT_SNAP_SHOT: { SNAP_SHOT: 'Current Snap-Shot' },
  /** Usual ranges, shown beside the current readings: return air, supply air (°F) and blower speed. */
  BT_OBJ_UNIT_INFO: {
    RAT: { MIN: 55, MAX: 85 },
    SAT: { MIN: 40, MAX: 195 },
    BlowerRPM: { MIN: 900, MAX: 1500 },
  },
  STATUS_UNIT: { TEMP: '°F', TEMP_CELSIUS: '°C', BLOWER: 'RPM', PRESSURE: 'PSIG', MINHR: ' min/hr' },

  /** The module of a deluxe indoor board, and that of an outdoor unit. */
  BLUETOOTH_MODULE_TYPES: { INDOOR: 'indoorBluetoothModule', ORIGINAL: 'bluetoothModule' },
  /** Indoor modules are told by this beginning of their software release number. */
  DELUXE_BTM_PART_NUMBER: 'KSPR410275',
  FIRMWARE: { UNKNOWN_VERSION: 'unknown' },
} as const;
