/*
 * Lays one change at a time over an airflow step that is staged already and compares what is left.
 * The recipe comes from a real model's image, while the board's values are written by hand, so
 * each case knows what counts as unchanged.
 */
import { findRecipeByModel } from '@/core/data/recipes';
import { NFCTierLevel } from '../../board/maps/boardTables';
import { recipeMap } from '../../board/maps/recipe';
import { convertBase64ToUint8Array } from '../../bytes/codecs';
import { stageChanges } from './stagedSettings';

const image = convertBase64ToUint8Array(findRecipeByModel('73QZK-A040-10L1A')?.recipe) ?? [];
/**
 * The recipe gives 5 for this fan while the board's value is 0, so staging 5 must add nothing.
 */
const recipe = { ...recipeMap(image), gToggleCFN2: 5 };
const values = { highCoolMode: 17, orientation: 0, gToggleCFN2: 0, componentTestActivation: 0, altitudeIndex: 0 };
const board = { recipe, values, tier: NFCTierLevel.mid };
/**
 * 12 differs from the board's 17 and is staged; staging 17 later removes it again.
 */
const staged = stageChanges({}, { highCoolMode: 12 }, board);

test.each([
  ['another value', { highCoolMode: 13 }, { highCoolMode: 13 }],
  ["the board's own value", { highCoolMode: 17 }, {}],
  ['a further setting', { orientation: 1 }, { highCoolMode: 12, orientation: 1 }],
  ['the step at which an unset fan airflow runs anyway', { gToggleCFN2: 5 }, { highCoolMode: 12 }],
  ['a setting that the board lacks', { cfmDisplay: 1 }, { highCoolMode: 12 }],
  ['settings that nobody sees', { componentTestActivation: 165, altitudeIndex: 3 }, { highCoolMode: 12 }],
])('after one change, staging %s', (_, changes, expected) => {
  // Labels and sort orders are left out of the comparison.
  const next = Object.values(stageChanges(staged, changes, board));
  expect(Object.fromEntries(next.map(({ id, value }) => [id, value]))).toEqual(expected);
});
