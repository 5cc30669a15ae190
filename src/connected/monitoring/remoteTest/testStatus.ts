/*
 * Turns the state of a remote test and its readouts into one icon, colour and text. The checks run
 * one after another and the first that applies wins, so their order is part of the result.
 */
import { t } from '@/core/texts/i18n';
import { theme } from '@/ui/theme/theme';
import type { DiagnosticsParam } from './readouts';
import type { TestState } from './testStates';

const { colors } = theme;
const pending = { icon: 'dots-horizontal-circle', color: colors.grey[350] } as const;
const good = { icon: 'check-circle', color: colors.seaGreen } as const;
const bad = { icon: 'alert', color: colors.red } as const;

/** The status line. It calls nothing normal that hasn't been measured. */
export function testStatus(
  { isEndedByDevice, hasRun, minutesInUse = 0 }: TestState,
  isRunning: boolean,
  readouts: DiagnosticsParam[],
) {
  if (isEndedByDevice) return { ...bad, text: t('orbis.testEquipment.testCanceledByDevice') };
  if (readouts.some(({ isOutside }) => isOutside)) {
    return { ...bad, text: t('orbis.testEquipment.testResultsOutsideRange') };
  }
  // One measured value is enough, because a readout outside its range has already returned above.
  // Readouts still without a value don't hold this back.
  if (readouts.some(({ value }) => value !== undefined)) {
    return { ...good, text: t('orbis.testEquipment.testResultsWithinRange') };
  }
  if (!isRunning && minutesInUse > 0) {
    return { ...bad, text: t('orbis.testEquipment.equipmentInUse', { testMinutesRemaining: minutesInUse }) };
  }
  if (!isRunning && hasRun) return { ...good, text: t('orbis.testEquipment.testConcluded') };
  return { ...pending, text: t('orbis.testEquipment.testResultsPending') };
}
