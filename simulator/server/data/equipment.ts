/**
 * What the equipment of the connected systems reports, and how it is set. Readings follow the clock, and a changed
 * setting shows wherever it is read.
 */
import { controlSettings, indoorSettings, outdoorSettings } from './equipmentSettings.ts';
import { homes, homesFor, type System, wallControlOf } from './homes.ts';

/**
 * Wraps a system in the state that changes while the simulator runs. The settings are spread into
 * new objects, so that a change to one system doesn't reach the defaults or another system of its
 * kind. Zone ids count from '1' in the order of the names, so a nameless zone has one too.
 * `test.until` is in milliseconds, like `Date.now()`.
 */
const equip = (system: System) => ({
  system,
  wallControl: { ...controlSettings[system.kind] },
  zones: system.zones.map((zoneName, index) => ({
    id: String(index + 1),
    zoneName,
    zoneTemperatureOffset: '0',
    enabled: 'on',
  })),
  indoorUnit: { ...indoorSettings },
  outdoorUnit: { ...outdoorSettings },
  /** When the app last asked for fresh readings. */
  askedAt: 0,
  /** A co-branded thermostat takes commands only over a live connection. */
  isLive: false,
  /** The stages that a remote test drives, and whose it is. */
  test: undefined as { username: string; until: number; stages: Record<string, unknown> } | undefined,
});
export type Equipment = ReturnType<typeof equip>;

/**
 * Built once when the module loads. `findEquipment` hands out these very objects, not copies,
 * which is why a setting written to one shows in every later reading.
 */
export const allEquipment = homes.flatMap(({ systems }) => systems.map(equip));

/**
 * Everything goes by the wall control's serial number. Where its kind is told, one kind goes by another number. Nobody
 * finds the equipment of others' customers.
 */
export const findEquipment = (username: string | undefined, id: string, kind?: string | null) =>
  allEquipment.find(({ system }) => {
    // `kind` is what the caller says, not what the system has. With 'ECOBEE_NI' the Rivera house
    // answers to 'E511893300275', without it to '511893300275'.
    const { serialNo, esn } = wallControlOf(system);
    return (
      id === (kind === 'ECOBEE_NI' ? esn : serialNo) &&
      homesFor(username).some(({ systems }) => systems.includes(system))
    );
  });

/**
 * Taken once, so the last report of a disconnected wall control stays at the same moment, 50 hours
 * before the start, for the whole run.
 */
const started = Date.now();
/**
 * In milliseconds. A quarter of it is the reporting step: at 10:37 the last report is from 10:30,
 * but if the app asked at 10:34 it is from 10:34, until the one of 10:45 replaces it.
 */
const hour = 3_600_000;

/** Wall controls report every quarter of an hour, and when they are asked. A disconnected one fell silent long ago. */
const reportedAt = ({ system, askedAt }: Equipment) =>
  system.isDisconnected ? started - 50 * hour : Math.max(askedAt, Math.floor(Date.now() / (hour / 4)) * (hour / 4));

const iso = (at: number) => new Date(at).toISOString();

/** Swings between -1 and 1. */
const wave = (at: number, hours: number) => Math.sin((at / (hours * hour)) * 2 * Math.PI);

/**
 * Depends on nothing but the moment, so all reports for one moment agree and the past can be
 * worked out again without storing it. Outdoor temperature and humidity follow the same daily wave
 * in opposite directions: 56 degrees and 52 % at 06:00 UTC, 32 degrees and 80 % at 18:00. Indoors
 * it stays between 67.4 and 70.6.
 */
function climate(at: number) {
  // The wave takes two hours, so heating is on for one hour and off for the next: on at 00:30 UTC,
  // off at 01:30.
  const isHeating = wave(at, 2) > 0;
  return {
    isHeating,
    outdoorTemp: Math.round(44 + 12 * wave(at, 24)),
    outdoorHumidity: Math.round(66 - 14 * wave(at, 24)),
    indoorTemp: Math.round((69 + 1.6 * wave(at, 2)) * 10) / 10,
    indoorHumidity: Math.round(39 + 4 * wave(at, 5)),
  };
}

const onOff = (isOn: boolean) => (isOn ? 'on' : 'off');
/**
 * Values are upper case here and lower case from `onOff` alone: 'ON' in `conditions`, 'on' in the
 * status replies.
 */
const labelled = (label: string, isOn: boolean) => ({ label, value: onOff(isOn).toUpperCase() });

const days = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];
/**
 * The keys keep the order they are written in, so the periods must be written in order of time.
 */
const periods = Object.entries({ wake: '06:00', away: '08:30', home: '17:00', sleep: '22:00' }).map(
  ([activity, time]) => ({ activity, enabled: 'on', time }),
);

/**
 * Readings belong to the last report, while the set points are read from the settings as they are
 * now. A changed setting therefore shows at once, even if the temperatures are up to a quarter of
 * an hour old.
 */
export function conditions(equipment: Equipment) {
  const at = reportedAt(equipment);
  const { isHeating, indoorTemp, indoorHumidity, outdoorTemp, outdoorHumidity } = climate(at);
  // Settings are text, hence the `Number` calls below. The mode may come with or without its
  // prefix: 'cool' becomes 'HVAC_COOL', and one that begins with 'HVAC' passes unchanged. The
  // default keeps `startsWith` from failing where no mode is set.
  const { userModeSelection = '', coolToSetPoint, heatToSetPoint } = equipment.wallControl;
  // Each further zone reads one degree warmer, to tell them apart. The activities move away from
  // each other step by step: 'home' has 70 and 74, 'away' 69 and 75, and so on to 'manual' with 66
  // and 78.
  return {
    indoorHumidity,
    outdoorHumidity,
    outdoorTemp,
    userSetting: userModeSelection.startsWith('HVAC') ? userModeSelection : `HVAC_${userModeSelection.toUpperCase()}`,
    statusLocalTime: iso(at),
    heating: [labelled('heating stage 1', isHeating), labelled('heating stage 2', false)],
    cooling: labelled('cooling', false),
    fan: labelled('fan', isHeating),
    zones: equipment.zones.map(({ zoneName }, index) => ({
      coolTo: Number(coolToSetPoint),
      heatTo: Number(heatToSetPoint),
      indoorTemp: indoorTemp + index,
      name: zoneName,
      activities: ['home', 'away', 'sleep', 'wake', 'manual'].map((name, step) => ({
        cool: String(74 + step),
        fan: 'auto',
        heat: String(70 - step),
        name,
        status: 'off',
      })),
      relativeHumidity: indoorHumidity,
      programs: days.map((dayOfWeek) => ({ dayOfWeek, periods })),
    })),
  };
}

export function wallControlStatus(equipment: Equipment) {
  const at = reportedAt(equipment);
  const { outdoorTemp, isHeating } = climate(at);
  const { system, wallControl } = equipment;
  const { name, firmware } = wallControlOf(system);
  // Switches are spelled in several ways here ('off', 'False', 'true', 'no'), so a reader can't
  // treat them alike. Settings that are missing become null, because an undefined field would
  // vanish from the JSON. `isDisconnected` goes through `Boolean` so that a system without the
  // field says 'false' and not 'undefined'.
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
    tempUnitFormat: 'F',
    type: system.kind === 'SOLVANE' ? 'communicating' : 'conventional',
    uvLightsUsed: '48',
    ventStatus: 'off',
    ventilatorCleanUsed: '0',
    zipCode: '43215',
  };
}

export function zoning(equipment: Equipment) {
  // A system with one zone has no zoning to report, although `conditions` still lists its zone.
  // `systemInfo` draws the same line for its zone boards, so change both together.
  if (equipment.zones.length < 2) return [];
  const at = reportedAt(equipment);
  const { wallControl, zones } = equipment;
  // The zones share the wall control's set points and differ by their index. Three zones have
  // dampers at 15, 10 and 5; a fifth would fall below zero. The second zone alone is on hold,
  // until three hours after the report.
  return zones.map(({ zoneName, zoneTemperatureOffset }, index) => ({
    activity: index ? 'away' : 'home',
    airflowLimit: 'high',
    airflowLimitCFM: '600',
    blowerActualCFM: '540',
    blowerCoolingCFM: '700',
    blowerHeatingCFM: '620',
    blowerSpeed: '820',
    calcMinCFM: '180',
    coolSetpoint: wallControl.coolToSetPoint ?? null,
    damperPosition: String(15 - 5 * index),
    fanSpeed: 'auto',
    heatSetpoint: wallControl.heatToSetPoint ?? null,
    holdSetting: onOff(index === 1),
    leavingAirTemp: '98',
    overrideUntilTime: index === 1 ? iso(at + 3 * hour) : null,
    smartSensorModel: 'KZS-12',
    smartSensorSerial: `2419S00${index}118`,
    smartSetbackEnabled: 'off',
    staticPressure: '0.42',
    systemCFM: '1025',
    temperatureOffset: zoneTemperatureOffset,
    timestamp: iso(at),
    zoneConditioning: index ? 'off' : 'heating',
    zoneName,
    zoneSensorType: 'smart sensor',
  }));
}

/**
 * Newest first, 30 hours apart, so the last is 90 hours older than the report. The dates move
 * along with the report. One has no type, and the types differ in their use of capitals, so a
 * reader has to cope with both.
 */
export const notifications = (equipment: Equipment) =>
  [
    ['Urgent', '178', 'The indoor unit does not answer.'],
    ['Routine', '11', 'Change the air filter.'],
    ['confirmation', '40', 'The schedule was changed.'],
    [null, '12', 'The UV lights will soon need a new lamp.'],
  ].map(([type, code, message], index) => ({
    type,
    code,
    message,
    dateTime: iso(reportedAt(equipment) - index * 30 * hour),
  }));

export const systemInfo = (equipment: Equipment) => ({
  EWTSensorPresent: 'off',
  NIMPresent: 'on',
  NIMSoftwareVersion: '11.02',
  dateTime: iso(reportedAt(equipment)),
  zoneBoards: equipment.zones.length > 1 ? [{ modelNo: 'KZB4-04', serialNo: '2419Z00312' }] : [],
});

const comfortProfile = (humidificationTarget: string) => ({
  coolingVentilatorMaxSpeed: 'low',
  coolingVentilatorMode: 'auto',
  dehumidificationTarget: '50',
  heatingVentilatorMaxSpeed: 'medium',
  heatingVentilatorMode: 'off',
  humidificationTarget,
  humidifierMode: 'auto',
  humidifyWithHumidifier: 'on',
  overcoolToDehumidify: 'off',
});
/**
 * A function and not a constant, so each caller gets fresh objects. The three profiles differ in
 * their humidity target alone.
 */
export const comfortProfiles = () => ({
  away: comfortProfile('30'),
  home: comfortProfile('40'),
  vacation: comfortProfile('25'),
});

export function indoorStatus(equipment: Equipment) {
  const at = reportedAt(equipment);
  const { isHeating, indoorTemp } = climate(at);
  // Degrees that the furnace adds to the air. The supply and leaving air and `deltaT` all derive
  // from it, so that they agree: return air of 69 gives 111 and a difference of 42 while heating,
  // and 69 and 0 when idle.
  const rise = isHeating ? 42 : 0;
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
    returnAirTemp: String(indoorTemp),
    supplyAirTemp: String(indoorTemp + rise),
    stage: isHeating ? '1' : '0',
    deltaT: String(rise),
    dissipationStatus: 'na',
  };
}

export const indoorInfo = () => ({
  capacity: '60000',
  filterType: 'media',
  fuelType: 'natural gas',
  humidifierPresent: 'on',
  samPresent: null,
  numberOfStages: '2',
  softwareVersion: '02.14',
  uvLightPresent: 'on',
  ventilatorPresent: 'off',
});

/**
 * The counters stand still; only the date follows the report. The medium stage is null because
 * `indoorInfo` tells of a furnace with two stages.
 */
export const indoorHistory = (equipment: Equipment) => ({
  blowerCycles: '18240',
  blowerHours: '9120',
  highHeatCycles: '2210',
  highHeatHours: '640',
  lowHeatCycles: '11874',
  lowHeatHours: '3902',
  mediumHeatCycles: null,
  mediumHeatHours: null,
  powerCycles: '31',
  totalOnHours: '26280',
  dateTime: iso(reportedAt(equipment)),
});

export function outdoorStatus(equipment: Equipment) {
  const at = reportedAt(equipment);
  const { outdoorTemp } = climate(at);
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

export const outdoorInfo = () => ({
  VFDVersion: '1.7.2',
  capacity: '36000',
  softwareVersion: '02.14',
  type: 'Heat pump',
});

/**
 * The names are uneven, such as `highCoolCycle` beside `lowCoolCycles`, and they are the keys of
 * the reply, so evening them out would change what a reader finds.
 */
export const outdoorHistory = (equipment: Equipment) => ({
  dateTime: iso(reportedAt(equipment)),
  defrostCycles: '412',
  defrostHours: '61',
  highCoolCycle: '390',
  highCoolHours: '205',
  highHeatCycles: '744',
  highHeatHour: '510',
  highVentCycle: null,
  highVentHours: null,
  lowCoolCycles: '5120',
  lowCoolHours: '2044',
  lowHeatCycles: '6033',
  lowHeatHours: '2871',
  lowVentCycles: null,
  lowVentHours: null,
  mediumCoolCycles: '1208',
  mediumCoolHours: '633',
  mediumHeatCycles: '1490',
  mediumHeatHours: '802',
  mediumHighCoolCycles: null,
  mediumHighCoolHours: null,
  mediumHighHeatHours: null,
  mediumLowCoolCycles: null,
  mediumLowCoolHours: null,
  mediumLowHeatCycles: null,
  mediumLowHeatHours: null,
  powerCycles: '18',
  sumpHeatCycles: '97',
  sumpHeatHours: '140',
  totalOnHours: '25911',
});

/** One sample for every five minutes of the window, up to now. */
export function runtimeReport({ wallControl }: Equipment, startDate: string, endDate: string) {
  // The end is cut off at the present, so no sample lies in the future. A date that can't be
  // parsed makes the count NaN, which `Array.from` takes as a length of zero.
  const [start, end] = [Date.parse(startDate), Math.min(Date.parse(endDate), Date.now())];
  // Rounded up, with the end itself left out: ten minutes give two samples, at 0 and 5, and twelve
  // minutes give three. A window that ends before it starts gives none.
  const count = Math.max(0, Math.ceil((end - start) / 300_000));
  const dataSummary = Array.from({ length: count }, (_, index) => {
    const at = start + index * 300_000;
    // `isHeating` is taken out so that it isn't sent with the readings; it only feeds the on and
    // off fields. The second stage joins in while the wave is above 0.9, from about minute 21 to
    // minute 39 of a heating hour. The set points are today's, for past samples as well.
    const { isHeating, ...readings } = climate(at);
    return {
      ...readings,
      auxHeatingStage1: 'off',
      auxHeatingStage2: 'off',
      coolToSetPoint: Number(wallControl.coolToSetPoint),
      cooling: 'off',
      coolingStage1: 'off',
      coolingStage2: 'off',
      dateTime: iso(at),
      fan: onOff(isHeating),
      heatToSetPoint: Number(wallControl.heatToSetPoint),
      heating: onOff(isHeating),
      heatingStage1: onOff(isHeating),
      heatingStage2: onOff(isHeating && wave(at, 2) > 0.9),
      hpHeatingStage1: 'off',
      hpHeatingStage2: 'off',
      hvacMode: 'auto',
    };
  });
  return { filepath: 'reports/runtime.json', dataSummary };
}

/** What a remote test can switch on: fan and furnace, and outside an air conditioner or a heat pump. */
export function testableDevices({ system }: Equipment) {
  const outside = system.products.find(({ type }) => type === 'Outdoor Unit')?.name ?? '';
  // Reads the stages out of the unit's kind: 'hp2stgkiruna' has two, while a kind such as
  // 'varcapac' names none and counts as one.
  const numStages = /[12]stg/.test(outside) ? Number(/([12])stg/.exec(outside)?.[1]) : 1;
  // `stageParam` is the key under which a test keeps its stage, and `liveReadings` looks for
  // 'cool_stage' and 'fan_stage' by name. A system without an outdoor unit offers furnace and fan
  // only.
  return [
    { device: 'FURNACE', stageParam: 'aux_heat_stage', numStages: 2 },
    { device: 'FAN', stageParam: 'fan_stage', numStages: 1 },
    ...(outside.startsWith('hp')
      ? [
          { device: 'HEAT_PUMP_HEAT', stageParam: 'hp_heat_stage', numStages },
          { device: 'HEAT_PUMP_COOL', stageParam: 'cool_stage', numStages },
        ]
      : outside
        ? [{ device: 'AC', stageParam: 'cool_stage', numStages }]
        : []),
  ];
}

/** What the equipment measures while it is watched. A running test warms or cools the air within a minute. */
export function liveReadings(equipment: Equipment) {
  // The present moment and not the last report, so the values move between two requests.
  const now = Date.now();
  const { outdoorTemp, indoorTemp } = climate(now);
  const { test } = equipment;
  // A test ends by itself once `until` has passed; the object may stay in place without any effect
  // on the readings.
  const isRunning = test !== undefined && test.until > now;
  const isCooling = isRunning && Boolean(test.stages.cool_stage);
  const isFanOnly = isRunning && Boolean(test.stages.fan_stage);
  // What is neither cooling nor the fan counts as heating. With indoor air of 69, cooling supplies
  // 50 and heating 111. `deltaT` drops the sign, so it says '19' or '42'.
  const change = isRunning && !isFanOnly ? (isCooling ? -19 : 42) : 0;
  // Sways between 845 and 875 over 36 seconds, so that a watched value is seen to change. Without
  // a running test the blower stands still.
  const blowerRpm = isRunning ? 860 + Math.round(15 * wave(now, 0.01)) : 0;
  return {
    liquidLineTemperature: String(outdoorTemp + (isCooling ? 38 : 2)),
    liquidLinePressure: String(isCooling ? 318.4 : 236.2),
    dateTime: iso(now),
    blowerRpm: String(blowerRpm),
    deltaT: String(Math.abs(change)),
    outdoorTemperature: String(outdoorTemp),
    returnAirTemperature: String(indoorTemp),
    subCooling: '9.4',
    suctionPressure: String(isCooling ? 118.6 : 152.3),
    suctionTemperature: String(isCooling ? 51 : outdoorTemp - 4),
    superHeat: '11.2',
    supplyAirTemperature: String(indoorTemp + change),
    CommandName: null,
    CommandResponse: null,
    ErrorMessage: null as string | null,
  };
}
