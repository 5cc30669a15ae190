import { findRecipeByModel, type TonnageBand } from '@/core/data/recipes';
import { t } from '@/core/texts/i18n';
import type { SliderItem } from '../settings/settingRows';

/** Which cooling tonnage suits which airflow, and which low airflow belongs to a high one. */
export type TonnageData = {
  highCoolingTonnage: readonly TonnageBand[];
  lowCoolingTonnage: readonly number[];
  lowHeatingTonnage: readonly number[];
};

/** What a furnace model's recipe suggests; nothing for an unknown model. */
export function tonnageDataOf(model: string): TonnageData {
  const recipe = findRecipeByModel(model);
  return {
    highCoolingTonnage: recipe?.high_cooling_tonnage ?? [],
    lowCoolingTonnage: recipe?.low_cooling_tonnage ?? [],
    lowHeatingTonnage: recipe?.high_heating_tonnage ?? [],
  };
}

/** What the technician has set in an airflow dialog. */
export type AirflowChoice = {
  value: number;
  /** Label of a tonnage band. */
  tonnage?: string;
  cfmPerTon?: number;
  /** The low airflow follows the high one. */
  isAutoSelected?: boolean;
};

/** What the suggestions for an airflow come from. */
export type AirflowSources = {
  tonnageData: TonnageData;
  /** Airflow of each step in CFM; empty on boards that show steps alone. */
  cfm: readonly number[];
  /** For a low airflow: the step of the high one. */
  highStep?: number;
  /** What else was chosen when the dialog was last confirmed. */
  kept?: Omit<AirflowChoice, 'value'>;
};

/** The setting in the dialog with its sources. */
export type AirflowSetting = AirflowSources & { item: SliderItem };

type Steps = [lowest: number, highest: number];

/** The low airflow of each high one. */
export const lowAirflowOf: Record<string, string | undefined> = {
  highCoolMode: 'lowCoolMode',
  highHeatMode: 'lowHeatMode',
};

const lowTable = (id: string, { lowCoolingTonnage, lowHeatingTonnage }: TonnageData) =>
  ({ lowCoolMode: lowCoolingTonnage, lowHeatMode: lowHeatingTonnage })[id] ?? [];

export const hasTonnageChoice = ({ item, tonnageData }: AirflowSetting) =>
  item.id === 'highCoolMode' && tonnageData.highCoolingTonnage.length > 0;

export const hasCfmChoice = ({ item, cfm }: AirflowSetting) => item.id === 'highCoolMode' && cfm.length > 0;

export const hasAutoSelect = ({ item, tonnageData }: AirflowSetting) => lowTable(item.id, tonnageData).length > 0;

/** The step of a low airflow that suits a step of the high one. */
export const lowStep = (lowId: string, highStep: number | undefined, tonnageData: TonnageData): number | undefined =>
  highStep === undefined ? undefined : lowTable(lowId, tonnageData)[highStep - 1];

/** The step, counted from 1, whose airflow comes closest to the target; the lower one of two equally close. */
export function findClosestOption(cfm: readonly number[], target: number): number {
  const distances = cfm.map((airflow) => Math.abs(airflow - target));
  return distances.indexOf(Math.min(...distances)) + 1;
}

/** The steps that suit a tonnage, when the slider has them all. */
function tonnageSteps({ item, tonnageData }: AirflowSetting, tonnage: string | undefined): Steps | undefined {
  const band = tonnageData.highCoolingTonnage.find(({ label }) => label === tonnage);
  const lowest = Number.parseInt(band?.minHighStage ?? '', 10);
  const highest = Number.parseInt(band?.maxHighStage ?? '', 10);
  return lowest >= item.minValue && highest <= item.maxValue ? [lowest, highest] : undefined;
}

/** Tonnage and CFM per ton together name one airflow. */
function exactStep({ cfm, item }: AirflowSetting, { tonnage, cfmPerTon }: AirflowChoice) {
  const tons = Number.parseFloat(tonnage ?? '');
  if (cfm.length === 0 || !cfmPerTon || !tons) return undefined;
  // The board knows more steps than it allows for cooling.
  return findClosestOption(cfm.slice(0, item.maxValue), tons * cfmPerTon);
}

/** The highlighted part of the slider. */
export function suggestedSteps(setting: AirflowSetting, choice: AirflowChoice): Steps | undefined {
  const { item, cfm } = setting;
  const { minValue, maxValue, ferMin, ferMax } = item;
  const step = exactStep(setting, choice);
  if (step) return [Math.max(step - 1, minValue), Math.min(step + 1, maxValue)];
  if (hasTonnageChoice(setting)) return tonnageSteps(setting, choice.tonnage);

  const isDeluxeCooling = cfm.length > 0 && (item.id === 'highCoolMode' || item.id === 'lowCoolMode');
  const isPartOfRange = ferMin >= minValue && ferMax <= maxValue && (ferMin !== minValue || ferMax !== maxValue);
  return !isDeluxeCooling && isPartOfRange ? [ferMin, ferMax] : undefined;
}

/** The slider doesn't move while something else decides about the airflow. */
export const isLocked = (setting: AirflowSetting, choice: AirflowChoice) =>
  !!choice.isAutoSelected || exactStep(setting, choice) !== undefined;

/** On boards that show CFM, a chosen tonnage binds the airflow to its steps. */
export function rangeError(setting: AirflowSetting, choice: AirflowChoice): string | undefined {
  const steps = setting.cfm.length > 0 ? tonnageSteps(setting, choice.tonnage) : undefined;
  if (!steps || (choice.value >= steps[0] && choice.value <= steps[1])) return undefined;
  const [minValue, maxValue] = steps.map((step) => setting.cfm[step - 1]);
  return t('nfc.installerSetup.settingsRangeAlert', { minValue, maxValue });
}

/** Moves the slider to what tonnage and CFM per ton suggest, or back to the factory step when none is chosen. */
function moved(setting: AirflowSetting, choice: AirflowChoice): AirflowChoice {
  const suggested = exactStep(setting, choice) ?? tonnageSteps(setting, choice.tonnage)?.[1];
  const withdrawn = choice.tonnage ? choice.value : factoryStep(setting.item);
  return { ...choice, value: suggested ?? withdrawn };
}

const factoryStep = ({ options, value }: SliderItem) =>
  options.find(({ label }) => label === t('nfc.installerSetup.factoryDefault'))?.value ?? value;

export const chooseTonnage = (setting: AirflowSetting, choice: AirflowChoice, tonnage: string | undefined) =>
  moved(setting, { ...choice, tonnage });

export const chooseCfmPerTon = (setting: AirflowSetting, choice: AirflowChoice, cfmPerTon: number | undefined) =>
  moved(setting, { ...choice, cfmPerTon });

/** Turns the auto-select on or off; off leaves the slider where it is. */
export function autoSelect({ item, tonnageData, highStep }: AirflowSetting, choice: AirflowChoice, isOn: boolean) {
  const value = (isOn && lowStep(item.id, highStep, tonnageData)) || choice.value;
  return { ...choice, isAutoSelected: isOn, value };
}

/** What an airflow dialog starts from. */
export function openingChoice(setting: AirflowSetting): AirflowChoice {
  const choice = { ...setting.kept, value: setting.item.value };
  if (choice.isAutoSelected) return autoSelect(setting, choice, true);
  return setting.cfm.length > 0 && choice.tonnage ? moved(setting, choice) : choice;
}
