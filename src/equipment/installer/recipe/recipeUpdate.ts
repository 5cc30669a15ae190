import { findRecipeByNumber } from '@/core/data/recipes';
import { getState } from '@/core/store/storeAccess';
import type { RecipeSection } from '../../board/maps/recipe';
import { hideStatusModal } from '../../board/statusModal';
import { selectBoardRoad } from '../../boardRoad';
import { renderStatusModal } from '../../nfc/tag/tagDialogs';

/** Whether the app's recipe data hold a later version of the board's recipe. */
export function isNewRecipeAvailable(recipe: RecipeSection | undefined) {
  const latest = recipe && findRecipeByNumber(recipe.recipeNumber);
  return !!latest && recipe.recipeVersion < Number.parseInt(latest.recipe_version, 10);
}

/** Offers the later recipe for the board that was read. A replacement board gets the latest one in any case. */
export async function offerNewRecipe() {
  const state = getState();
  const road = selectBoardRoad(state);
  // The notice of the read that led here.
  hideStatusModal();
  if (!isNewRecipeAvailable(state.nfc.readable?.recipe)) return;
  if (await road.canUpdateRecipe()) renderStatusModal('newRecipe', road.updateRecipe);
}
