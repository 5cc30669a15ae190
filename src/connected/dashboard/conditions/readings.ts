/** The readings of a system: which kinds show which, and what counts as plausible. */
import { constants } from '@/core/constants';
import type { ConditionName, Range } from '@/server/connectedSystems/controlConfigParams';
import type { WallControlInfoRecord } from '@/server/connectedSystems/equipmentQueries';

const { ECOBEE, ECOBEE_NI, SOLVANE, VELMORA_ELT } = constants.PRODUCT_TYPE;
const { SETPOINT, TEMP, HUMIDITY } = constants.MIN_MAX_RANGES;

export type Ranges = Record<ConditionName, Range>;
export type Value = number | string | null | undefined;
export type Zone = NonNullable<WallControlInfoRecord['zones']>[number];

const range = ({ MIN, MAX }: { MIN: number; MAX: number }) => ({ min: MIN, max: MAX });

export const builtInRanges: Ranges = {
  heatToSetPoint: range(SETPOINT),
  coolToSetPoint: range(SETPOINT),
  indoorTemperature: range(TEMP),
  outdoorTemperature: range(TEMP),
  indoorHumidity: range(HUMIDITY),
  outdoorHumidity: range(HUMIDITY),
};

/** Null and the empty text count as 0; what is missing lies in no range. */
const isInRange = (value: Value, { min, max }: Range) => Number(value) >= min && Number(value) <= max;

/** Whether a reading can be shown. 0° is weather. */
export const isPlausible = (value: Value, range: Range) => value !== null && value !== '' && isInRange(value, range);

const other = 'other';

/** `label` is the last part of the text's key. */
const readings = [
  {
    label: 'outdoorTemp',
    range: 'outdoorTemperature',
    read: (info) => info.outdoorTemp,
    kinds: [ECOBEE, SOLVANE, VELMORA_ELT, other],
  },
  {
    label: 'IndoorTemperature',
    range: 'indoorTemperature',
    read: (info) => info.zones?.[0]?.indoorTemp,
    kinds: [ECOBEE, ECOBEE_NI, VELMORA_ELT, other],
  },
  { label: 'OutdoorHumidity', range: 'outdoorHumidity', read: (info) => info.outdoorHumidity, kinds: [ECOBEE] },
  {
    label: 'IndoorHumidityForEcobee',
    range: 'indoorHumidity',
    read: (info) => info.indoorHumidity,
    kinds: [ECOBEE, ECOBEE_NI, other],
  },
  {
    label: 'IndoorHumidityForEcobee',
    range: 'indoorHumidity',
    read: (info) => info.zones?.[0]?.relativeHumidity,
    kinds: [VELMORA_ELT],
  },
  {
    label: 'indoorHumidity',
    range: 'indoorHumidity',
    read: (info) => info.zones?.[0]?.relativeHumidity,
    kinds: [SOLVANE],
  },
] as const satisfies {
  label: string;
  range: ConditionName;
  read: (info: WallControlInfoRecord) => Value;
  kinds: string[];
}[];

export function readingsOf(systemType: string) {
  const kind = Object.hasOwn(constants.PRODUCT_TYPE, systemType) ? systemType : other;
  return readings.filter(({ kinds }) => kinds.some((each) => each === kind));
}

const { HEAT, COOL } = constants.USER_SETTINGS_MODE;

const zoneReadings = [
  { label: 'heatTo', field: 'heatTo', range: 'heatToSetPoint', color: 'red', idleIn: COOL },
  { label: 'actual', field: 'indoorTemp', range: 'indoorTemperature', color: 'secondaryDark', idleIn: undefined },
  { label: 'coolTo', field: 'coolTo', range: 'coolToSetPoint', color: 'primary', idleIn: HEAT },
] as const;

/** A system that only heats has no use for its cooling set point, and the other way round. */
export const zoneReadingsOf = ({ userSetting }: WallControlInfoRecord) =>
  zoneReadings.filter(({ idleIn }) => !idleIn || idleIn !== userSetting);

/** Whether any reading, shown or not, lies outside its range. A report without zones isn't judged. */
export function isOutOfRange(info: WallControlInfoRecord, ranges: Ranges) {
  if (!info.zones?.length) return false;
  return !(
    info.zones.every((zone) => zoneReadings.every(({ field, range }) => isInRange(zone[field], ranges[range]))) &&
    isInRange(info.indoorHumidity, ranges.indoorHumidity) &&
    isInRange(info.outdoorTemp, ranges.outdoorTemperature) &&
    isInRange(info.outdoorHumidity, ranges.outdoorHumidity)
  );
}
