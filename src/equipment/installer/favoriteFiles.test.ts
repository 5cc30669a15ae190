/*
 * Runs the favorites functions against the web file storage, whose `disk` switch makes it fail on
 * demand. Files are written by hand where their content matters, and through `saveFavorite` where
 * the written format does.
 */
import { disk, files } from '@/platform/files/index.web';
import { getFavoritesList, saveFavorite, validateFavoriteName } from './favoriteFiles';

const recipe = { recipeNumber: 10, recipeVersion: 4 };
/**
 * The path has to match the folder that `favoriteFiles` reads.
 */
const put = (name: string, content: string) => files.write(`wrenchly/favorites/${name}`, content);

beforeEach(() => localStorage.clear());

test('the newest favorite of the recipe comes first, and broken files hide nothing', async () => {
  await put('1760000000001.txt', JSON.stringify({ orientation: 1, label: 'Old', ...recipe }));
  await put('1760000000003.txt', JSON.stringify({ orientation: 0, highCoolMode: 400, label: 'New', ...recipe }));
  await put('1760000000002.txt', JSON.stringify({ orientation: 1, label: 'Other', ...recipe, recipeNumber: 11 }));
  // Three kinds of unusable file follow: cut-off JSON that fails to parse, a bare null, and a
  // label that isn't text.
  await put('1760000000004.txt', '{"label": "To');
  await put('1760000000005.txt', 'null');
  await put('1760000000006.txt', JSON.stringify({ label: 5, ...recipe }));
  const favorites = await getFavoritesList(10);
  // A board can't hold 400.
  expect(favorites.map(({ label, settings }) => [label, settings])).toEqual([
    ['New', { orientation: 0 }],
    ['Old', { orientation: 1 }],
  ]);
});

test('a saved favorite holds the settings, its name as typed and the recipe', async () => {
  await saveFavorite('Attic ', { highCoolMode: 12, orientation: 1 }, recipe);
  // The name comes from the clock, so the test has to look it up.
  const [name = ''] = await files.list('wrenchly/favorites');
  expect(await files.readText(`wrenchly/favorites/${name}`)).toBe(
    '{"highCoolMode":12,"orientation":1,"label":"Attic ","recipeNumber":10,"recipeVersion":4}',
  );
});

test('a full disk is told, an unreadable one shows no favorites', async () => {
  disk.set('full');
  await expect(saveFavorite('Attic', {}, recipe)).rejects.toThrow();
  disk.set('fine');
  await saveFavorite('Attic', {}, recipe);
  disk.set('unreadable');
  expect(await getFavoritesList(10)).toEqual([]);
  // Clearing `localStorage` before each test isn't shown to reset this switch, so it is set back
  // here.
  disk.set('fine');
});

test.each([
  ['Attic 2', ''],
  ['   ', ''],
  ['Attic-2', 'Alphanumeric characters only'],
  ['ATTIC', 'A favorite with this name already exists'],
  ['Attic ', ''],
  ['a'.repeat(25), ''],
  ['a'.repeat(26), 'File name cannot exceed 25 characters'],
])('the name "%s"', (name, error) => {
  // "Attic " passes beside "Attic" because names are compared without regard to case but with
  // their spaces.
  const others = [{ filename: '', createdOn: '', label: 'Attic', settings: {} }];
  expect(validateFavoriteName(name, others, 25)).toBe(error);
});
