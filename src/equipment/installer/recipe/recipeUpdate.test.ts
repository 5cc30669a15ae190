import { findRecipeByModel } from '@/core/data/recipes';
import { recipeMap } from '../../board/maps/recipe';
import { convertBase64ToUint8Array } from '../../bytes/codecs';
import { isNewRecipeAvailable } from './recipeUpdate';

const latest = recipeMap(convertBase64ToUint8Array(findRecipeByModel('73QZK-A040-10L1A')?.recipe) ?? []);

test.each([
  ['an older one', { ...latest, recipeVersion: latest.recipeVersion - 1 }, true],
  ['the latest', latest, false],
  ['a later one than the app knows', { ...latest, recipeVersion: latest.recipeVersion + 1 }, false],
  ['one that the app lacks', { ...latest, recipeNumber: 9999, recipeVersion: 0 }, false],
  ['none', undefined, false],
])('a board with %s', (_, recipe, isOffered) => expect(isNewRecipeAvailable(recipe)).toBe(isOffered));
