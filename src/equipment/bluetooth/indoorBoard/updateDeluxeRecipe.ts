/*
 * Decides whether a board can be offered a recipe, and sends it one in chunks. The recipe is
 * looked up by the number from the last read, so a full read has to come first. Its furnace style
 * is compared with the board's status before anything is written, and after every chunk the status
 * is read again; the first chunk that isn't confirmed stops the update. A closing full read
 * refreshes the store.
 */
import { findRecipeByNumber } from '@/core/data/recipes';
import { dispatch, getState } from '@/core/store/storeAccess';
import { recipeMapForDeluxe } from '../../board/maps/recipe';
import { setNfcReadable } from '../../board/nfcSlice';
import { convertBase64ToUint8Array } from '../../bytes/codecs';
import { uint16 } from '../../bytes/section';
import { getDeluxePrimaryControlDeviceInfo } from '../boardIdentity';
import { versionPartOf } from '../firmware/versions';
import { stretches } from '../records/record';
import { table4Block10 } from '../records/table4';
import { TRModule2 } from '../transport/TRModule2';
import { writeBlock } from './changeDeluxeBoard';
import { places, recipeChunk, recipeChunkSize } from './deluxeBlocks';
import { fullReadDeluxeSystemInfoData, readBlocks } from './readDeluxeBoard';

/** Software before version 5 takes no recipe over the bus. A board that doesn't answer gets no offer either. */
export async function canTakeRecipe() {
  try {
    const identity = await getDeluxePrimaryControlDeviceInfo(getState().bluetooth.serialNumber);
    const major = versionPartOf(identity.softwareReleaseNumberChannel ?? '').split('.')[0] || '0';
    // An empty version became "0" and is turned down. Text without a number gives NaN, for which
    // `< 5` is false, so that board is accepted; `>= 5` would turn it down.
    return !(Number.parseInt(major, 10) < 5);
  } catch {
    return false;
  }
}

/** The board needs this long to store a chunk. */
const storingTime = 3000;

/** Brings the board's recipe up to the version in the app's recipe data. */
export async function writeDeluxeNewRecipe() {
  const { bluetooth, nfc } = getState();
  const serial = bluetooth.serialNumber;
  const readStatus = async () => table4Block10(await readBlocks(serial, [places.recipeStatus]));

  const image = convertBase64ToUint8Array(findRecipeByNumber(nfc.readable?.recipe?.recipeNumber ?? 0)?.recipe);
  if (!image) throw new Error('Invalid Recipe');
  const { recipeVersion, styleOfFurnace } = recipeMapForDeluxe(image);
  const fits = Object.entries(await readStatus()).some(
    ([field, style]) => field.startsWith('furnaceStyle') && style === styleOfFurnace,
  );
  if (!fits) throw new Error('Invalid Recipe');

  const recipeLength = uint16.read(image.slice(0, uint16.size));
  const chunks = stretches(image, recipeChunkSize);
  for (const [index, bytes] of chunks.entries()) {
    const chunk = { count: bytes.length, offset: index * recipeChunkSize, recipeLength, bytes };
    await writeBlock(serial, places.recipeChunk, recipeChunk.encode(chunk));
    await TRModule2.pauseInSession(storingTime);
    const status = await readStatus();
    // Before the last chunk a starting byte other than zero is enough. After it, the board has to
    // show the new version: with 385 bytes, that is asked after the second chunk.
    const isTaken = index === chunks.length - 1 ? status.recipeVersion === recipeVersion : !!status.startingByte;
    if (!isTaken) throw new Error('Recipe Update Failed');
  }
  // The board has it now, also when the closing read fails.
  dispatch(setNfcReadable({ ...getState().nfc.readable, recipe: recipeMapForDeluxe(image) }));
  await fullReadDeluxeSystemInfoData(serial);
}
