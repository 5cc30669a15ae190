import type { StagedSetting } from '../../app/store/slices/nfcSlice';
import { formatAirflowTitleByStage, settingValueText } from '../installer/settings/settingLabels';
import type { RecipeSection } from './maps/recipe';

export type ChangeRow = { id: string; name: string; current: string; next: string };

/** The staged settings that a write will change, as the summary lists them. */
export function changeRows(
  staged: Record<string, StagedSetting>,
  current: Record<string, number>,
  recipe: RecipeSection | undefined,
): ChangeRow[] {
  return Object.values(staged)
    .filter(({ id, value }) => id in current && value !== current[id])
    .sort((one, other) => one.order - other.order)
    .map(({ id, label, value }) => {
      let held = current[id] as number;
      // Boards that never had these two set hold 0 and run the recipe's airflow.
      if (id === 'gToggleCFN2' || id === 'gToggleCFN3') held ||= recipe?.[id] ?? 0;
      return {
        id,
        name: formatAirflowTitleByStage(id, label, recipe),
        current: settingValueText(id, held, recipe),
        next: value === undefined ? '' : settingValueText(id, Number(value), recipe),
      };
    });
}
