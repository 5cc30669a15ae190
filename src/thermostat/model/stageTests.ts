/*
 * Turns a sub-system type into the stage tests that its equipment can run. The type is looked up
 * in the equipment table, the stage counts there become stage names, and the fixed mapping is
 * narrowed to those names.
 */
import { constants } from '@/core/constants';
import type { TestingOption } from '@/core/data/thermostatSetup';
import { t } from '@/core/texts/i18n';
import { entryOf } from './entryOf';
import { stagesOf, subSystems } from './subSystems';
import { thermostatConstants } from './thermostatConstants';

const { HEAT, COOL, ELECTRICHEAT } = constants.THERMOSTAT_TESTING;

/** In the order in which they are run. */
const testingMapping = [
  { key: HEAT, label: t('thermostat.thermostatTesting.setup.heatTest'), stages: ['H1', 'H2'] },
  { key: ELECTRICHEAT, label: t('thermostat.thermostatTesting.setup.electricHeatTest'), stages: ['A1', 'A2'] },
  { key: COOL, label: t('thermostat.thermostatTesting.setup.coolTest'), stages: ['C1', 'C2'] },
] as const;

/** The tests that a sub-system type allows. None for an unknown one. */
export function buildTestingOptions(subSystemType: string | undefined): TestingOption[] {
  const equipment = entryOf(subSystems, subSystemType);
  const present = equipment ? stagesOf(equipment) : [];
  // The value is the place in the full mapping, taken before the empty tests are dropped. '1 Heat
  // 1 Cool' has C1 and H1, so it gives heat with 0 and cool with 2.
  return testingMapping
    .map(({ key, label, stages }, value) => ({
      label,
      value,
      key,
      testModes: stages
        .filter((stage) => present.includes(stage))
        .map((stage) => ({ ...thermostatConstants.TEST_MODE[stage] })),
    }))
    .filter(({ testModes }) => testModes.length > 0);
}
