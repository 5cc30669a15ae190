/** What a house is like, zone by zone, and its schedule. */
import { iso, onOff, reported, reportedAt } from './climate.ts';
import { localTime, zonePrograms } from './schedules.ts';
import type { Equipment } from './state.ts';

/**
 * Upper-cases what onOff gives, so these entries read ON or OFF, while zoning sends the same
 * states in lower case.
 */
const labelled = (label: string, isOn: boolean) => ({ label, value: onOff(isOn).toUpperCase() });

/**
 * Both levels of the answer draw on one call of reported, so house and zones agree on humidity and
 * unit. Zones have no readings of their own: each adds its index to the indoor temperature, so 69
 * becomes 69, 70 and 71 in three zones.
 */
export function conditions(equipment: Equipment) {
  const { isHeating, indoorTemp, indoorHumidity, outdoorTemp, outdoorHumidity } = reported(equipment);
  // The empty default lets startsWith run where the wall control holds no mode. A mode that
  // already begins with HVAC passes unchanged; another gets the prefix, so auto becomes HVAC_AUTO.
  const { userModeSelection = '', coolToSetPoint, heatToSetPoint } = equipment.wallControl;
  return {
    indoorHumidity,
    outdoorHumidity,
    outdoorTemp,
    userSetting: userModeSelection.startsWith('HVAC') ? userModeSelection : `HVAC_${userModeSelection.toUpperCase()}`,
    statusLocalTime: localTime(equipment).toISO(),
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
      programs: zonePrograms,
    })),
  };
}

export function zoning(equipment: Equipment) {
  // A house with a single zone has no zoning to report and gets an empty list.
  if (equipment.zones.length < 2) return [];
  const at = reportedAt(equipment);
  const { wallControl, zones } = equipment;
  const now = localTime(equipment);
  // Built from the thermostat's local time, so it keeps that time zone and also follows a clock
  // that is held still.
  const evening = now.startOf('day').set({ hour: 18, minute: 30 });
  // A hold ends at the next 18:30: at 17:00 that is today, at 18:30 sharp or later it is tomorrow.
  // Adding a day rather than 24 hours keeps 18:30 when the clocks change.
  const holdEnd = evening > now ? evening : evening.plus({ days: 1 });
  // The position in the list decides a zone's state: the first is at home and heating, the others
  // are away and off, and the third alone is on hold with an end time. Dampers go 15, 10, 5.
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
    holdSetting: onOff(index === 2),
    leavingAirTemp: '98',
    overrideUntilTime: index === 2 ? holdEnd.toISO() : null,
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
