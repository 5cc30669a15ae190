import { furnaceFaults, home, indoor, outdoor, usual, wallControl } from './home.ts';

/** A co-branded thermostat that is offline, with an indoor unit of another make. */
export const okafor = home(
  'hm-0204',
  '104233',
  ['Chidi', 'Okafor'],
  ['2201 Summit Street', 'Columbus', 'OH', '43201'],
  [
    {
      ...usual,
      systemId: 'sys-0204',
      systemName: 'Main Floor',
      kind: 'ECOBEE',
      isDisconnected: true,
      settings: { heatToSetPoint: '120' },
      faults: furnaceFaults.slice(1),
      products: [
        wallControl('Smart Thermostat', 'nikeSmart', '521738826030', '4.7.30.17'),
        indoor('furnace2stg', '', '', false),
        outdoor('ac1stgkiruna', '83V224A003', '1722E31790'),
      ],
    },
  ],
);
