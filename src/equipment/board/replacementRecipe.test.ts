/*
 * Checks the data prepared for a replacement board and the summary of changes built on it. The
 * first tests look up a recipe by model or by the other number and inspect the settings derived
 * from it. The summary tests feed such a recipe to `changeRows` together with staged changes.
 */
import { changeRows } from '../installer/changeRows';
import { lookupAndMapRecipe } from './replacementRecipe';

// The number in each case is the recipe's board type, such as 7 for a modulating deluxe board. The
// last two show that an unknown model falls back to the other number, blanks around it ignored,
// and that a blank number does no harm.
test.each([
  ['entry', { model: '475XJ040A10N1A-' }, 3, { orientation: 0 }],
  [
    'mid, whose extra fan airflows are always 2 and 3',
    { model: '473040A10L1A---' },
    2,
    { gToggleCFN2: 2, gToggleCFN3: 3 },
  ],
  ['deluxe', { model: '477Z060A10N1A--' }, 7, { heatAirflowOption: 0, inducerBoost: 0 }],
  ['named by the other number first', { model: 'unheard of', discreetNo: ' 473040A10L1A--- ' }, 2, {}],
  ['with blanks for the other number', { model: '473040A10L1A---', discreetNo: '  ' }, 2, {}],
])('a replacement board: %s', (_, found, styleOfFurnace, settings) => {
  const replacement = lookupAndMapRecipe(found);
  expect(replacement?.details.recipeReadable.styleOfFurnace).toBe(styleOfFurnace);
  expect(replacement?.details.installerSettingsReadable).toMatchObject(settings);
  const { installerSettingsWriteable: image, installerSettingsReadable, recipeReadable } = replacement?.details ?? {};
  expect(image).toHaveLength(32);
  // The length word, high byte first: 32 bytes in all.
  expect(image?.slice(0, 2)).toEqual([0, 32]);
  // A new board starts at the recipe's default airflow.
  expect(installerSettingsReadable?.highCoolMode).toBe(recipeReadable?.highCoolMode.default);
});

test('a model without a recipe has no replacement board', () => {
  expect(lookupAndMapRecipe({ model: '92KVV424A003' })).toBeUndefined();
});

describe('the summary of changes', () => {
  const staged = (...changes: [id: string, value: number, order: number, label?: string][]) =>
    Object.fromEntries(changes.map(([id, value, order, label = id]) => [id, { id, label, value, order }]));

  test('of a mid board tells what changes, and leaves out what the board lacks', () => {
    const { recipeReadable, installerSettingsReadable } =
      lookupAndMapRecipe({ model: '473040A10L1A---' })?.details ?? {};
    const changes = staged(
      ['orientation', 1, 8],
      ['highCoolMode', 12, 3, 'Cooling Airflow'],
      ['twinning', 0, 9],
      // The step at which the board runs anyway as long as nobody has set this fan airflow.
      ['gToggleCFN2', recipeReadable?.gToggleCFN2 ?? 0, 12],
      ['cfmDisplay', 1, 17],
    );
    // A stored 0 means that nobody has set the fan airflow, so staging the recipe's own step must
    // not count as a change.
    const values = { ...installerSettingsReadable, highCoolMode: 9, gToggleCFN2: 0 };
    const rows = changeRows(changes, { values, recipe: recipeReadable, tier: 1 });
    // One row for each of the 15 titled mid settings; cfmDisplay, a deluxe setting, adds none.
    expect(rows).toHaveLength(15);
    expect(rows.filter(({ isChanged }) => isChanged)).toMatchObject([
      { id: 'highCoolMode', name: 'High Cooling Airflow', current: '9', next: '12' },
      { id: 'orientation', name: 'Furnace Orientation', current: 'Upflow / Horizontal', next: 'Downflow' },
    ]);
  });

  test('of a deluxe board shows cooling airflows with their CFM, as far as there is one', () => {
    const { recipeReadable } = lookupAndMapRecipe({ model: '477Z060A10N1A--' })?.details ?? {};
    // Positions count from 1, so staged value 3 is index 2. The current 99 lies beyond the 25
    // steps and stands without CFM.
    const cfm = recipeReadable?.airflowIndexes[2];
    expect(
      changeRows(staged(['highCoolMode', 3, 3]), { values: { highCoolMode: 99 }, recipe: recipeReadable, tier: 2 }),
    ).toMatchObject([{ current: '99', next: `3 - ${cfm}` }]);
  });
});
