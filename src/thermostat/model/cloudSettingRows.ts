/** The rows in which a customer's thermostat is shown. Their values are the caller's to fetch. */
import { constants } from '@/core/constants';
import { t } from '@/core/texts/i18n';
import { accessoryToDisplay, fanTypeToDisplay, systemTypeToDisplay } from './displayTexts';
import { entryOf } from './entryOf';
import { getETRuleConfig, systemTypeConfig } from './ruleLookup';
import { type Bound, type EntryTierRule, type RuleSet, rulesIn, type SettingKey } from './ruleSchema';
import { configToDisplayName, entryTierGroupMapping, entryTierNpmMapping, getConfigName } from './settings';

/** What a setting may hold, in one temperature unit. */
type RowLimits = {
  min: Bound;
  max: Bound;
  resolution: number;
  default: number | string;
  isOnOff: boolean;
  isPercentage: boolean;
  type: EntryTierRule['type'];
  values: readonly string[];
};

/** The rows of "System Configuration" have no limits, and come with their value. */
export type EntryTierSettingRow = Partial<RowLimits> & {
  /** The field in which the cloud keeps the value. */
  configRoute: string;
  value: string;
  name: string;
  unit: string;
};

export type EntryTierSettingGroup = { title: string; config: EntryTierSettingRow[] };

/** As the cloud reports it; what it leaves out is the empty text. */
export type ReportedEquipment = { systemType: string; subSystemType: string; accessory: string; fanType: string };

const groupTitles = [
  'Basic Settings',
  'Stage Settings',
  'Cycle Settings',
  'Lockout/Offset Settings',
  'Min/Max Setpoint',
  'Fan Settings',
  'Accessory Settings',
  'Overcool to Dehumidify',
] as const;

/** The rules' key for a reported system type. An unknown one counts as standard. */
export const configSystemType = (reported: string) => entryOf(systemTypeConfig, reported) ?? 'standard';

function equipmentRows(reported: ReportedEquipment, rules: RuleSet): EntryTierSettingRow[] {
  const row = (configRoute: string, name: string, value: string) => ({ configRoute, value, name, unit: '' });
  const texts = 'configuration.ELTConfiguration';
  return [
    row('systemType', t(`${texts}.systemTypeTitle`), systemTypeToDisplay(reported.systemType)),
    row('subSystemType', t(`${texts}.subSystemTypeTitle`), reported.subSystemType),
    row('accessoryOutput', t(`${texts}.accessoryOuputTitle`), accessoryToDisplay(reported.accessory)),
    ...(rules.fan_type ? [row('fanType', t(`${texts}.fanTypeTitle`), fanTypeToDisplay(reported.fanType))] : []),
  ];
}

function settingRow(key: SettingKey, rule: EntryTierRule, unit: 'F' | 'C'): EntryTierSettingRow {
  const limits: Partial<RowLimits> = rule.type === 'temprange' ? rule[unit] : rule;
  const isPercentage = constants.CONFIG_VALUES_WITH_PERCENTAGE.some((listed) => listed === key);
  const degrees = rule.type === 'temprange' ? t('nfc.unitHistory.degreeSymbol') + unit : '';
  return {
    configRoute: entryTierNpmMapping[key] ?? '',
    value: '',
    name: configToDisplayName[getConfigName(key)] ?? '',
    unit: isPercentage ? t('thermostat.customizeSettings.percentage') : degrees,
    min: limits.min ?? 0,
    max: limits.max ?? 0,
    resolution: limits.resolution ?? 1,
    default: limits.default ?? '',
    isOnOff: limits.default === 'true' || limits.default === 'false',
    isPercentage,
    type: rule.type,
    values: [...(limits.values ?? [])],
  };
}

/**
 * All nine groups, empty ones too, with the settings of every accessory. None for equipment that the rules don't know.
 * A unit other than "F" is Celsius.
 */
export function cloudSettingRows(reported: ReportedEquipment, temperatureUnit: string): EntryTierSettingGroup[] {
  const rules = reported.systemType && getETRuleConfig(configSystemType(reported.systemType), reported.subSystemType);
  if (!rules) return [];
  const unit = temperatureUnit === 'F' ? 'F' : 'C';
  const rowsOf = (title: string) =>
    rulesIn(rules)
      .filter(([key]) => entryTierGroupMapping[key] === title)
      .map(([key, rule]) => settingRow(key, rule, unit));

  return [
    { title: 'System Configuration', config: equipmentRows(reported, rules) },
    ...groupTitles.map((title) => ({ title, config: rowsOf(title) })),
  ];
}
