/*
 * Draws two lines for an entry-level thermostat: the system it drives, with a badge for the
 * running stage, and the fan with its mode. The reported words are looked up in two maps that give
 * the last part of a text key. What the maps don't know falls back to 'none' for the system and
 * 'idle' for the stage.
 */
import { constants } from '@/core/constants';
import { t } from '@/core/texts/i18n';
import { Badge } from '@/ui/layout/Badge';
import { theme } from '@/ui/theme/theme';
import { Line } from '../../cardParts';

const { lightRed, primaryLightGreen } = theme.colors;
const STAGE = constants.ENTRY_TIER_STAGE_STATUS;

const systemTypes = new Map([
  ['standard', 'ac'],
  ['heatpump', 'heatPump'],
  ['dual_fuel', 'dualFuel'],
] as const);

/**
 * The reported stage is put in upper case before the lookup, so the keys here have to be in upper
 * case to be found.
 */
const stages = new Map([
  [STAGE.COOL_STAGE_1, 'coolingStage1'],
  [STAGE.COOL_STAGE_2, 'coolingStage2'],
  [STAGE.HEAT_STAGE_1, 'heatingStage1'],
  [STAGE.HEAT_STAGE_2, 'heatingStage2'],
  [STAGE.AUX_STAGE_1, 'auxHeatStage1'],
  [STAGE.AUX_STAGE_2, 'auxHeatStage2'],
] as const);

type Props = { systemType: string; fanMode: string; stageStatus: string };

/** What an entry-level thermostat drives, and in which stage that runs. */
export function EntryTierLines({ systemType, fanMode, stageStatus }: Props) {
  // An unknown stage gives `undefined`, which reads as idle on a light red badge; a known one gets
  // a green badge. The cast only lets a plain string through to a map with literal keys.
  const stage = stages.get(stageStatus.toUpperCase() as never);
  return (
    <>
      <Line label={t(`thermostat.thermostatConfig.${systemTypes.get(systemType as never) ?? 'none'}`)}>
        <Badge
          text={t(`productStatus.wallStatus.${stage ?? 'idle'}`).toUpperCase()}
          backgroundColor={stage ? primaryLightGreen : lightRed}
        />
      </Line>
      <Line label={t('orbis.testEquipment.equipment.fan')}>
        <Badge text={fanMode.toUpperCase() || t('orbis.emptyState.noData')} />
      </Line>
    </>
  );
}
