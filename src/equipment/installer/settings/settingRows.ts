import { t } from '@/core/texts/i18n';
import { getCFADefaultValue, settingTable } from '../../board/factoryDefaults';
import { BOARD_TYPES, NFCTierLevel } from '../../board/maps/boardTables';
import type { ParameterDescriptor, RecipeSection } from '../../board/maps/recipe';
import { formatAirflowTitleByStage, getRadioOptions, type SettingOption, shownValue } from './settingLabels';

/** A number for each setting id, in the order in which the board keeps them. */
export type SettingValues = Record<string, number>;

export type SliderItem = {
  type: 'SLIDER';
  id: string;
  title: string;
  value: number;
  /** The value lies outside the range that the equipment allows. */
  isWarning: boolean;
  minValue: number;
  maxValue: number;
  /** Lower and upper end of the designated range. */
  ferMin: number;
  ferMax: number;
  /** Marked steps: lowest, highest and factory default. */
  options: SettingOption[];
};

export type ChoiceItem = {
  type: 'RADIO_GROUP';
  id: string;
  title: string;
  value: number;
  /** The value is none of the choices. */
  isWarning: boolean;
  options?: SettingOption[];
};

/** One row of the installer-settings list. */
export type InstallerSettingItem = SliderItem | ChoiceItem;

export type SettingRows = Record<string, InstallerSettingItem>;

export type RangeErrors = {
  /** Some setting lies outside its allowed range. */
  isInstallerSettingsError: boolean;
  /** The second or third continuous fan airflow lies outside the range of the first. */
  isInstallerRangeErrorForCFA: boolean;
};

type Range = Pick<SliderItem, 'minValue' | 'maxValue' | 'ferMin' | 'ferMax'>;

const rangeOf = (mode: ParameterDescriptor | undefined): Range => ({
  minValue: mode?.minAvailable ?? 0,
  maxValue: mode?.maxAvailable ?? 0,
  ferMin: mode?.ferMin ?? 0,
  ferMax: mode?.ferMax ?? 0,
});

const isOutOfRange = (value: number, { minValue, maxValue }: Range) => value < minValue || value > maxValue;

const marks = ({ minValue, maxValue }: Range, factoryDefault: number | undefined): SettingOption[] => [
  { label: t('nfc.installerSetup.min'), value: minValue },
  { label: t('nfc.installerSetup.max'), value: maxValue },
  ...(factoryDefault === undefined ? [] : [{ label: t('nfc.installerSetup.factoryDefault'), value: factoryDefault }]),
];

/** The rows for these values, in their order, and whether any of them lies outside its range. */
export function formatData(
  values: SettingValues,
  recipe: RecipeSection | undefined,
  tier: number,
): { rows: SettingRows; errors: RangeErrors } {
  const rows: SettingRows = {};
  const errors = { isInstallerSettingsError: false, isInstallerRangeErrorForCFA: false };
  const table = settingTable(tier);
  const continuousFan = recipe?.continuousFanMode;

  for (const [id, value] of Object.entries(values)) {
    const { title, type } = table[id] ?? {};
    if (!title) continue;

    if (type === 'RADIO_GROUP') {
      const options = getRadioOptions(id, tier, recipe);
      const isWarning =
        !!options?.length && isSettingOffered(id, recipe, tier) && options.every((option) => option.value !== value);
      if (isWarning) errors.isInstallerSettingsError = true;
      rows[id] = { type, id, title, value, isWarning, options };
      continue;
    }

    const isFurtherFan = id === 'gToggleCFN2' || id === 'gToggleCFN3';
    const mode = isFurtherFan
      ? continuousFan
      : (recipe?.[id as keyof RecipeSection] as ParameterDescriptor | undefined);
    const range = rangeOf(mode);
    const shown = shownValue(id, value, recipe);
    const isWarning = !!mode?.modeType && isOutOfRange(shown, range);
    if (isWarning) errors.isInstallerSettingsError = true;
    if (isWarning && isFurtherFan) errors.isInstallerRangeErrorForCFA = true;

    const isAdjustable = !!mode?.modeType && range.minValue !== range.maxValue;
    if (!isFurtherFan && !isAdjustable) continue;
    const factoryDefault = isFurtherFan
      ? getCFADefaultValue(recipe, tier, id)
      : id === 'continuousFanMode'
        ? 1
        : mode?.default;
    rows[id] = {
      type: 'SLIDER',
      id,
      title: formatAirflowTitleByStage(id, title, recipe),
      value: shown,
      isWarning,
      ...range,
      options: marks(range, factoryDefault),
    };
  }
  return { rows, errors };
}

const twoStageStyles: number[] = [
  BOARD_TYPES.stage2MidBoard.id,
  BOARD_TYPES.stage2SpdInducerDeluxeBoard.id,
  BOARD_TYPES.stage2VarSpdInducerDeluxeBoard.id,
  BOARD_TYPES.modulatingDeluxe.id,
  BOARD_TYPES.stage2ULNDeluxe.id,
];

/** Whether a furnace has what a setting is about. Its board keeps the setting in any case. */
export function isSettingOffered(id: string, recipe: RecipeSection | undefined, tier: number) {
  const style = recipe?.styleOfFurnace ?? 0;
  if (id === 'heatThermostatType') return twoStageStyles.includes(style);
  if (id === 'inducerBoost') return style === BOARD_TYPES.modulatingDeluxe.id;
  if (id === 'ratSatSelection') return recipe?.recipePLCVal !== 0 || tier === NFCTierLevel.deluxe;
  return true;
}
