/*
 * Checks the fault and recipe lookups against the real JSON tables, so a change to the data can
 * fail here as well as a change to the code.
 */
import { faultTables } from './faults';
import { findFault } from './findFault';
import { findRecipeByModel, findRecipeByNumber, type RecipeRecord, recipeTable } from './recipes';

/**
 * Tier 0 has no table of its own in findFault and falls back to the entry-tier furnace table.
 */
const [entry, deluxe, norvo] = [0, 2, 3];

// Fault 532 stands in two tables with different categories, which shows that the tier picks the
// table. The 7 leaves no digits for a diagnostic code, so no entry is found.
test.each([
  ['entry board', entry, 101, ['10', '1', 'L1 Polarity Fault', 'Malfunction']],
  ['entry board', entry, 532, ['53', '2', 'Return Air Temperature - Short', 'Fault']],
  ['deluxe board', deluxe, 532, ['53', '2', 'Return Air Temperature - Short', 'Event']],
  ['norvo board', norvo, 5101, ['51', '01', 'OAT Open', '']],
  ['norvo board', norvo, 9315, ['93', '15', 'Compressor High Pressure Shutdown', '']],
  ['number with one digit', entry, 7, ['', '7', undefined, undefined]],
])('%s: fault %#', (_, tier, number, expected) => {
  const { diagnosticCode, expansionCode, entry: found } = findFault(tier, number);
  expect([diagnosticCode, expansionCode, found?.description, found?.category]).toEqual(expected);
});

test('a link is a whole address, and no link stays no link', () => {
  const table = faultTables().zingtreeSolvaneByFaultCode;
  expect(table['51']?.['01']?.url).toMatch(/^https:\/\/[\w.]+\/host\.php\?tree_id=\d{9}$/);
  // An empty path must not turn into the bare base address.
  expect(table['26']?.['31']?.url).toBe('');
});

/** CRC-16/ARC. */
const crc = (bytes: Uint8Array) =>
  bytes.reduce((rest, byte) => {
    // The byte is mixed into the low end, then eight bits leave from the right. Each 1 that drops
    // out applies the reversed polynomial.
    let value = rest ^ byte;
    for (let bit = 0; bit < 8; bit++) value = value & 1 ? (value >> 1) ^ 0xa001 : value >> 1;
    return value;
  }, 0);

test('every recipe image may be written to a board as it is', () => {
  const { recipe_xref, ...recipes } = recipeTable();
  const faulty = Object.values(recipes as Record<string, RecipeRecord>).filter((recipe) => {
    const image = Buffer.from(recipe.recipe, 'base64');
    // Length and recipe number are big-endian at the start, but the CRC is little-endian in the
    // last two bytes and covers everything before them. Each listed model must also lead back to
    // this recipe.
    return !(
      image.readUInt16BE(0) === image.length &&
      image.readUInt16BE(2) === Number(recipe.recipe_number) &&
      image.readUInt16LE(image.length - 2) === crc(image.subarray(0, -2)) &&
      recipe.models.every((model) => recipe_xref[model] === recipe.model_number)
    );
  });
  expect(faulty).toEqual([]);
  // Without this count an empty table would pass the check above.
  expect(Object.keys(recipes).length).toBe(180);
});

test('a recipe is found by its exact model and by its number', () => {
  const recipe = findRecipeByModel('473040A10L1A---');
  expect(recipe?.model_number).toBe('614207-0010');
  expect(findRecipeByNumber(10)).toBe(recipe);
  // Wrong case, an inherited object member and an unused number all give undefined.
  expect([findRecipeByModel('473040a10l1a---'), findRecipeByModel('constructor'), findRecipeByNumber(0)]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});
