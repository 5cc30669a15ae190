import { getState } from '@/core/store/storeAccess';

export const isBlank = (image: number[]) => image.every((byte) => byte === 0);

/** Whether a board, by default the one read last, is a new one: without a recipe, or without settings. */
export function isTagMemoryEmpty(images = getState().nfc.writeable) {
  const { installerSettings, recipe } = images ?? {};
  if (!installerSettings?.length || !recipe?.length) return false;
  return isBlank(installerSettings) || isBlank(recipe);
}
