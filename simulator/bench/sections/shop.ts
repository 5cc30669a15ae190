/*
 * Chooses how the parts shop answers, how many products it has and what becomes of the customer's
 * token. The server choice uses the same slow and faults switches as the general server section,
 * so a choice in one replaces that in the other.
 */
import type { Section } from '../section.ts';
import { serverSwitches } from '../serverSwitches.ts';

/**
 * Without faults the list is empty, which is how "Answers" clears earlier ones. Slow is set to 0
 * too, so a delay doesn't linger.
 */
const failing = (label: string, ...faults: object[]) => ({ label, value: { slow: 0, faults } });

export const section: Section = {
  title: 'Parts shop',
  order: 92,
  routes: ['ShopMarlo', 'ShopMarloProducts', 'ProductDetails', 'CartDetails'],
  parts: [
    {
      kind: 'choice',
      name: 'shopServer',
      ...serverSwitches([
        failing('Answers'),
        { label: 'Slow', value: { slow: 3000, faults: [] } },
        failing('Fails', { path: '/shop/', status: 500 }),
        failing('Fails once', { path: '/shop/', status: 500, times: 1 }),
        failing('Refuses the Admin token', { path: '/shop/admin', status: 401 }),
        failing('Fails at the categories', { operation: 'metaobjects' }),
      ]),
    },
    {
      kind: 'segments',
      name: 'shopStock',
      label: 'Products',
      ...serverSwitches([
        { value: { shopStock: 'demo' }, label: '30' },
        { value: { shopStock: 'large' }, label: '200' },
        { value: { shopStock: 'empty' }, label: 'None' },
      ]),
    },
    {
      kind: 'segments',
      name: 'multipass',
      label: "Customer's token",
      ...serverSwitches([
        { value: { multipass: 'issues' }, label: 'Good' },
        { value: { multipass: 'staleToken' }, label: 'Stale' },
        { value: { multipass: 'noToken' }, label: 'Missing' },
      ]),
    },
  ],
};
