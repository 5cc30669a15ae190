/** What seldom changes: notifications, what is fitted, comfort profiles, counters. */
import { hour, iso, reportedAt } from './climate.ts';
import type { Equipment } from './state.ts';

/**
 * Dates count back from the last report in steps of 30 hours, so the list runs from newest to
 * oldest: the first entry bears the report's own time, the third is 60 hours older, the twelfth
 * 330. For a disconnected system they all start from its last report, 50 hours before the
 * simulator started. The types vary on purpose in case and include null and an empty string, so a
 * reader of this list has to cope with each.
 */
export const notifications = (equipment: Equipment) =>
  [
    ['Urgent', '178', 'The indoor unit does not answer.'],
    ['Routine', '11', 'Change the air filter.'],
    ['confirmation', '40', 'The schedule was changed.'],
    [null, '12', 'The UV lights will soon need a new lamp.'],
    ['Urgent', '179', 'The outdoor unit does not answer.'],
    ['Routine', '13', 'Change the humidifier pad.'],
    ['confirmation', '41', 'The vacation has ended.'],
    ['Routine', '14', 'Clean the ventilator core.'],
    [
      'Urgent',
      '186',
      'The smart sensor in the attic does not answer. The zone follows the wall control until it does.',
    ],
    ['Software', '90', 'Version 14.02 was installed.'],
    ['confirmation', '42', 'The dealer may now view the status.'],
    ['', '15', 'The yearly maintenance is due.'],
  ].map(([type, code, message], index) => ({
    type,
    code,
    message,
    dateTime: iso(reportedAt(equipment) - index * 30 * hour),
  }));

/**
 * The zone board appears from two zones on, the same limit at which zoning begins to list zones.
 * Otherwise the list is empty rather than null.
 */
export const systemInfo = (equipment: Equipment) => ({
  EWTSensorPresent: 'off',
  NIMPresent: 'on',
  NIMSoftwareVersion: '11.02',
  dateTime: iso(reportedAt(equipment)),
  zoneBoards: equipment.zones.length > 1 ? [{ modelNo: 'KZB4-04', serialNo: '2419Z00312' }] : [],
});

/**
 * Profiles differ only in their humidification target; a change to any other value here reaches
 * all three. Numbers are given as strings.
 */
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
 * Builds new objects on each call, so a caller that alters one profile leaves later answers as
 * they were.
 */
export const comfortProfiles = () => ({
  away: comfortProfile('30'),
  home: comfortProfile('40'),
  vacation: comfortProfile('25'),
});

/**
 * Takes no equipment, so every system gets the same indoor unit, whatever its own settings are.
 */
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
 * The counters stand still and only the date follows the last report. The medium stage is null,
 * not '0', which fits the two stages that indoorInfo gives: null means no count at all, zero would
 * be a count.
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

export const outdoorInfo = () => ({
  VFDVersion: '1.7.2',
  capacity: '36000',
  softwareVersion: '02.14',
  type: 'Heat pump',
});

/**
 * As with the indoor counters, only the date depends on the equipment. Null marks counters without
 * a value, such as those for venting, so code that adds these up must handle null as well as
 * strings.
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
