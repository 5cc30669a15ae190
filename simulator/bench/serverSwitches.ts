/** Switches that lie in the simulated servers. Each section reads them afresh, so all show what is really set. */
import type { Option } from './section.ts';

type Switches = Record<string, unknown>;

let set: Switches = {};

/** With changes it sets them first. */
export async function askServers(changes?: Switches) {
  const answer = await fetch('/sim/control', changes && { method: 'POST', body: JSON.stringify(changes) });
  set = await answer.json();
}

const isSet = (switches: Switches) =>
  Object.entries(switches).every(([name, value]) => JSON.stringify(set[name]) === JSON.stringify(value));

/** The options of a section; the value of each is what it sets. */
export const serverSwitches = <Value extends Switches>(options: (Option & { value: Value })[]) => ({
  options,
  read: () => options.find(({ value }) => isSet(value))?.value,
  write: (_: unknown, value: unknown) => askServers(value as Value),
});
