/*
 * Shows which equipment a remote test has running and chooses how the test goes wrong. The running
 * state comes from /sim/tested-equipment, polled every second, while the troubles are switches in
 * the simulated servers.
 */
import { refreshParts } from '../parts.ts';
import type { Part, Section } from '../section.ts';
import { serverSwitches } from '../serverSwitches.ts';

let running = 'off';

async function ask(method = 'GET') {
  // Switching off is a POST whose answer also carries the running state, so the list is right
  // without waiting for the next poll.
  ({ running } = await (await fetch('/sim/tested-equipment', { method })).json());
  refreshParts();
}

// A server that has ended tells nothing.
setInterval(() => ask().catch(() => {}), 1000);

/**
 * The label is part of the name, which keeps the three choices apart.
 */
const choice = (label: string, options: Record<string, Record<string, unknown>>): Part => ({
  kind: 'choice',
  name: `remoteTest ${label}`,
  label,
  ...serverSwitches(Object.entries(options).map(([label, value]) => ({ label, value }))),
});

/**
 * Sets both switches each time, so that "Disconnected" also puts a refused stop back to heard.
 */
const answers = (thermostat: string, endings = 'heard') => ({ thermostat, endings });
/**
 * The explicit false matters: without it "Arrive" would also match while the homeowner ends the
 * test, and it is found first.
 */
const socket = (readingsSocket: string, homeownerEndsTest = false) => ({ readingsSocket, homeownerEndsTest });

export const section: Section = {
  title: 'Equipment under remote test',
  order: 85,
  // Also where one arrives after a test, to see that it is off.
  routes: ['Test Equipment', 'CustomerDetails', 'ControlDetails'],
  parts: [
    { kind: 'list', name: 'running', label: 'Running', read: () => [running] },
    { kind: 'button', label: 'Switch it off', press: () => ask('POST') },
    choice('Commands', {
      'Carried out': answers('answers'),
      'Only the stop is refused': answers('answers', 'refused'),
      'Only the stop goes unanswered': answers('answers', 'unanswered'),
      Disconnected: answers('disconnected'),
      Unacknowledged: answers('unacknowledged'),
      'Another user tests': answers('tested'),
    }),
    choice('Readings', {
      Arrive: socket('sound'),
      'The homeowner ends the test': socket('sound', true),
      'The server completes': socket('complete'),
      'An error message': socket('error'),
      'The socket closes': socket('closed'),
      'No JSON': socket('garbled'),
    }),
    choice('Sensors', {
      Sound: { sensors: 'sound' },
      'One missing': { sensors: 'missing' },
      'One outside its range': { sensors: 'outside' },
    }),
  ],
};
