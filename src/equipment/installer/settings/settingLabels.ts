import { getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { boardTierFromRecipe } from '../../board/factoryDefaults';
import { BOARD_TYPES, NFCTierLevel } from '../../board/maps/boardTables';
import type { BlowerDelayOptions, HeatAirflowOption, RecipeSection } from '../../board/maps/recipe';
import { selectRecipe } from './boardSettings';

export type SettingOption = { label: string; value: number; description?: string };

const currentRecipe = () => selectRecipe(getState());

/** The choices of a setting, in the order in which they are offered. */
type Choices = [value: number, text: string][];

const offAndOn = (): Choices => [
  [0, t('nfc.installerSetup.off')],
  [1, t('nfc.installerSetup.on')],
];

const stages = (): Choices => [
  [0, t('nfc.installerSettings.oneStage')],
  [1, t('nfc.installerSettings.twoStage')],
];

const choices: Record<string, (recipe: RecipeSection | undefined) => Choices> = {
  orientation: () => [
    [0, t('nfc.installerSettings.orientationUpflow')],
    [1, t('nfc.installerSettings.orientationDownflow')],
  ],
  twinning: () => [
    [0, t('nfc.installerSettings.twinningPrimary')],
    [1, t('nfc.installerSettings.twinningSecondary')],
  ],
  ratSatSelection: () => [
    [0, t('nfc.installerSettings.temperatureDisplayOff')],
    [1, t('nfc.installerSettings.temperatureDisplayFahrenheit')],
    [2, t('nfc.installerSettings.temperatureDisplayCelsius')],
  ],
  coolThermostatType: stages,
  heatThermostatType: (recipe) => {
    const oneStage: Choices = [[0, t('nfc.installerSettings.oneStage')]];
    if (recipe?.styleOfFurnace === BOARD_TYPES.stage1ULNDeluxe.id) return oneStage;
    if (recipe?.styleOfFurnace !== BOARD_TYPES.modulatingDeluxe.id) return stages();
    return [
      ...oneStage,
      [1, t('nfc.installerSettings.twoStageLow')],
      [2, t('nfc.installerSettings.twoStageIntermediate')],
    ];
  },
  gToggleSelection: () => [
    [0, t('nfc.continuousFanMode.cfn')],
    [1, t('nfc.continuousFanMode.cf2')],
    [2, t('nfc.continuousFanMode.cf3')],
  ],
  heatAirflowOption: () => [
    [2, t('nfc.heatingAirflow.efficiencyOption2')],
    [1, t('nfc.heatingAirflow.efficiencyOption1')],
    [0, t('nfc.heatingAirflow.comfortOption2')],
    [3, t('nfc.heatingAirflow.comfortOption1')],
  ],
  cfmDisplay: offAndOn,
  inducerBoost: offAndOn,
};

/** A board on which nobody has set the second or third continuous fan airflow holds 0 and runs at the recipe's step. */
export const shownValue = (id: string, value: number, recipe: RecipeSection | undefined) =>
  id === 'gToggleCFN2' || id === 'gToggleCFN3' ? value || (recipe?.[id] ?? 0) : value;

/** Whether a board with the one value runs as it does with the other. */
export const isSameSetting = (id: string, one: number, other: number, recipe: RecipeSection | undefined) =>
  shownValue(id, one, recipe) === shownValue(id, other, recipe);

const isBlowerDelay = (id: string) => id === 'heatingBlowerOffDelay' || id === 'coolingBlowerOffDelay';

/**
 * The display text of a setting's value. A value that the setting's choices don't hold reads "undefined"; settings
 * without choices give the value itself.
 */
export function getLabel(id: string, value: number, recipe = currentRecipe()): string | number {
  if (isBlowerDelay(id)) {
    const delays = recipe?.[id as 'heatingBlowerOffDelay'];
    if (delays && Object.values(delays).includes(value)) return `${value}s`;
    return t('nfc.installerSetup.undefined');
  }
  const table = choices[id]?.(recipe);
  if (!table) return value;
  return table.find(([choice]) => choice === value)?.[1] ?? t('nfc.installerSetup.undefined');
}

/** The airflow of each step in CFM; the entry for step s stands at position s − 1. Only deluxe boards show it. */
export const cfmOfSteps = (recipe: RecipeSection | undefined): number[] =>
  boardTierFromRecipe(recipe?.styleOfFurnace) === NFCTierLevel.deluxe
    ? (recipe?.airflowIndexes ?? []).filter((cfm) => cfm !== 0)
    : [];

/**
 * A setting's value as the list, the summary of changes and the report show it: deluxe cooling airflows with their CFM,
 * and the stored number where the recipe has no text for it.
 */
export function settingValueText(id: string, value: number, recipe = currentRecipe()): string {
  if (id === 'lowCoolMode' || id === 'highCoolMode') {
    const cfm = cfmOfSteps(recipe)[value - 1];
    return cfm === undefined ? `${value}` : `${value} - ${cfm}`;
  }
  const label = getLabel(id, value, recipe);
  if (label !== t('nfc.installerSetup.undefined')) return `${label}`;
  return isBlowerDelay(id) ? `${value}s` : `${value}`;
}

/** The title of a setting; equipment with two stages calls its upper airflows "High". */
export function formatAirflowTitleByStage(id: string, title: string, recipe = currentRecipe()): string {
  if (id === 'highCoolMode' && recipe?.lowCoolMode?.modeType) return `High ${title}`;
  if (id === 'highHeatMode' && recipe?.lowHeatMode?.modeType) return `High ${title}`;
  if (id === 'gToggleSelection') return t('nfc.continuousFanMode.activeContinuousAirflow');
  if (id === 'gToggleCFN2') return t('nfc.continuousFanMode.continuousFanAirflowCF2');
  if (id === 'gToggleCFN3') return t('nfc.continuousFanMode.continuousFanAirflowCF3');
  return title;
}

const heatAirflowRecords = ['comfortOption2', 'efficiencyOption1', 'efficiencyOption2', 'comfortOption1'] as const;

/** The airflows behind a choice of the deluxe heating airflow. */
export const heatAirflowOf = (value: number, recipe: RecipeSection | undefined): HeatAirflowOption | undefined =>
  recipe?.[heatAirflowRecords[value] ?? 'comfortOption2'];

/** Name and CFM of each heating stage that an airflow choice has. */
export function heatAirflowStages(airflow: HeatAirflowOption | undefined): [name: string, cfm: number][] {
  const { high = 0, intermediate = 0, low = 0 } = airflow ?? {};
  const stagesOfOption: [string, number][] = [
    [t('nfc.heatingAirflow.cfmHigh'), high],
    [t('nfc.heatingAirflow.cfmIntermediate'), intermediate],
    [t('nfc.heatingAirflow.cfmLow'), low],
  ];
  return stagesOfOption.filter(([, cfm]) => cfm > 0);
}

function getDescriptionForHeatingAirFlow(value: number, recipe: RecipeSection | undefined) {
  const airflow = heatAirflowOf(value, recipe);
  if (!airflow) return '';
  const lines = heatAirflowStages(airflow).map(([name, cfm]) => `${name} = ${cfm} ${t('nfc.heatingAirflow.cfmUNIT')}`);
  return [...(value === 0 ? [t('nfc.installerSettings.factoryDefault')] : []), ...lines].join('\n');
}

const factoryMark = (isFactoryChoice: boolean) =>
  isFactoryChoice ? { description: t('nfc.installerSettings.factoryDefault') } : {};

/** The blower-off delays that the recipe offers. */
const generateBlowerOptions = (delays: BlowerDelayOptions | undefined): SettingOption[] | undefined =>
  delays &&
  [delays.option1, delays.option2, delays.option3, delays.option4]
    .filter((seconds) => seconds !== 0)
    .map((seconds) => ({
      label: `${seconds} ${t('nfc.installerSettings.seconds')}`,
      value: seconds,
      ...factoryMark(seconds === delays.default),
    }));

/** What a setting with choices offers; nothing for settings on a slider. */
export function getRadioOptions(
  id: string,
  tier: number,
  recipe: RecipeSection | undefined,
): SettingOption[] | undefined {
  if (isBlowerDelay(id)) return generateBlowerOptions(recipe?.[id as 'heatingBlowerOffDelay']);
  const isUnmarked = tier === NFCTierLevel.entry && (id === 'twinning' || id === 'ratSatSelection');
  return choices[id]?.(recipe).map(([value, label]) =>
    id === 'heatAirflowOption'
      ? { label, value, description: getDescriptionForHeatingAirFlow(value, recipe) }
      : { label, value, ...factoryMark(value === 0 && !isUnmarked) },
  );
}
