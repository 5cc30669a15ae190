/*
 * Shows what the thermostats near the phone put out and chooses how their link misbehaves. Two
 * rows of lamps display the powered terminals and the light, buttons press a fan button or drop
 * the link, and the choices below set a fault, a value left out of the replies, a number of
 * answers before the link drops, and the MTU granted. These are separate settings, so a fault can
 * be combined with a small MTU.
 */
import type { ThermostatFault } from '../../devices/thermostat.ts';
import type { Option, Section } from '../section.ts';

/**
 * Both rows of lamps read the same thermostatOutputs and differ only in the lamps they list, so a
 * lamp's name must match an output. The satisfies clause on the faults lets the type checker
 * reject a value that is no ThermostatFault, but it doesn't notice a fault that has no option.
 */
export const section: Section = {
  title: 'Thermostats in range',
  order: 24,
  routes: [
    'Connection Instructions',
    'Thermostat Selection',
    'Device Confirmation',
    'Thermostat System Setup',
    'ConnectedAccessories',
    'WiringConfiguration',
    'Advanced Settings',
    'Customize Settings',
    'Thermostat Testing',
    'Testing',
    'Dealer Selection',
    'Thermostat Summary',
  ],
  parts: [
    {
      kind: 'lamps',
      name: 'thermostatOutputs',
      label: 'Power on',
      lamps: ['W1/A1', 'W2/O', 'G', 'Y1', 'Y2/A2'].map((name) => ({ name })),
    },
    {
      kind: 'lamps',
      name: 'thermostatOutputs',
      label: 'Light',
      lamps: [
        { name: 'orange', color: '#E8731F' },
        { name: 'blue', color: '#2585B5' },
      ],
    },
    ...['89AB', '4F02', 'C7D3'].map((name): Section['parts'][number] => ({
      kind: 'button',
      label: `Fan button of ${name}`,
      // The name is the one that labels the button, such as 89AB, and tells the phone which
      // thermostat is meant.
      press: (phone) => phone.run('pressFanButton', name),
    })),
    { kind: 'button', label: 'Drop the link', press: (phone) => phone.run('dropThermostatLink') },
    {
      kind: 'choice',
      name: 'thermostatFault',
      options: [
        { value: null, label: 'Work well' },
        { value: 'outOfReach', label: 'Out of reach' },
        { value: 'silent', label: 'Silent' },
        { value: 'late', label: 'Answer late' },
        { value: 'halfReply', label: 'Half a reply' },
        { value: 'garbledReply', label: 'Garbled reply' },
        { value: 'refusesWrite', label: 'Refuse a write' },
        { value: 'refusesStop', label: 'Refuse to end a test' },
        { value: 'refusesStopOnce', label: 'Refuse to end a test, once' },
        { value: 'dropsInWrite', label: 'Drop in a write' },
        { value: 'refusesDisconnect', label: 'Refuse to disconnect' },
        { value: 'neverDrops', label: 'Never let go' },
        { value: 'lacksService', label: 'Lack the service' },
      ] satisfies (Option & { value: ThermostatFault | null })[],
    },
    {
      kind: 'segments',
      name: 'thermostatOmits',
      label: 'Leaves out',
      options: [
        { value: null, label: 'Nothing' },
        { value: 'zones/0/max_htsp', label: 'Max heat' },
        { value: 'system/temp_unit_format', label: 'Unit' },
      ],
    },
    {
      kind: 'segments',
      name: 'thermostatDropsAfter',
      label: 'Drops after',
      options: [
        { value: null, label: 'Never' },
        { value: 1, label: '1 answer' },
        { value: 2, label: '2' },
        { value: 3, label: '3' },
        { value: 4, label: '4' },
      ],
    },
    {
      kind: 'segments',
      name: 'grantedMtu',
      label: 'MTU',
      options: [
        { value: 23, label: '23' },
        { value: 185, label: '185' },
        { value: 200, label: '200' },
        { value: 517, label: '517' },
      ],
    },
  ],
};
