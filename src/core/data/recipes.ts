/** The configuration images of control boards: which belongs to a furnace, and whether a board's own is outdated. */

/** High-stage cooling positions that suit a cooling tonnage. */
export type TonnageBand = { label: string; minHighStage: string; maxHighStage: string };

export type RecipeRecord = {
  part_number: string;
  reference_product_number: string;
  recipe_number: string;
  recipe_version: string;
  model_number: string;
  structure_version: string;
  /** The furnace models that use this recipe. */
  models: readonly string[];
  /** The complete recipe section of a board's memory in base64, its CRC included. It is written unchanged. */
  recipe: string;
  high_cooling_tonnage: readonly TonnageBand[];
  /** Low-stage position for each high-stage position, counted from 1. */
  low_cooling_tonnage: readonly number[];
  /** The same for heating; empty when the app suggests none. */
  high_heating_tonnage: readonly number[];
};

/** `recipe_xref` leads from a furnace's model number to its recipe; every other member is a recipe. */
export type RecipeTable = { readonly recipe_xref: Readonly<Record<string, string>> } & {
  readonly [modelNumber: `${number}-${number}`]: RecipeRecord;
};

/** Read from its file at the first call: no other screen than those for control boards needs it. */
export const recipeTable = (): RecipeTable => require('./recipes.json');

const recipes = () =>
  Object.entries(recipeTable()).flatMap(([name, record]) => (name === 'recipe_xref' ? [] : [record as RecipeRecord]));

/** The model number must match exactly, case and all. */
export function findRecipeByModel(model: string): RecipeRecord | undefined {
  const table = recipeTable();
  if (!Object.hasOwn(table.recipe_xref, model)) return undefined;
  return table[table.recipe_xref[model] as `${number}-${number}`];
}

export const findRecipeByNumber = (recipeNumber: number): RecipeRecord | undefined =>
  recipes().find((recipe) => Number.parseInt(recipe.recipe_number, 10) === recipeNumber);
