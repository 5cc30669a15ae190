import { t } from '@/core/texts/i18n';
import { files } from '@/platform/files';
import type { SettingValues } from './settings/settingRows';

/**
 * Favorite settings: one file each, named after the moment of saving and holding a JSON object of the board's settings
 * with the favorite's name and the recipe that it belongs to. A favorite fits every board with the same recipe number.
 */
const folder = 'wrenchly/favorites';

export type Favorite = {
  filename: string;
  /** Moment of saving in milliseconds, as text. */
  createdOn: string;
  label: string;
  settings: SettingValues;
};

type Recipe = { recipeNumber: number; recipeVersion: number };

const isSettingValue = (value: unknown) =>
  Number.isInteger(value) && (value as number) >= 0 && (value as number) <= 255;

async function readFavorite(filename: string, recipeNumber: number): Promise<Favorite | undefined> {
  try {
    const content = JSON.parse(await files.readText(`${folder}/${filename}`));
    if (typeof content?.label !== 'string' || content.recipeNumber !== recipeNumber) return undefined;
    const { label, recipeNumber: _number, recipeVersion: _version, ...settings } = content;
    const usable = Object.entries(settings).filter(([, value]) => isSettingValue(value));
    return { filename, createdOn: filename.slice(0, -4), label, settings: Object.fromEntries(usable) as SettingValues };
  } catch {
    return undefined; // a broken file doesn't hide the others
  }
}

/** The favorites of a recipe, newest first. */
export async function getFavoritesList(recipeNumber: number): Promise<Favorite[]> {
  const filenames = await files.list(folder).catch(() => []);
  const favorites = await Promise.all(filenames.map((filename) => readFavorite(filename, recipeNumber)));
  return favorites.filter((favorite) => favorite !== undefined).sort((a, b) => (a.createdOn < b.createdOn ? 1 : -1));
}

/** Rejects when the file can't be written. */
export const saveFavorite = (label: string, settings: SettingValues, { recipeNumber, recipeVersion }: Recipe) =>
  files.write(`${folder}/${Date.now()}.txt`, JSON.stringify({ ...settings, label, recipeNumber, recipeVersion }));

export const deleteFavorite = (filename: string) => files.remove(`${folder}/${filename}`);

/** What is wrong with a new favorite's name; the empty text when nothing is. */
export function validateFavoriteName(
  name: string,
  otherFavorites: Favorite[],
  maximumLength = Number.POSITIVE_INFINITY,
) {
  if (!/^[A-Za-z0-9\s]*$/.test(name)) return t('modals.inlineErrors.alphanumericOnly');
  if (otherFavorites.some(({ label }) => label.toLowerCase() === name.toLowerCase()))
    return t('modals.inlineErrors.uniqueFilenamesOnly');
  if (name.length > maximumLength) return t('modals.inlineErrors.fileNameLength');
  return '';
}
