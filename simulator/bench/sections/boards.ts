/*
 * Chooses which furnace or spare board the simulated phone is held to, and what goes wrong while
 * it is there. The choices and toggles carry a name and their values, with no read or write of
 * their own. The buttons instead send the phone a one-off command through run, and the three that
 * damage something also pass the part of the board's data to hit.
 */
import type { Section } from '../section.ts';

/**
 * Several boards share a label such as "Two-stage furnace": the value tells them apart for the
 * code and the note for the reader, so a new board needs both to be distinct. Null is a real
 * choice here, meaning no board or a phone held still.
 */
export const section: Section = {
  title: 'Phone is held to',
  order: 20,
  routes: [
    'Connect to Equipment',
    'NFC Connect Menu',
    'Diagnostics',
    'Installer Settings',
    'Continuous Fan AirFlow Settings',
    'SummaryOfChanges',
    'NFC Success Screen',
  ],
  parts: [
    {
      kind: 'choice',
      name: 'board',
      options: [
        { value: null, label: 'Nothing' },
        { value: 'twoStage', label: 'Two-stage furnace', note: 'recent faults, older recipe' },
        { value: 'sameRecipe', label: 'Two-stage furnace', note: 'the same recipe, up to date' },
        { value: 'quietTwoStage', label: 'Two-stage furnace', note: 'no faults, no temperatures' },
        { value: 'manyFaults', label: 'Two-stage furnace', note: 'many faults' },
        { value: 'wrongSettings', label: 'Two-stage furnace', note: 'settings out of range' },
        { value: 'lowNox', label: 'Low-NOx furnace', note: 'entry board' },
        { value: 'modulating', label: 'Modulating furnace', note: 'deluxe, faults with times' },
        { value: 'twoStageDeluxe', label: 'Two-stage furnace', note: 'deluxe board' },
        { value: 'lowNoxDeluxe', label: 'Low-NOx furnace', note: 'deluxe board' },
        { value: 'spareEntry', label: 'New spare board', note: 'entry' },
        { value: 'spareMid', label: 'New spare board', note: 'mid' },
        { value: 'spareDeluxe', label: 'New spare board', note: 'deluxe' },
        { value: 'norvo', label: 'Norvo board' },
      ],
    },
    { kind: 'toggle', name: 'boardPower', label: 'Has power' },
    { kind: 'toggle', name: 'foreignPassword', label: 'Other password' },
    { kind: 'button', label: 'Run for an hour', press: (phone) => phone.run('runFurnace') },
    { kind: 'button', label: 'Damage settings', press: (phone) => phone.run('damageSection', 'installerSettings') },
    { kind: 'button', label: 'Damage recipe', press: (phone) => phone.run('damageSection', 'recipe') },
    { kind: 'button', label: 'Damage faults', press: (phone) => phone.run('damageSection', 'diagnostics') },
    { kind: 'button', label: 'Time out', press: (phone) => phone.run('timeOutNfc') },
    {
      kind: 'segments',
      name: 'pullAwayAfter',
      options: [
        { value: null, label: 'Held still' },
        { value: 7, label: 'Slips off early' },
        { value: 30, label: 'Late' },
      ],
    },
  ],
};
