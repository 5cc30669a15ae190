import { home, indoor, outdoor, usual, wallControl } from './home.ts';

/** A co-branded thermostat that finds its outdoor unit when it relearns. */
export const baptiste = home(
  'hm-0206',
  '104233',
  ['Paul', 'Baptiste'],
  ['310 Canal Row', 'Grove City', 'OH', '43123'],
  [
    {
      ...usual,
      systemId: 'sys-0206',
      systemName: 'Bakery',
      kind: 'ECOBEE',
      settings: { compressorOutdoorMinTemp: '45', auxOutdoorMaxTemp: '40' }, // no pair that the app would offer
      products: [
        wallControl('Smart Thermostat', 'LV-LUMEN6WZX-01', '541120077318', '4.8.7.244'),
        indoor('furnace2stg', '74JQW6B080-14N3B', '0623A18837'),
      ],
      unlearned: [outdoor('hp2stgkiruna', '94KJ48A003', '2226E00512')],
    },
  ],
  'Baptiste Bakery',
);
