import { furnaces } from '../../../devices/furnaces.ts';
import {
  controlFaults,
  fault,
  furnaceFaults,
  home,
  indoor,
  outdoor,
  outdoorFaults,
  usual,
  wallControl,
} from './home.ts';

/** Shares everything. Downstairs a co-branded thermostat with many faults, upstairs three zones over MQTT. */
export const holloway = home(
  'hm-0201',
  '104233',
  ['June', 'Holloway'],
  ['18 Orchard Lane', 'Columbus', 'OH', '43215'],
  [
    {
      ...usual,
      systemId: 'sys-0201a',
      systemName: 'Main Floor',
      kind: 'ECOBEE',
      hasBrokenSensor: true,
      faults: [
        ...furnaceFaults,
        ...outdoorFaults,
        ...controlFaults,
        fault('Indoor Unit', '12', 'Informational', 'Blower ran on after power came back'),
      ],
      products: [
        wallControl('Smart Thermostat', 'LV-LUMEN5KJQ-01', '521738820461', '4.8.7.244'),
        indoor('furnace2stg', furnaces.twoStage.model, furnaces.twoStage.serial),
        outdoor('ac2stgkiruna', '92KVV436A003', '4521V10093'),
      ],
    },
    {
      ...usual,
      systemId: 'sys-0201b',
      systemName: 'Upstairs',
      kind: 'SOLVANE',
      zones: ['Bedrooms', '', 'Attic'],
      faults: controlFaults,
      demandResponse: ['Enrolled', 'Scheduled'],
      products: [
        wallControl('Solvane Wall Control', 'KZ139-W', '2419W004417', '14.02'),
        indoor('fancoilelectric', 'QVB4024L', '2419A33172'),
        outdoor('vireflowhp', '94KJ24A003', '2419E08834'),
      ],
    },
  ],
);
