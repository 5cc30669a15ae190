/*
 * Makes the simulated mail service fail for one template at a time, either the request to delete
 * an account or its confirmation, or for neither.
 */
import type { Section } from '../section.ts';
import { serverSwitches } from '../serverSwitches.ts';

export const section: Section = {
  title: 'Mail service',
  order: 95,
  routes: ['Delete Account'],
  parts: [
    {
      kind: 'segments',
      name: 'failingTemplate',
      ...serverSwitches([
        { value: { failingTemplate: '' }, label: 'Sends' },
        { value: { failingTemplate: 'HVAC_Delete_Account_CS' }, label: 'Refuses requests' },
        { value: { failingTemplate: 'HVAC_Delete_Account_User' }, label: 'Confirmations' },
      ]),
    },
  ],
};
