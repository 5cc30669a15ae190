/*
 * Shows and changes the house of the customer open in the app. The server owns the state: each
 * control posts a change to /sim/house, and the answer replaces the local copy before the parts
 * are drawn again. A poll every second does the same without a change.
 */
import type { House, HouseChange } from '../../server/routes/house.ts';
import { refreshParts } from '../parts.ts';
import type { Part, Section } from '../section.ts';

/**
 * The last answer of the server, empty until the first one arrives; reads give undefined until
 * then.
 */
let house: Partial<House> = {};

async function ask(change?: HouseChange) {
  // Without a change the options are undefined, which makes this a plain GET.
  const answer = await fetch('/sim/house', change && { method: 'POST', body: JSON.stringify(change) });
  house = await answer.json();
  refreshParts();
}

// The app may open another house at any time. A server that has ended tells nothing.
setInterval(() => ask().catch(() => {}), 1000);

/**
 * Ties a part to one field of the house, both its name and its read and write.
 */
const access = (name: keyof House) => ({
  name,
  read: () => house[name],
  write: (_: unknown, value: unknown) => ask({ [name]: value }),
});

const toggle = (name: keyof House, label: string): Part => ({ kind: 'toggle', label, ...access(name) });

const temperature = (name: keyof House, label: string): Part => ({
  kind: 'text',
  label,
  placeholder: 'follows the clock',
  ...access(name),
  // Stands after the spread so that it replaces the write from access. "71.5" is sent as 71.5.
  write: (_, text) => ask({ [name]: Number.parseFloat(String(text)) }), // what is no number travels as null
});

/**
 * Each value is a pair joined by a comma, because an option is matched by a single value.
 */
const demandResponses = {
  'Not eligible': 'Not Eligible,None',
  Eligible: 'Eligible,Inactive',
  'No event': 'Enrolled,Inactive',
  'Event scheduled': 'Enrolled,Scheduled',
  'Event running': 'Enrolled,Responding',
  'Unknown word': 'Enrolled,Paused',
};

export const section: Section = {
  title: "The open customer's house",
  order: 84,
  routes: [
    'CustomerDetails',
    'ControlDetails',
    'FaultsCategory',
    'FaultsList',
    'ConfigurationDetails',
    'EntryTierConfigurationDetails',
  ],
  parts: [
    { kind: 'list', label: 'Saved settings', ...access('saves') },
    toggle('isOnline', 'Online'),
    toggle('viewStatus', 'View status'),
    toggle('viewConfig', 'View config'),
    toggle('editConfig', 'Edit config'),
    temperature('indoorTemp', 'Indoors'),
    temperature('outdoorTemp', 'Outdoors'),
    { kind: 'button', label: 'Add a fault', press: () => ask({ faults: 'add' }) },
    { kind: 'button', label: 'Clear all faults', press: () => ask({ faults: 'clear' }) },
    { kind: 'button', label: 'Homeowner turns the heat up', press: () => ask({ homeowner: 'turnsUpHeat' }) },
    { kind: 'button', label: 'Homeowner changes °F/°C (entry-level)', press: () => ask({ homeowner: 'changesUnit' }) },
    {
      kind: 'choice',
      name: 'demandResponse',
      label: 'Demand response',
      options: Object.entries(demandResponses).map(([label, value]) => ({ label, value })),
      // ['Enrolled', 'Scheduled'] becomes "Enrolled,Scheduled", which picks "Event scheduled".
      read: () => house.demandResponse?.join(),
      write: (_, value) => ask({ demandResponse: String(value).split(',') as House['demandResponse'] }),
    },
  ],
};
