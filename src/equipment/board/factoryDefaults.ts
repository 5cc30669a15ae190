import { NFCTierLevel, PARAMETER_MAPPING, PARAMETER_MAPPING_DELUXE } from './maps/boardTables';
import type { RecipeSection } from './maps/recipe';

/** Mid boards leave the factory with these steps, whatever their recipe says. */
const midContinuousFanDefaults: Record<string, number> = { gToggleCFN2: 2, gToggleCFN3: 3 };

/** Settings that every board leaves the factory with at their first choice. */
const zeroDefaults = [
  'orientation',
  'twinning',
  'componentTestActivation',
  'ratSatSelection',
  'coolThermostatType',
  'heatAirflowOption',
  'heatThermostatType',
  'gToggleSelection',
  'cfmDisplay',
  'inducerBoost',
];

/** The board tier that a recipe's furnace style belongs to. */
export function boardTierFromRecipe(styleOfFurnace: number | undefined): number {
  if (styleOfFurnace === 2 || styleOfFurnace === 4) return NFCTierLevel.mid;
  if (styleOfFurnace !== undefined && styleOfFurnace >= 5 && styleOfFurnace <= 9) return NFCTierLevel.deluxe;
  return NFCTierLevel.entry;
}

/** Title, control, order and byte of each installer setting of a tier. */
export const settingTable = (tier: number | undefined) =>
  tier === NFCTierLevel.deluxe ? PARAMETER_MAPPING_DELUXE : PARAMETER_MAPPING;

/** The value that each setting has when a board with this recipe leaves the factory. */
export function getFactoryDefaults(recipe: RecipeSection | undefined, tier?: number): Record<string, number> {
  const defaults: Record<string, number> = {};
  for (const id of Object.keys(settingTable(tier))) {
    const entry = recipe?.[id as keyof RecipeSection] as number | { default?: number } | undefined;
    if (!entry) continue;
    const value = typeof entry === 'number' ? entry : entry.default;
    if (value !== undefined) defaults[id] = value;
    const midDefault = midContinuousFanDefaults[id];
    if (tier === NFCTierLevel.mid && midDefault !== undefined) defaults[id] = midDefault;
  }
  for (const id of zeroDefaults) defaults[id] = 0;
  return defaults;
}

/** What a reset sets. Mid boards get their fan airflows even where the recipe has none. */
export const getResetValues = (recipe: RecipeSection | undefined, tier: number) => ({
  ...getFactoryDefaults(recipe, tier),
  ...(tier === NFCTierLevel.mid ? midContinuousFanDefaults : {}),
});

/** The factory step of the second or third continuous fan airflow. */
export const getCFADefaultValue = (
  recipe: RecipeSection | undefined,
  tier: number,
  id: 'gToggleCFN2' | 'gToggleCFN3',
) => (tier === NFCTierLevel.mid ? midContinuousFanDefaults[id] : recipe?.[id]);
