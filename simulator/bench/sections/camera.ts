/*
 * Decides what a scan finds: the first choice gives the text in view of the camera, the second
 * whether the camera can be used at all. The texts cover serial numbers, a model number,
 * thermostat codes and things that are neither.
 */
import type { Section } from '../section.ts';

/**
 * A thermostat is labelled by the last four characters of its code, so 0123456789AB is "Thermostat
 * 89AB". The long label ends in the first serial number without its leading S.
 */
export const section: Section = {
  title: 'What the camera sees',
  order: 50,
  routes: ['Home', 'CustomerSearch', 'NFC Connect Menu', 'Bluetooth Thermostat QR Screen'],
  parts: [
    {
      kind: 'choice',
      name: 'codeInView',
      options: [
        { value: 'S4023A71862', label: 'Serial number', note: 'S4023A71862' },
        { value: 'S2419E08834', label: 'Serial of a heat pump', note: 'S2419E08834' },
        { value: 'S0000X00000', label: 'Unknown serial', note: 'S0000X00000' },
        { value: '1P73QZK-A040-10L1A', label: 'Model number', note: '1P73QZK-A040-10L1A' },
        { value: '614207-1010/73QZK/4023A71862', label: 'Long label', note: '… /4023A71862' },
        { value: 'SD203456789', label: 'Serial of the Zul family', note: 'SD203456789' },
        { value: '0123456789AB', label: 'Thermostat 89AB', note: 'new' },
        { value: 'A1B2C3D44F02', label: 'Thermostat 4F02', note: 'heat pump, set up' },
        { value: 'A1B2C3D4C7D3', label: 'Thermostat C7D3', note: 'furnace and AC, set up' },
        { value: 'https://www.example.com/start', label: 'Web address', note: 'www.example.com/start' },
        { value: 'FILTER 16X25', label: 'Something else', note: 'FILTER 16X25' },
        { value: '', label: 'No code' },
      ],
    },
    {
      kind: 'segments',
      name: 'camera',
      options: [
        { value: 'allowed', label: 'Allowed' },
        { value: 'refused', label: 'Refused' },
        { value: 'missing', label: 'Missing' },
      ],
    },
  ],
};
