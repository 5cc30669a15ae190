import { home, indoor, outdoor, usual, wallControl } from './home.ts';

/** A co-branded thermostat that can't talk to its units, so their numbers are unknown. The garage has no wall control. */
export const rivera = home(
  'hm-0202',
  '104233',
  ['Mateo', 'Rivera'],
  ['4 Maple Court', 'Westerville', 'OH', '43081'],
  [
    {
      ...usual,
      systemId: 'sys-0202',
      systemName: 'House',
      kind: 'ECOBEE_NI',
      products: [
        wallControl('Smart Thermostat', 'aresSmart', '511893300275', '4.8.7.244', 'E511893300275'),
        indoor('furnace', '', '', false),
        outdoor('ac1stgnoncomm', '', '', false),
      ],
    },
    {
      ...usual,
      systemId: 'sys-0202b',
      systemName: 'Garage',
      kind: 'SOLVANE',
      products: [indoor('fancoilelectric', 'QVB4024L', '2118A50417')],
    },
  ],
);
