import { settingTable } from '../../board/factoryDefaults';
import type { StagedSetting } from '../../board/nfcSlice';
import type { BoardSettings } from './boardSettings';
import { isSameSetting } from './settingLabels';
import type { SettingValues } from './settingRows';

export type StagedSettings = Record<string, StagedSetting>;

/**
 * Lays changes over what is staged already. A value that the board runs at anyway is no change, and only settings that
 * the board has and a technician can see are staged.
 */
export function stageChanges(staged: StagedSettings, changes: SettingValues, board: BoardSettings): StagedSettings {
  const next = { ...staged };
  for (const [id, value] of Object.entries(changes)) {
    const { title, sortOrder = 0 } = settingTable(board.tier)[id] ?? {};
    const current = board.values[id];
    if (!title || current === undefined) continue;
    if (isSameSetting(id, value, current, board.recipe)) delete next[id];
    else next[id] = { id, label: title, value, order: sortOrder };
  }
  return next;
}

/** The board's settings as they will be after the write. */
export const withStaged = (values: SettingValues, staged: StagedSettings): SettingValues => {
  const changes = Object.values(staged).filter(({ id }) => id in values);
  return { ...values, ...Object.fromEntries(changes.map(({ id, value }) => [id, Number(value)])) };
};
