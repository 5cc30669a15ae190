import { constants } from '@/core/constants';
import { findRecipeByNumber } from '@/core/data/recipes';
import { getState } from '@/core/store/storeAccess';
import type { RecipeSection } from '../../board/maps/recipe';
import { writeNewRecipe } from '../../nfc/tag/changeBoard';
import { runTagTask } from '../../nfc/tag/runTagTask';
import { hideStatusModal, renderStatusModal } from '../../nfc/tag/tagDialogs';

/** Whether the app's recipe data hold a later version of the board's recipe. */
export function isNewRecipeAvailable(recipe: RecipeSection | undefined) {
  const latest = recipe && findRecipeByNumber(recipe.recipeNumber);
  return !!latest && recipe.recipeVersion < Number.parseInt(latest.recipe_version, 10);
}

/** Offers the later recipe for the board that was read. A replacement board gets the latest one in any case. */
export function offerNewRecipe() {
  const { bluetooth, nfc } = getState();
  // The notice of the read that led here.
  hideStatusModal();
  if (bluetooth.moduleType === constants.BLUETOOTH_MODULE_TYPES.INDOOR) return;
  if (!isNewRecipeAvailable(nfc.readable?.recipe)) return;
  renderStatusModal('newRecipe', () => void runTagTask(writeNewRecipe, { notice: 'recipeUpdated' }));
}
