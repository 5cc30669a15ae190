/** The equipment in words, under the drawing. */
import { type AccessoryOutput, accessory_output, fanType } from '@/core/constants/enums';
import type { SystemSetupData } from '@/core/data/thermostatSetup';
import { t } from '@/core/texts/i18n';
import { getCapitalizedString } from '@/ui/helpers/getCapitalizedString';
import { accessoryToDisplay } from '../../model/displayTexts';
import { entryOf } from '../../model/entryOf';
import { subSystems } from '../../model/subSystems';
import { thermostatConstants } from '../../model/thermostatConstants';

const texts = 'thermostat.thermostatConfig';

/**
 * Lets callers write `condition && text` for each row: whatever is false, undefined or empty drops
 * out, and the rest keeps its order.
 */
const present = (...rows: (string | false | undefined)[]) => rows.filter((row): row is string => Boolean(row));

/**
 * Words the user's own answers, which, unlike the stored type, tell a furnace from a fan coil.
 * Should both `ac` and `heatPump` be set, the air conditioner names the row.
 */
export function chosenEquipmentRows(chosen: Partial<SystemSetupData>, accessory: AccessoryOutput) {
  const { ac, heatPump, furnace, selectedCoolStage, selectedHeatStage, selectedElectricStage } = chosen;
  return present(
    (ac || heatPump) && `${selectedCoolStage} ${t(`${texts}.${ac ? 'ac' : 'heatPump'}`)}`,
    selectedHeatStage && `${selectedHeatStage} ${t(`${texts}.${furnace ? 'furnace' : 'fanCoil'}`)}`,
    chosen.selectedFanStage === fanType.ELECTRIC && t(`${texts}.fan`),
    selectedElectricStage !== thermostatConstants.ELECTRIC_STAGES.noElectricHeat && selectedElectricStage,
    accessory !== accessory_output.NONE && accessoryToDisplay(accessory),
  );
}

/**
 * Endings of text keys by `system`: a heat pump with `cool` 2 gives `twoStageHP`, a standard
 * system with `cool` 1 gives `singleStageAc`.
 */
const outdoorUnits = { standard: 'Ac', heat_pump: 'HP', dual_fuel: 'DF' } as const;

/** A thermostat doesn't know whether a furnace or a fan coil makes its heat. */
export function storedEquipmentRows(subSystemType: string | undefined, accessory: string | undefined) {
  // An unknown type counts as having neither cooling nor heat, which leaves at most the
  // accessory's row.
  const { system = 'standard', cool = 0, heat = 0 } = entryOf(subSystems, subSystemType) ?? {};
  return present(
    cool > 0 && t(`${texts}.${cool === 1 ? 'single' : 'two'}Stage${outdoorUnits[system]}`),
    heat > 0 && t('thermostat.thermostatSummary.systemConfig.heatSource'),
    accessory !== accessory_output.NONE && getCapitalizedString(accessory ?? ''),
  );
}
