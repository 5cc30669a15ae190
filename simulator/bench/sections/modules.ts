/*
 * Decides which Bluetooth modules the phone can find and how well they behave. Toggles put single
 * devices in reach, so several can be there at once; the segments set the signal, the sync of
 * credentials and the outcome of an activation. The parts hold no state here and carry just a
 * name, apart from the last button, which runs resetModules on the phone.
 */
import type { Section } from '../section.ts';

/**
 * moduleSignal and signalLostAfter are separate settings: one gives the strength, the other ends
 * the link after a number of commands, 5 or 100, with null for a link that stays. The refused
 * command is free text, and its placeholder shows the expected form, as in "read pcm 3/22".
 */
export const section: Section = {
  title: 'Bluetooth modules in reach',
  order: 22,
  routes: [
    'Bluetooth Activate Equipment',
    'Bluetooth Pair To Equipment',
    'Bluetooth Connect Menu',
    'Bluetooth Troubleshoot',
    'Faults Screen',
    'Bluetooth System Info',
    'Bluetooth Firmware',
    'Bluetooth Firmware Install',
  ],
  parts: [
    { kind: 'toggle', name: 'heatPumpInReach', label: 'Heat pump' },
    { kind: 'toggle', name: 'airConditionerInReach', label: 'Air conditioner' },
    { kind: 'toggle', name: 'deluxeFurnaceInReach', label: 'Deluxe furnace' },
    { kind: 'toggle', name: 'secondFurnaceInReach', label: 'Second furnace' },
    { kind: 'toggle', name: 'newWithoutSerialInReach', label: 'New, no serial number' },
    { kind: 'toggle', name: 'newWithSerialInReach', label: 'New heat pump' },
    { kind: 'toggle', name: 'newFurnaceInReach', label: 'New furnace' },
    {
      kind: 'segments',
      name: 'moduleSignal',
      options: [
        { value: 'good', label: 'Good signal' },
        { value: 'weak', label: 'Weak' },
        { value: 'lost', label: 'Lost' },
      ],
    },
    {
      kind: 'segments',
      name: 'signalLostAfter',
      options: [
        { value: null, label: 'Stays' },
        { value: 5, label: 'Lost in 5 commands' },
        { value: 100, label: 'In 100' },
      ],
    },
    { kind: 'toggle', name: 'wallControlUnplugged', label: 'Wall control unplugged' },
    { kind: 'text', name: 'refusedCommand', label: 'A device refuses to', placeholder: 'read pcm 3/22' },
    { kind: 'toggle', name: 'fastClock', label: 'Fast clock' },
    {
      kind: 'segments',
      name: 'credentialSync',
      options: [
        { value: 'fine', label: 'Sync works' },
        { value: 'refused', label: 'Refused' },
        { value: 'broken', label: 'Needs a key' },
      ],
    },
    {
      kind: 'segments',
      name: 'moduleActivation',
      options: [
        { value: 'fine', label: 'Activates' },
        { value: 'doneBefore', label: 'Known' },
        { value: 'fails', label: 'Fails' },
        { value: 'neverSeenAgain', label: 'Vanishes' },
      ],
    },
    { kind: 'button', label: 'As delivered', press: (phone) => phone.run('resetModules') },
  ],
};
