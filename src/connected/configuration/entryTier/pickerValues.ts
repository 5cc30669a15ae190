/*
 * Builds the choices for one setting: On and Off for a switch, the row's own list where it has
 * one, else numbers in steps. The numbers run within the row's limits, narrowed by the linked
 * settings that the groups show at present.
 */
import { t } from '@/core/texts/i18n';
import type { EntryTierSettingGroup, EntryTierSettingRow } from '@/thermostat/model/cloudSettingRows';
import { linkedBounds, stepsWithin } from '@/thermostat/model/linkedBounds';
import { entryTierNpmMapping, reverseEntryTierMapping } from '@/thermostat/model/settings';
import { getCapitalizedString } from '@/ui/helpers/getCapitalizedString';
import { rowsOf } from './settingValues';

function numbersOf({ configRoute, min, max, resolution = 1 }: EntryTierSettingRow, groups: EntryTierSettingGroup[]) {
  // A missing row, a text that is no number and 0 all become undefined, which sets no bound.
  const shown = (key: string) =>
    Number(rowsOf(groups).find((row) => row.configRoute === entryTierNpmMapping[key])?.value) || undefined;
  const own = { min: Number(min), max: Number(max) };
  return stepsWithin(linkedBounds(reverseEntryTierMapping[configRoute], own, shown), resolution);
}

/** What a row offers beside the values that `groups` show. A present value that isn't among that stands first. */
export function pickerValues(row: EntryTierSettingRow, groups: EntryTierSettingGroup[]) {
  if (row.isOnOff) {
    return [
      { label: t('thermostat.customizeSettings.on'), value: 'true' },
      { label: t('thermostat.customizeSettings.off'), value: 'false' },
    ];
  }
  const offered = row.values?.length ? row.values : numbersOf(row, groups);
  // The comparison is by text, so a present value has to be written just as the choice is.
  const values = offered.includes(row.value) ? offered : [row.value, ...offered];
  return values.map((value) => ({ label: getCapitalizedString(value), value }));
}
