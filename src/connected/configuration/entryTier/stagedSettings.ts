import { graphqlClient } from '@/server/connectedSystems/client';
import { orbisMutations } from '@/server/connectedSystems/mutations';
import type { EntryTierSettingGroup } from '@/thermostat/model/cloudSettingRows';
import { parseValue, rowsOf } from './settingValues';

/** Chosen and not yet saved, by the cloud's field names. */
export type StagedSettings = Record<string, string>;

/** Writes the changes, along with what the cloud `held` before. Tells whether they were taken; never rejects. */
export async function saveSettings(id: string, data: StagedSettings, held: EntryTierSettingGroup[]) {
  const changedRows = rowsOf(held).filter(({ configRoute }) => configRoute in data);
  const editParamsPrevValues = Object.fromEntries(changedRows.map((row) => [row.configRoute, parseValue(row)]));
  const answer = await graphqlClient
    .mutate({
      mutation: orbisMutations.updateVelmoraELTWallControlConfigBySerialNo,
      variables: { id, data, editParamsPrevValues },
    })
    .catch(() => undefined);
  return answer?.data?.updateVelmoraELTWallControlConfigBySerialNo?.code === 200;
}
