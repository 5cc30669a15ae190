/*
 * Builds the rows of the summary by laying the staged changes over the board's values and turning
 * both states into display text.
 */
import { settingTable } from '../board/factoryDefaults';
import type { BoardSettings } from './settings/boardSettings';
import { formatAirflowTitleByStage, settingValueText, shownValue } from './settings/settingLabels';
import { formatData } from './settings/settingRows';
import { type StagedSettings, withStaged } from './settings/stagedSettings';

/** Every setting of the board before and after the write, in the order of the summary. */
export function changeRows(staged: StagedSettings, { values, recipe, tier }: BoardSettings) {
  const after = withStaged(values, staged);
  const { rows } = formatData(after, recipe, tier);
  const text = (id: string, value = 0) => settingValueText(id, shownValue(id, value, recipe), recipe);
  return Object.entries(settingTable(tier))
    .sort(([, one], [, other]) => (one.sortOrder ?? 0) - (other.sortOrder ?? 0))
    .flatMap(([id, { title }]) => {
      // Settings without a title and those the board didn't report get no row.
      if (!title || !(id in values)) return [];
      // The texts are compared, not the numbers, so two values that read the same count as
      // unchanged.
      const [current, next] = [text(id, values[id]), text(id, after[id])];
      const name = formatAirflowTitleByStage(id, title, recipe);
      return { id, name, current, next, isChanged: current !== next, isWarning: !!rows[id]?.isWarning };
    });
}
