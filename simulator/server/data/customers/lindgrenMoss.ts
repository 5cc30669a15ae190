import { home, indoor, outdoor, usual, wallControl } from './home.ts';

/** An entry-level thermostat that could take part in demand response. */
export const lindgrenMoss = home(
  'hm-0203',
  '104233',
  ['Astrid', 'Lindgren-Moss'],
  ['77 Ferry Road', 'Dublin', 'OH', '43017'],
  [
    {
      ...usual,
      systemId: 'sys-0203',
      systemName: 'Cottage',
      kind: 'VELMORA_ELT',
      demandResponse: ['Eligible', 'Inactive'],
      products: [
        wallControl('Velmora Smart Thermostat', 'VT-ELT100', '3223T01045', '1.9.2'),
        indoor('fancoil', 'QVB4036L', '3223A11806', false),
        outdoor('hp1stg', '94KJ36A003', '3223E20411', false),
      ],
    },
  ],
);
