import { orbisMutations } from '@/server/connectedSystems/mutations';
import { sendChange } from '@/server/connectedSystems/sendChange';
import type { EntryTierSettingGroup } from '@/thermostat/model/cloudSettingRows';
import { getCapitalizedString } from '@/ui/helpers/getCapitalizedString';
import { parseValue, rowsOf } from './settingValues';

/** Chosen and not yet saved, by the cloud's field names. */
export type StagedSettings = Record<string, string>;

/** Writes the changes, along with what the cloud `held` before. Never rejects. */
export function saveSettings(id: string, data: StagedSettings, held: EntryTierSettingGroup[]) {
  const changedRows = rowsOf(held).filter(({ configRoute }) => configRoute in data);
  const editParamsPrevValues = Object.fromEntries(changedRows.map((row) => [row.configRoute, parseValue(row)]));
  return sendChange(orbisMutations.updateVelmoraELTWallControlConfigBySerialNo, { id, data, editParamsPrevValues });
}

/** A line for each change, such as "Fan Settings, Fan Purge Heat: 30". `groups` show them. */
export const changesInWords = (groups: EntryTierSettingGroup[], changes: StagedSettings) =>
  groups
    .flatMap(({ title, config }) =>
      config
        .filter(({ configRoute }) => configRoute in changes)
        .map((row) => `${title}, ${row.name}: ${getCapitalizedString(parseValue(row))}${row.unit}`),
    )
    .join('\n');
