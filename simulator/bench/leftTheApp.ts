/** The right panel: what has left the app. */
import type { Leaving } from '@/platform/bench.web.ts';
import { element, make } from './elements.ts';
import { bench } from './phone.ts';

const time = new Intl.DateTimeFormat('en-GB', { hour: 'numeric', minute: '2-digit', second: '2-digit' });

/** The simulated servers' mails, shown since the last Clear. */
let mails: Leaving[] = [];
/**
 * In milliseconds, like the `at` of a mail. Mails up to this moment stay hidden.
 */
let clearedAt = 0;

export async function readMails() {
  const all = (await (await fetch('/sim/mails')).json()) as { at: number; to: string; subject: string; text: string }[];
  const fresh = all.filter(({ at }) => at > clearedAt);
  // Compares only the counts: 3 fetched against 2 shown draws anew, 3 against 3 doesn't.
  if (fresh.length === mails.length) return;
  mails = fresh.map(({ at, to, subject, text }) => ({
    at,
    list: 'Mailbox',
    title: `${subject}: ${text}`,
    detail: { note: to },
  }));
  drawLeft();
}

/** Of use to engineers only: folded up, below the others. */
const engineersLists = ['Session recording', 'Recorded actions'];
/**
 * Kept by name outside the elements, because each drawing replaces them and would forget what the
 * user folded.
 */
const isOpen = new Map<string, boolean>();

export function drawLeft() {
  // While the app is loading there is no bench, and the mails stand alone.
  const lists = Map.groupBy([...mails, ...(bench()?.left() ?? [])], (entry) => entry.list);
  const line = ({ at, title, detail }: Leaving) => {
    const { note, link } = (detail ?? {}) as { note?: string; link?: string };
    const text = make('span', '', link ? Object.assign(make('a', '', title), { href: link, target: '_blank' }) : title);
    if (note) text.append(' ', make('small', '', note));
    return make('div', 'entry', make('time', '', time.format(at)), text);
  };
  const isBusiness = (name: string) => !engineersLists.includes(name);
  // Engineers' lists count 0 and others 1, so they sink to the end. Equal ones keep their order.
  const names = [...lists.keys()].sort((a, b) => Number(isBusiness(b)) - Number(isBusiness(a)));
  const drawn = names.map((name) => {
    const entries = lists.get(name) ?? [];
    const heading = make('summary', '', name, make('span', '', String(entries.length)));
    // The heading counts all entries, but at most 60 are drawn: with 75 it says 75.
    const list = make('details', 'list', heading, ...entries.slice(0, 60).map(line));
    list.open = isOpen.get(name) ?? isBusiness(name);
    list.ontoggle = () => isOpen.set(name, list.open);
    return list;
  });
  const nothing = make('p', 'none', 'Nothing yet. Opened addresses, shared files, mails and logged events show here.');
  element('lists').replaceChildren(...(drawn.length ? drawn : [nothing]));
}

// The server still hands over old mails, so they are hidden by time, while the app empties its own
// list.
element('clear').onclick = () => {
  clearedAt = Date.now();
  mails = [];
  bench()?.clearLeft();
};
