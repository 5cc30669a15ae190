import { constants } from '@/core/constants';
import type { EntryTierSettingGroup, EntryTierSettingRow } from '@/thermostat/model/cloudSettingRows';
import { configSortOrder, sortByReference } from '@/thermostat/model/rowOrder';
import { getCapitalizedString } from '@/ui/helpers/getCapitalizedString';
import type { CloudValues } from './settingQueries';

/** 0 and false are values, too. */
export const hasValue = (value: CloudValues[string]) => value !== undefined && value !== null && value !== '';

function filled(row: EntryTierSettingRow, value: CloudValues[string]) {
  if (!hasValue(value)) return row;
  return { ...row, value: row.isOnOff ? String(String(value) !== 'false') : String(value) };
}

/**
 * New groups with the values as they are sent, a switch as "true" or "false". Rows without a value and groups without
 * rows are left out. A house with a dehumidifier isn't overcooled.
 */
export const settingValues = (groups: EntryTierSettingGroup[], values: CloudValues, accessory: string) =>
  groups
    .filter(({ title }) => accessory !== 'dehumidifier' || title !== 'Overcool to Dehumidify')
    .map(({ title, config }) => {
      const rows = config.map((row) => filled(row, values[row.configRoute])).filter(({ value }) => value !== '');
      return { title, config: sortByReference(rows, configSortOrder[title] ?? [], 'name') };
    })
    .filter(({ config }) => config.length > 0);

/** As the row shows it, without its unit: a switch is "On" or "Off". */
export const parseValue = ({ isOnOff, value }: EntryTierSettingRow) =>
  isOnOff ? getCapitalizedString(value === 'true' ? constants.ON_VALUE : constants.OFF_VALUE) : value;

export const rowsOf = (groups: EntryTierSettingGroup[]) => groups.flatMap(({ config }) => config);
