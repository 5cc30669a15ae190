import { findRecipeByModel } from '@/core/data/recipes';
import { convertBase64ToUint8Array } from '../bytes/codecs';
import type { BoardReplacementDetails } from './boardData';
import { boardTierFromRecipe, getFactoryDefaults, settingTable } from './factoryDefaults';
import { NFCTierLevel } from './maps/boardTables';
import { installerSettingsLength } from './maps/installerSettings';
import { nfcTierMaps } from './maps/mapsByTier';
import { recipeMap, recipeMapForDeluxe } from './maps/recipe';

/** The settings section of a new board: its length word, then each setting's factory value at its place. */
function factorySettings(defaults: Record<string, number>, tier: number) {
  const image = Array<number>(installerSettingsLength).fill(0);
  image[1] = installerSettingsLength;
  for (const [id, { index }] of Object.entries(settingTable(tier))) image[index] = defaults[id] ?? 0;
  return image;
}

/**
 * What a replacement board of this furnace gets: the recipe of its model and that recipe's factory settings.
 * Nothing when there is no recipe for the model.
 */
export function lookupAndMapRecipe(found: { model?: string; discreetNo?: string }) {
  const model = (found.discreetNo?.trim() || found.model || '').trim();
  const recipeWriteable = convertBase64ToUint8Array(findRecipeByModel(model)?.recipe);
  if (!recipeWriteable) return undefined;

  const tier = boardTierFromRecipe(recipeMap(recipeWriteable).styleOfFurnace);
  const recipeReadable = (tier === NFCTierLevel.deluxe ? recipeMapForDeluxe : recipeMap)(recipeWriteable);
  const installerSettingsWriteable = factorySettings(getFactoryDefaults(recipeReadable, tier), tier);
  const details: BoardReplacementDetails = {
    recipeWriteable,
    recipeReadable,
    installerSettingsWriteable,
    installerSettingsReadable: (nfcTierMaps[tier] ?? nfcTierMaps[NFCTierLevel.entry]).settings(
      installerSettingsWriteable,
    ),
  };
  return { model, details };
}
