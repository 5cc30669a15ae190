/** The series of a report: their boxes on both screens, and their lines. */
import { constants } from '@/core/constants';
import { theme } from '@/ui/theme/theme';

const { ECOBEE, ECOBEE_NI, VELMORA_ELT } = constants.PRODUCT_TYPE;
const { colors } = theme;

export type ReportKind = 'temperature' | 'humidity';

const everywhere: string[] = [ECOBEE, ECOBEE_NI, VELMORA_ELT];
const withSensors: string[] = [ECOBEE, VELMORA_ELT];

/** In the order of the report. `label` stands in the settings, `shortLabel` above the chart. */
const allSeries = [
  {
    flag: 'showHeatSetpoint',
    field: 'heatToSetPoint',
    kind: 'temperature',
    systems: everywhere,
    color: colors.red,
    label: 'orbis.runtimeReport.heatSetpoint',
  },
  {
    flag: 'showCoolSetpoint',
    field: 'coolToSetPoint',
    kind: 'temperature',
    systems: everywhere,
    color: colors.blue,
    label: 'orbis.runtimeReport.coolSetpoint',
  },
  {
    flag: 'showIndoorTemperature',
    field: 'indoorTemp',
    kind: 'temperature',
    systems: everywhere,
    color: colors.indoorTempBlue,
    label: 'orbis.systemCondition.IndoorTemperature',
    shortLabel: 'orbis.runtimeReport.indoorTemp',
    legend: 'orbis.runtimeReport.indoorTemperature',
  },
  {
    flag: 'showOutdoorTemperature',
    field: 'outdoorTemp',
    kind: 'temperature',
    systems: withSensors,
    color: colors.outdoorTempGreen,
    label: 'orbis.systemCondition.OutdoorTemperature',
    shortLabel: 'orbis.runtimeReport.outdoorTemp',
    legend: 'orbis.runtimeReport.outdoorTemperature',
  },
  {
    flag: 'showIndoorHumidity',
    field: 'indoorHumidity',
    kind: 'humidity',
    systems: withSensors,
    color: colors.indoorHumidRed,
    label: 'orbis.runtimeReport.indoorHumidity',
  },
  {
    flag: 'showOutdoorHumidity',
    field: 'outdoorHumidity',
    kind: 'humidity',
    systems: [ECOBEE] as string[],
    color: colors.circleOrange,
    label: 'orbis.runtimeReport.outdoorHumidity',
  },
] as const;

export type Series = (typeof allSeries)[number];
export type SeriesFlags = Record<Series['flag'], boolean>;

export const allShown = Object.fromEntries(allSeries.map(({ flag }) => [flag, true])) as SeriesFlags;

/** Measured temperatures. A humidity report doesn't draw them, but tells them under the finger. */
export const measuredTemperatures = allSeries.filter((series) => 'legend' in series);

const ofKind = (kind: ReportKind) => allSeries.filter((series) => series.kind === kind);

/** The last series of a report can't be cleared. The outdoor temperature counts for that even where it has no box. */
export function seriesBoxes(kind: ReportKind, systemType: string, flags: SeriesFlags) {
  const isThere = (series: Series) => series.systems.includes(systemType);
  const counted = ofKind(kind).filter((series) => flags[series.flag] && (kind === 'temperature' || isThere(series)));
  return ofKind(kind)
    .filter(isThere)
    .map((series) => ({ series, checked: flags[series.flag], disabled: counted.every((other) => other === series) }));
}

/** What the tooltip lists. Those of the report's own kind are drawn, too. */
export const toldSeries = (kind: ReportKind, systemType: string, flags: SeriesFlags) =>
  allSeries.filter(
    (series) =>
      flags[series.flag] && series.systems.includes(systemType) && (series.kind === kind || 'legend' in series),
  );

/** What the value axis makes room for. */
export const rangedSeries = (kind: ReportKind, flags: SeriesFlags) => ofKind(kind).filter(({ flag }) => flags[flag]);
