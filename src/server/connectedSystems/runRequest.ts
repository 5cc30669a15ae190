import { constants } from '@/core/constants';
import { graphqlClient } from './client';
import type { TestEquipmentRecord } from './customerQueries';
import { orbisMutations } from './mutations';
import { RUN_TEST_DEFAULTS } from './protocol';

const { DISCONNECTED, UNACKNOWLEDGED, TEST_IN_PROGRESS } = constants.ERRORS;

/** After "unanswered" the equipment may be running. "declined" is a refusal for a reason that the app doesn't know. */
type Outcome = 'started' | 'unanswered' | 'failed' | 'declined' | { minutesInUse: number };

/** Asks for one stage of one device, with everything else off. Never rejects. */
export async function requestRun(id: string, { stageParam }: TestEquipmentRecord, stage: number): Promise<Outcome> {
  const defaults: Record<string, number | boolean> = RUN_TEST_DEFAULTS;
  const data = { ...defaults, [stageParam]: typeof defaults[stageParam] === 'boolean' ? true : stage };
  const result = await graphqlClient
    .mutate({ mutation: orbisMutations.runDiagnosticsTestBySerialNo, variables: { id, data } })
    .catch(() => undefined);
  if (!result) return 'unanswered';

  const answer = result.data?.runDiagnosticsTestBySerialNo;
  if (answer?.code === 200) return 'started';
  const reason = answer?.code === 503 ? answer.data?.[0] : undefined;
  if (!reason?.name || reason.name === DISCONNECTED) return 'failed';
  // The thermostat may have acted, and its word got lost.
  if (reason.name === UNACKNOWLEDGED) return 'unanswered';
  if (reason.name !== TEST_IN_PROGRESS) return 'declined';
  const minutesInUse = Math.ceil((Date.parse(reason.value ?? '') - Date.now()) / 60_000);
  return Number.isNaN(minutesInUse) ? 'failed' : { minutesInUse };
}
