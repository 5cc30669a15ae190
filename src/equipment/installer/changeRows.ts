import type { RecipeSection } from '../board/maps/recipe';
import type { StagedSetting } from '../board/nfcSlice';
import { formatAirflowTitleByStage, settingValueText, shownValue } from './settings/settingLabels';

export type ChangeRow = { id: string; name: string; current: string; next: string };

/** The staged settings that a write will change, as the summary lists them. */
export function changeRows(
  staged: Record<string, StagedSetting>,
  current: Record<string, number>,
  recipe: RecipeSection | undefined,
): ChangeRow[] {
  const text = (id: string, value: number) => settingValueText(id, shownValue(id, value, recipe), recipe);
  return Object.values(staged)
    .filter(({ id }) => id in current)
    .sort((one, other) => one.order - other.order)
    .map(({ id, label, value }) => ({
      id,
      name: formatAirflowTitleByStage(id, label, recipe),
      current: text(id, current[id] ?? 0),
      next: text(id, Number(value)),
    }))
    .filter((row) => row.current !== row.next);
}
