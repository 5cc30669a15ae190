/*
 * Checks how stored setting values and a recipe become rows, titles, labels, options and range
 * errors, and which settings and factory values a tier has. Two real recipes, one mid and one
 * deluxe, are parsed once and shared. Cases that need other limits spread a recipe into a new
 * object, so the shared ones stay as they were.
 */
import { findRecipeByModel } from '@/core/data/recipes';
import { boardTierFromRecipe, getFactoryDefaults } from '../../board/factoryDefaults';
import { NFCTierLevel } from '../../board/maps/boardTables';
import { type RecipeSection, recipeMap, recipeMapForDeluxe } from '../../board/maps/recipe';
import { convertBase64ToUint8Array } from '../../bytes/codecs';
import { getLabel, settingValueText } from './settingLabels';
import { formatData, isSettingOffered } from './settingRows';

const { entry, mid, deluxe } = NFCTierLevel;

const image = (model: string) => convertBase64ToUint8Array(findRecipeByModel(model)?.recipe) ?? [];
const midRecipe = recipeMap(image('73QZK-A040-10L1A'));
const deluxeRecipe = recipeMapForDeluxe(image('77ZQX-A060-10N1A'));
/**
 * An airflow that the equipment lacks: modeType 0 is what formatAirflowTitleByStage takes as "no
 * lower stage".
 */
const none = { modeType: 0, default: 0, ferMin: 0, ferMax: 0, minAvailable: 0, maxAvailable: 0 };

const rowsOf = (values: Record<string, number>, recipe: RecipeSection, tier: number = mid) =>
  formatData(values, recipe, tier).rows;

test('one-stage equipment has no low airflow, and its only one is not called "High"', () => {
  // Both recipes get the same two values, so the low row disappears because of the recipe and not
  // for want of a value.
  const values = { highCoolMode: 12, lowCoolMode: 3 };
  const titles = (recipe: RecipeSection) => Object.values(rowsOf(values, recipe)).map(({ title }) => title);
  expect(titles(midRecipe)).toEqual(['High Cooling Airflow', 'Low Cooling Airflow']);
  expect(titles({ ...midRecipe, lowCoolMode: none })).toEqual(['Cooling Airflow']);
});

/**
 * Fixed limits of 3 to 9 for cooling and 2 to 6 for the fan make the edge cases independent of the
 * model's own ranges.
 */
const cooling = { ...midRecipe.highCoolMode, minAvailable: 3, maxAvailable: 9 };
const fan = { ...midRecipe.continuousFanMode, minAvailable: 2, maxAvailable: 6 };
const right = { isInstallerSettingsError: false, isInstallerRangeErrorForCFA: false };
/**
 * A fan airflow out of range sets both flags, so its case adds the second flag to this one.
 */
const wrong = { ...right, isInstallerSettingsError: true };

// Each case gives the stored values, the cooling range and the expected errors. Fan step 7 lies
// above the limit of 6. A stored 0 stands for the recipe's step 5, which is in range, though 0
// itself is below the limit of 2.
test.each([
  ['the lowest step', { highCoolMode: 3 }, cooling, right],
  ['the highest step', { highCoolMode: 9 }, cooling, right],
  ['a step too low', { highCoolMode: 2 }, cooling, wrong],
  ['a step too high', { highCoolMode: 10 }, cooling, wrong],
  ['another than the only step', { highCoolMode: 4 }, { ...cooling, maxAvailable: 3 }, wrong],
  ['a second fan airflow out of range', { gToggleCFN2: 7 }, cooling, { ...wrong, isInstallerRangeErrorForCFA: true }],
  ['a second fan airflow that was never set', { gToggleCFN2: 0 }, cooling, right],
  ['a delay that the recipe lacks', { heatingBlowerOffDelay: 1 }, cooling, wrong],
  ['an orientation that there is not', { orientation: 7 }, cooling, wrong],
  ['choices that there are', { heatingBlowerOffDelay: 140, orientation: 1 }, cooling, right],
])('range of a setting: %s', (_, values, highCoolMode, errors) => {
  const recipe = { ...midRecipe, highCoolMode, continuousFanMode: fan, gToggleCFN2: 5 };
  expect(formatData(values, recipe, mid).errors).toEqual(errors);
});

test('without a continuous fan in the recipe nothing warns about it', () => {
  // The same step 7 is an error in the table above; with modeType 0 it passes and keeps its value.
  const { rows, errors } = formatData({ gToggleCFN2: 7 }, { ...midRecipe, continuousFanMode: none }, mid);
  expect(rows.gToggleCFN2).toMatchObject({ value: 7, isWarning: false });
  expect(errors).toEqual(right);
});

// On the mid tier the second and third fan airflows have the fixed factory steps 2 and 3, whatever
// the recipe says; on the deluxe tier they come from the recipe.
test.each([
  [mid, midRecipe, { continuousFanMode: 1, gToggleCFN2: 2, gToggleCFN3: 3 }],
  [
    deluxe,
    deluxeRecipe,
    { continuousFanMode: 1, gToggleCFN2: deluxeRecipe.gToggleCFN2, gToggleCFN3: deluxeRecipe.gToggleCFN3 },
  ],
])('factory steps of the fan airflows on tier %i', (tier, recipe, expected) => {
  // The stored steps 4, 5 and 6 differ from the mid tier's factory steps, so a mix-up of the two
  // would show there. The factory step is expected as the last option.
  const rows = rowsOf({ continuousFanMode: 4, gToggleCFN2: 5, gToggleCFN3: 6 }, recipe, tier);
  const marked = Object.values(rows).map(({ id, options }) => [id, options?.at(-1)?.value]);
  expect(Object.fromEntries(marked)).toEqual(expected);
});

test('a delay is chosen among those of the recipe', () => {
  // A delay of 0 is an empty slot and is dropped; 90 equals the default and gets the factory mark.
  const heatingBlowerOffDelay = { option1: 60, option2: 90, option3: 0, option4: 120, default: 90 };
  const recipe = { ...midRecipe, heatingBlowerOffDelay };
  expect(rowsOf({ heatingBlowerOffDelay: 90 }, recipe).heatingBlowerOffDelay?.options).toEqual([
    { label: '60 Seconds', value: 60 },
    { label: '90 Seconds', value: 90, description: 'FACTORY DEFAULT' },
    { label: '120 Seconds', value: 120 },
  ]);
  expect(getLabel('heatingBlowerOffDelay', 90, recipe)).toBe('90s');
  // getLabel gives "undefined" for an unknown delay, where settingValueText falls back to the
  // stored number, as the next table shows with "45s".
  expect(getLabel('heatingBlowerOffDelay', 45, recipe)).toBe('undefined');
});

// Numbers without a text are shown as they are. On the deluxe recipe step 3 reads position 2 of
// the airflows, while step 25 lies past the end and step 0 would be position −1, so neither gets a
// CFM.
test.each([
  ['heatingBlowerOffDelay', 45, midRecipe, '45s'],
  ['orientation', 7, midRecipe, '7'],
  ['heatThermostatType', 2, deluxeRecipe, '2-Stage Intermediate Heat'],
  ['heatThermostatType', 2, midRecipe, '2'],
  ['highCoolMode', 3, midRecipe, '3'],
  ['highCoolMode', 3, deluxeRecipe, `3 - ${deluxeRecipe.airflowIndexes[2]}`],
  ['highCoolMode', 25, deluxeRecipe, '25'],
  ['lowCoolMode', 0, deluxeRecipe, '0'],
])('%s %i is shown', (id, value, recipe, text) => {
  expect(settingValueText(id, value, recipe)).toBe(text);
});

test.each([
  ['heatThermostatType', 4, 0, mid, false],
  ['heatThermostatType', 2, 0, mid, true],
  ['inducerBoost', 7, 0, deluxe, true],
  ['inducerBoost', 5, 0, deluxe, false],
  ['ratSatSelection', 2, 0, mid, false],
  ['ratSatSelection', 2, 165, mid, true],
  ['ratSatSelection', 7, 0, deluxe, true],
])('%s on furnace style %i with byte %i, tier %i: %s', (id, styleOfFurnace, recipePLCVal, tier, isOffered) => {
  // Only style, byte and tier vary, so they alone explain the differences for one setting: on mid
  // boards ratSatSelection appears with byte 165 but not with 0.
  expect(isSettingOffered(id, { ...midRecipe, styleOfFurnace, recipePLCVal }, tier)).toBe(isOffered);
});

test('factory settings come from the recipe, but the fan airflows of mid boards are fixed', () => {
  // Recipe step 5 becomes the fixed 2 on the mid tier but stays 5 on the entry tier. Step 0 on the
  // mid tier leaves the key out altogether, instead of giving 0 or 2.
  const defaults = (gToggleCFN2: number, tier: number) => getFactoryDefaults({ ...midRecipe, gToggleCFN2 }, tier);
  expect(defaults(5, mid)).toMatchObject({
    highCoolMode: midRecipe.highCoolMode.default,
    gToggleCFN2: 2,
    orientation: 0,
  });
  expect(defaults(0, mid)).not.toHaveProperty('gToggleCFN2');
  expect(defaults(5, entry)).toMatchObject({ gToggleCFN2: 5 });
});

test('the furnace style tells the tier', () => {
  // Each position in the expected list is the style number: 2 and 4 are mid, 5 to 9 deluxe, and
  // the others, with 0 and 10 at the ends, entry.
  const tiers = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10].map(boardTierFromRecipe);
  expect(tiers).toEqual([entry, entry, mid, entry, mid, deluxe, deluxe, deluxe, deluxe, deluxe, entry]);
});
