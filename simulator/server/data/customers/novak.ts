import { home, indoor, outdoor, usual, wallControl } from './home.ts';

/** Shares nothing. */
export const novak = home(
  'hm-0205',
  '104233',
  ['Vera', 'Novak'],
  ['9 Chapel Street', 'Worthington', 'OH', '43085'],
  [
    {
      ...usual,
      systemId: 'sys-0205',
      systemName: 'House',
      kind: 'SOLVANE',
      allows: { viewStatus: false, viewConfig: false, editConfig: false },
      products: [
        wallControl('Solvane Wall Control', 'KZ139-B', '3820W010228', '13.11'),
        indoor('furnacemidulatin', '78WJK-B060-16N1B', '3820A15553'),
        outdoor('varcapac', '92KVV448A003', '3820E27046'),
      ],
    },
  ],
);
