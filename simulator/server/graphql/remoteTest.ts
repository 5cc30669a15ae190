/** Starts a system's equipment from afar. The commands that stop it stand in `liveConnection.ts`. */
import { RUN_TEST_DEFAULTS } from '@/server/connectedSystems/protocol.ts';
import { testableDevices } from '../data/equipment/remoteTest.ts';
import { equipmentSubject, refusal, tested } from '../equipmentSubject.ts';

/**
 * The input gets one field for each key of `RUN_TEST_DEFAULTS`. The array turns into text joined
 * by commas, which GraphQL reads as mere separators.
 */
export const { schema, resolvers } = equipmentSubject({
  types: `
    scalar Stage
    input DiagnosticsTestInputProps { ${Object.keys(RUN_TEST_DEFAULTS).map((name) => `${name}: Stage`)} }
  `,
  questions: { queryDiagnosticTestEquipmentBySerialNo: { answer: testableDevices } },
  changes: {
    runDiagnosticsTestBySerialNo: {
      with: 'data: DiagnosticsTestInputProps!',
      change: (equipment, { data }, username) => {
        const { test } = equipment;
        // Another user's running test blocks this one, with a time ten minutes ahead. The same
        // user may start again, which replaces the test.
        if (test && test.username !== username) return tested(Date.now() + 600_000);
        // The first device with a truthy stage wins; the number 0 counts as not asked.
        const asked = testableDevices(equipment).find(({ stageParam }) => data[stageParam]);
        if (!asked) return refusal('Unknown stage');
        equipment.test = { username, since: Date.now(), device: asked.device, stage: Number(data[asked.stageParam]) };
      },
    },
  },
});
