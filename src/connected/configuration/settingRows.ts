/** The rows of a configuration: what each is called, what it shows and what it offers. */
import { constants } from '@/core/constants';
import { t } from '@/core/texts/i18n';
import type { EditConfigParam } from '@/server/connectedSystems/controlConfigParams';
import { DisplayConstants, settingLabel } from '../labels';
import { changesOf, compressorOptions } from './compressorRule';
import { type Configuration, type SettingAddress, withChanges, zonesOf } from './configurationState';
import { filterConfigData, implausibleSetPoints, isText, rounded, shownValue } from './shownValues';

export type SettingRow = SettingAddress & {
  label: string;
  /** As it is sent: the staged value, else the server's. */
  value: string;
  /** As it is read, with its unit. */
  text: string;
  /** A row without any has no button. */
  options: string[];
};

/** Stands for a value that can't be true. */
export const implausible = '--';

const basicSettings = ['userModeSelection', 'coolToSetPoint', 'heatToSetPoint', 'programMode', 'fanRuntimeMin'];
const advancedSettings = ['deadband', 'compressorOutdoorMinTemp', 'auxOutdoorMaxTemp', 'acOvercoolMax'];
const zoneSettings = ['outdoorTempOffset', 'zoneTemperatureOffset', 'enabled'];

const isAvailable = (value: unknown) =>
  isText(value) && value !== t('configuration.na') && value !== t('configuration.NotAvailable');

function getOptions({ record }: Configuration, name: string, rule: EditConfigParam | undefined) {
  const isWithdrawn = rule?.useApiEdit && record.configEditParams?.[name]?.readOnly;
  return isWithdrawn ? [] : (rule?.options ?? []);
}

function productRows(configuration: Configuration) {
  const { type, isEcobee, record, editRules, staged } = configuration;
  const values = filterConfigData(withChanges(record, changesOf(configuration)));
  for (const name of implausibleSetPoints(configuration)) values[name] = staged.settings[name] ?? implausible;

  function row(name: string): SettingRow {
    const value = values[name] ?? '';
    const offered = value && value !== implausible ? getOptions(configuration, name, editRules?.[name]) : [];
    const isLimited = name === 'compressorOutdoorMinTemp' && offered.length > 0;
    return {
      name,
      label: settingLabel(name, type, isEcobee),
      // A rate of 0.1 is the choice "0.10"; one of 0.145 is none of them.
      value: Number(rounded(name, value)) === Number(value) ? rounded(name, value) : value,
      text: value ? shownValue(name, value) : t('configuration.NotAvailable'),
      options: isLimited ? compressorOptions(offered, configuration) : offered,
    };
  }

  const hasSettings = Object.keys(values).length > 0;
  if (!isEcobee || !hasSettings) return { main: Object.keys(values).map(row), advanced: [] };
  return { main: basicSettings.map(row), advanced: advancedSettings.filter((it) => isAvailable(values[it])).map(row) };
}

/** A house with a single zone has no zone cards. */
function zoneRows(configuration: Configuration) {
  const { type, isEcobee, record, editRules, staged } = configuration;
  const zones = zonesOf(withChanges(record, staged));
  if (type !== constants.WALL_CONTROL_TYPE || isEcobee || zones.length < 2) return [];
  return zones.map((zone) => ({
    id: zone.id,
    title: isText(zone.zoneName) ? zone.zoneName.toUpperCase() : t('orbis.emptyState.emptyZone'),
    rows: zoneSettings
      .filter((name) => isAvailable(zone[name]))
      .map(
        (name): SettingRow => ({
          name,
          zoneId: zone.id,
          label: settingLabel(name, type, false),
          value: String(zone[name]),
          text: String(zone[name]),
          options: getOptions(configuration, name, editRules?.zones?.[name]),
        }),
      ),
  }));
}

export const settingRows = (configuration: Configuration) => ({
  ...productRows(configuration),
  zones: zoneRows(configuration),
});

export type ConfigDataWithParams = ReturnType<typeof settingRows>;

/** What is staged, and what follows from it, in words: a line for each setting, a zone's with the zone. */
export function changesInWords(configuration: Configuration) {
  const { main, advanced, zones } = settingRows(configuration);
  const changes = changesOf(configuration);
  const isChanged = ({ name, zoneId }: SettingRow) =>
    name in (zoneId === undefined ? changes.settings : (changes.zones.find(({ id }) => id === zoneId) ?? {}));
  return [{ title: '', rows: [...main, ...advanced] }, ...zones]
    .flatMap(({ title, rows }) =>
      rows.filter(isChanged).map(({ label, text }) => `${title && `${title}, `}${label}: ${text}`),
    )
    .join('\n');
}

export const findRow = ({ main, advanced, zones }: ConfigDataWithParams, { name, zoneId }: SettingAddress) =>
  [...main, ...advanced, ...zones.flatMap(({ rows }) => rows)].find((it) => it.name === name && it.zoneId === zoneId);

/** The list of a row's dialog. A present value that isn't offered stands first. */
export function choicesOf({ value, options }: SettingRow) {
  const offered = options.filter((option) => option !== constants.CONFIG_SETTING.HVAC_UNKNOWN);
  const values = offered.includes(value) ? offered : [value, ...offered];
  return values.map((each) => ({ value: each, label: DisplayConstants[each] ?? each }));
}
