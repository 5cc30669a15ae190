/*
 * Leads to the customer screens by searching, opening Holloway or going on to a dashboard.
 */
import type { Scenes } from '../../tools/scenes.ts';
import { openCustomer, openDashboard, searchCustomers } from '../steps/customers.ts';

export const scenes: Scenes = {
  CustomerSearch: { prepare: (phone) => searchCustomers(phone, 'columbus') },
  CustomerDetails: { prepare: (phone) => openCustomer(phone, 'Holloway') },
  ControlDetails: { prepare: (phone) => openDashboard(phone, 'Holloway') },
  FaultsCategory: {
    prepare: (phone) => openCustomer(phone, 'Holloway'),
    params: { type: 'Indoor Unit', equipmentName: 'Two-Stage Furnace', modelNo: '', serialNo: '', activeCount: 1 },
  },
  FaultsList: {
    // The list is reached from the upstairs wall control's dashboard, so that one must be open
    // before the tap.
    async prepare(phone) {
      await openDashboard(phone, 'Holloway', 'Wall Control', 'Upstairs');
      await phone.tap('View All');
    },
  },
};
