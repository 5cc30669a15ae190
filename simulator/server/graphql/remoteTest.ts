/** Starts a system's equipment from afar. The commands that stop it stand in `liveConnection.ts`. */
import { RUN_TEST_DEFAULTS } from '@/server/connectedSystems/protocol.ts';
import { testableDevices } from '../data/equipment/remoteTest.ts';
import { equipmentSubject, tested } from '../equipmentSubject.ts';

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
        if (test && test.username !== username && test.until > Date.now()) return tested(test.until);
        equipment.test = { username, until: Date.now() + 600_000, stages: data };
      },
    },
  },
});
