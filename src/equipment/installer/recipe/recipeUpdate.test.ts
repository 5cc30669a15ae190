/*
 * Checks that only a board whose recipe is older than the app's copy of the same number is offered
 * an update.
 */
import { findRecipeByModel } from '@/core/data/recipes';
import { recipeMap } from '../../board/maps/recipe';
import { convertBase64ToUint8Array } from '../../bytes/codecs';
import { reasonToUpdate } from './recipeUpdate';

const latest = recipeMap(convertBase64ToUint8Array(findRecipeByModel('73QZK-A040-10L1A')?.recipe) ?? []);

// With `writeable` null the recipe stands in for its own backup, so a single version decides each
// case.
test.each([
  ['an older one', { ...latest, recipeVersion: latest.recipeVersion - 1 }, 'newRecipe'],
  ['the latest', latest, undefined],
  ['a later one than the app knows', { ...latest, recipeVersion: latest.recipeVersion + 1 }, undefined],
  ['one that the app lacks', { ...latest, recipeNumber: 9999, recipeVersion: 0 }, undefined],
  ['none', undefined, undefined],
])('a board with %s', (_, recipe, reason) =>
  expect(reasonToUpdate({ readable: { recipe }, writeable: null })).toBe(reason),
);
