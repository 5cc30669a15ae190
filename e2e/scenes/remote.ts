/*
 * Prepares the remote test and the runtime reports, all but the test through Holloway.
 */
import type { Scenes } from '../../tools/scenes.ts';
import { openDashboard } from '../steps/customers.ts';
import { openRemoteTest, openReportSettings, runReport, startStage } from '../steps/remote.ts';

export const scenes: Scenes = {
  'Test Equipment': {
    // The stage can be started only after its equipment is chosen, so "AC" is tapped first and
    // stage 2 is left running.
    async prepare(phone, server) {
      await openRemoteTest(phone, server);
      await phone.tap('AC');
      await startStage(phone, 2);
    },
  },
  'Runtime Report Landing': {
    prepare: (phone) => openDashboard(phone, 'Holloway'),
    params: { equipmentName: 'Smart Thermostat' },
  },
  'Runtime Report Settings': { prepare: (phone) => openReportSettings(phone, 'Holloway') },
  'Runtime Report Screen': {
    async prepare(phone) {
      await openReportSettings(phone, 'Holloway');
      await runReport(phone);
    },
  },
};
