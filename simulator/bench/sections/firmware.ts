/*
 * Chooses how a firmware update goes wrong, on either side of it. The state of the files is a
 * switch in the simulated servers, read and written through serverSwitches, while the trouble of
 * the module is a named choice without read or write of its own. The two can therefore be
 * combined, such as slow files with a busy flash.
 */
import type { Section } from '../section.ts';
import { serverSwitches } from '../serverSwitches.ts';

/**
 * The values of updateTrouble mix words with the numbers 1 to 5, which stand for transfer errors,
 * so they must stay numbers and not become strings.
 */
export const section: Section = {
  title: 'Firmware updates',
  order: 23,
  routes: ['Faults Screen', 'Bluetooth Firmware', 'Bluetooth Firmware Install'],
  parts: [
    {
      kind: 'segments',
      name: 'firmwareFiles',
      ...serverSwitches([
        { value: { firmwareFiles: 'fine' }, label: 'Files fine' },
        { value: { firmwareFiles: 'missing' }, label: 'Missing' },
        { value: { firmwareFiles: 'wrongChecksum' }, label: 'Damaged' },
        { value: { firmwareFiles: 'cutOff' }, label: 'Cut off' },
        { value: { firmwareFiles: 'slow' }, label: 'Slow' },
      ]),
    },
    {
      kind: 'choice',
      name: 'updateTrouble',
      options: [
        { value: 'none', label: 'The module does well' },
        { value: 'busyFlash', label: 'Its flash is busy at times' },
        { value: 'repeatedChunk', label: 'It asks for chunks twice' },
        { value: 1, label: 'Transfer error 1', note: 'checksum' },
        { value: 2, label: 'Transfer error 2', note: 'file size' },
        { value: 3, label: 'Transfer error 3', note: 'sequence' },
        { value: 4, label: 'Transfer error 4', note: 'file name' },
        { value: 5, label: 'Transfer error 5', note: 'reprogramming' },
        { value: 'boardFails', label: 'A board fails to install' },
        { value: 'neverBack', label: 'It never comes back', note: 'from its restart' },
      ],
    },
  ],
};
