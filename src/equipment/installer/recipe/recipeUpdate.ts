import { findRecipeByNumber } from '@/core/data/recipes';
import { getState } from '@/core/store/storeAccess';
import { isDamaged, wholeRecipe } from '../../board/boardData';
import { recipeMap } from '../../board/maps/recipe';
import type { NfcState } from '../../board/nfcSlice';
import { hideStatusModal } from '../../board/statusModal';
import { selectBoardRoad } from '../../boardRoad';
import { renderStatusModal } from '../../nfc/tag/tagDialogs';

/** Why the recipe in the app's data should be written to the board. One that is older than the board's never is. */
export function reasonToUpdate({ readable, writeable }: Pick<NfcState, 'readable' | 'writeable'>) {
  const recipe = wholeRecipe(readable);
  const record = recipe && findRecipeByNumber(recipe.recipeNumber);
  if (!record) return undefined;
  const latest = Number.parseInt(record.recipe_version, 10);
  if (recipe.recipeVersion > latest) return undefined;
  if (isDamaged(readable, 'recipe') || isDamaged(readable, 'recipeBackup')) return 'damagedRecipe';
  // An update can break off right between the two copies.
  const backup = writeable?.recipeBackup ? recipeMap(writeable.recipeBackup) : recipe;
  return Math.min(recipe.recipeVersion, backup.recipeVersion) < latest ? 'newRecipe' : undefined;
}

/** Offers the later recipe for the board that was read. A replacement board gets the latest one in any case. */
export async function offerNewRecipe(visit?: AbortSignal) {
  const state = getState();
  const road = selectBoardRoad(state);
  // The notice of the read that led here.
  hideStatusModal();
  const reason = reasonToUpdate(state.nfc);
  if (reason && (await road.canUpdateRecipe()) && !visit?.aborted) renderStatusModal(reason, road.updateRecipe);
}
