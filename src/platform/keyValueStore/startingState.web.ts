/**
 * Starts the app as on a phone that has been used in a certain way: the bench names a state, and the simulator knows
 * what such a phone has stored. That is put in place at the next start, before anything reads it: what the running app
 * still saves on its way out can't spoil it.
 */
import { benchAction } from '../bench.web';
import { frameAddress } from '../frameAddress.web';

const key = 'nextStart';

const waiting = sessionStorage.getItem(key);
if (waiting) {
  localStorage.clear();
  for (const [name, value] of Object.entries<string>(JSON.parse(waiting))) localStorage.setItem(name, value);
  sessionStorage.removeItem(key);
}

benchAction('startFrom', async (state: string) => {
  const answer = await fetch(`/sim/start/${state}?brand=${frameAddress.get('brand') ?? 'velmora'}`);
  if (!answer.ok) throw new Error(`There is no starting state "${state}"`);
  sessionStorage.setItem(key, await answer.text());
});
