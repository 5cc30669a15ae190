/*
 * Three lists say which fields of a record are shown for a wall control, an indoor unit and an
 * outdoor unit, in which order and under which label. `SystemInformation` pairs each list with the
 * query whose record has these fields. The labels are read straight from the English texts and not
 * through `t`, so the chosen language has no effect on them.
 */
import texts from '@/core/texts/en.json';
import type { KeyListItem } from '../reading/LabelValueCard';

/**
 * The spelling is that of the key in the JSON file, so the two can only change together.
 */
const labels = texts.orbis.sytemInformation;

/**
 * `modelNo` and `serialNo` are meant for the first zone board, whose fields the screen lays over
 * the wall control's.
 */
export const wallControlRows: KeyListItem[] = [
  { objectKey: 'NIMPresent', label: labels.NIMPresent },
  { objectKey: 'NIMSoftwareVersion', label: labels.NIMSoftwareVersion },
  { objectKey: 'EWTSensorPresent', label: labels.EWTSensorPresent },
  { objectKey: 'dateTime', label: labels.ServerTimestamp },
  { objectKey: 'modelNo', label: labels.ZoneBoardModel },
  { objectKey: 'serialNo', label: labels.ZoneBoardSerial },
];

export const indoorRows: KeyListItem[] = [
  { objectKey: 'filterType', label: labels.FilterType },
  { objectKey: 'fuelType', label: labels.FuelType },
  { objectKey: 'humidifierPresent', label: labels.HumidifierPresent },
  { objectKey: 'softwareVersion', label: labels.IDUSoftwareVersion },
  { objectKey: 'capacity', label: labels.IndoorUnitCapacity },
  { objectKey: 'numberOfStages', label: labels.IndoorUnitNumberofStages },
  { objectKey: 'samPresent', label: labels.SAMPresent },
  { objectKey: 'uvLightPresent', label: labels.UVLightPresent },
  { objectKey: 'ventilatorPresent', label: labels.VentilatorPresent },
];

/**
 * `capacity` and `softwareVersion` are keys of the indoor list too, under other labels, so the
 * lists can't be merged into one.
 */
export const outdoorRows: KeyListItem[] = [
  { objectKey: 'VFDVersion', label: labels.VFDVersion },
  { objectKey: 'type', label: labels.OutdoorUnitType },
  { objectKey: 'capacity', label: labels.OutdoorUnitCapacity },
  { objectKey: 'softwareVersion', label: labels.ODUSoftwareVersion },
];
