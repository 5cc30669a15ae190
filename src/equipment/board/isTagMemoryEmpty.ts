import { getState } from '@/core/store/storeAccess';

const isBlank = (image: number[] | undefined) => Boolean(image?.length) && image?.every((byte) => byte === 0);

/** Whether the board that was read last is a new one: without a recipe, or without settings. */
export function isTagMemoryEmpty() {
  const { installerSettings, recipe } = getState().nfc.writeable ?? {};
  if (!installerSettings?.length || !recipe?.length) return false;
  return Boolean(isBlank(installerSettings) || isBlank(recipe));
}
