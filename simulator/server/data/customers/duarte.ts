import { home, indoor, outdoor, usual, wallControl } from './home.ts';

/** Another dealer's customer. */
export const duarte = home(
  'hm-0301',
  '118940',
  ['Ines', 'Duarte'],
  ['1620 Harbor Avenue', 'Toledo', 'OH', '43604'],
  [
    {
      ...usual,
      systemId: 'sys-0301',
      systemName: 'House',
      kind: 'SOLVANE',
      products: [
        wallControl('Solvane Wall Control', 'KZ139-W', '1121W007750', '14.02'),
        indoor('furnace2stg', '73QZK-A040-10L1B', '1121A26654'),
        outdoor('ac2stgkiruna', '92KVV424A003', '1121E19907'),
      ],
    },
  ],
);
