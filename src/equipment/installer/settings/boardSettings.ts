import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '@/core/store/rootState';
import { boardTierFromRecipe } from '../../board/factoryDefaults';

/** The recipe that counts now: the replacement board's while one is prepared, else that of the board last read. */
export const selectRecipe = ({ nfc }: RootState) =>
  nfc.isReplaceControlBoardFlow ? nfc.boardReplacementDetails?.recipeReadable : nfc.readable?.recipe;

const selectValues = ({ nfc }: RootState) =>
  nfc.isReplaceControlBoardFlow
    ? nfc.boardReplacementDetails?.installerSettingsReadable
    : nfc.readable?.installerSettings;

const selectTier = (state: RootState) =>
  state.nfc.isReplaceControlBoardFlow ? boardTierFromRecipe(selectRecipe(state)?.styleOfFurnace) : state.nfc.tier;

const none: Record<string, number> = {};

/** What the board holds before the write. Staged changes are compared with it. */
export const selectBoardSettings = createSelector(
  [selectRecipe, selectValues, selectTier],
  (recipe, values = none, tier) => ({ recipe, values, tier }),
);

export type BoardSettings = ReturnType<typeof selectBoardSettings>;
