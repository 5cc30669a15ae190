/** The page around the phone frame: what surrounds the phone on the left, what left the app on the right. */
import type { Bench, Leaving } from '@/platform/bench.web.ts';
import type { Option, Part, Phone, Section } from './section.ts';

const element = <T extends HTMLElement>(id: string) => document.getElementById(id) as T;
const frame = element<HTMLIFrameElement>('app');

function make<K extends keyof HTMLElementTagNameMap>(tag: K, className = '', ...inside: (Node | string)[]) {
  const made = document.createElement(tag);
  if (className) made.className = className;
  made.append(...inside);
  return made;
}

const bench = () => (frame.contentWindow as unknown as { bench?: Bench } | null)?.bench;
const address = () => new URLSearchParams(location.search);

const phone: Phone = {
  get: (name) => bench()?.get(name),
  set: (name, value) => bench()?.set(name, value),
  run: (name, ...args) => bench()?.run(name, ...args),
  address: (name) => address().get(name) ?? undefined,
  setAddress: (changes) => {
    const next = address();
    for (const [name, value] of Object.entries(changes)) {
      if (value === undefined) next.delete(name);
      else next.set(name, value);
    }
    history.replaceState(null, '', `?${next}`);
    frame.src = `/app?${next}`;
  },
  reload: () => frame.contentWindow?.location.reload(),
};

/** Redraws what may have changed; each part adds its own way to do so. */
const refreshers: (() => void)[] = [];
const refresh = () => {
  for (const each of refreshers) each();
};

function optionButtons(part: Extract<Part, { options: Option[] }>) {
  const isSegments = part.kind === 'segments';
  const isNarrow = part.options.every(({ label, note }) => `${label}${note ?? ''}`.length < 24);
  const box = make('div', isSegments ? 'segments' : `choices${isNarrow ? ' narrow' : ''}`);
  box.setAttribute('role', 'radiogroup');
  for (const option of part.options) {
    const button = make('button', isSegments ? '' : 'choice', option.label);
    if (option.note) button.append(make('small', '', option.note));
    button.type = 'button';
    button.setAttribute('role', 'radio');
    button.onclick = async () => {
      if (part.write) await part.write(phone, option.value);
      else phone.set(part.name, option.value);
      refresh();
    };
    refreshers.push(() => {
      const value = part.read ? part.read(phone) : phone.get(part.name);
      button.setAttribute('aria-checked', String(value === option.value));
    });
    box.append(button);
  }
  return box;
}

function draw(part: Part): HTMLElement {
  if (part.kind === 'toggle') {
    const button = make('button', 'toggle', part.label);
    button.type = 'button';
    button.setAttribute('role', 'switch');
    button.onclick = () => phone.set(part.name, !phone.get(part.name));
    refreshers.push(() => button.setAttribute('aria-checked', String(Boolean(phone.get(part.name)))));
    return button;
  }
  if (part.kind === 'text') {
    const input = make('input');
    input.placeholder = part.placeholder ?? '';
    input.onchange = () => (part.write ? part.write(phone, input.value) : phone.set(part.name, input.value));
    refreshers.push(() => {
      const value = part.read ? part.read(phone) : phone.get(part.name);
      if (document.activeElement !== input) input.value = String(value ?? '');
    });
    return make('label', 'field', part.label, input);
  }
  if (part.kind === 'button') {
    const button = make('button', 'press', part.label);
    button.type = 'button';
    button.onclick = () => part.press(phone);
    return button;
  }
  return optionButtons(part);
}

const time = new Intl.DateTimeFormat('en-GB', { hour: 'numeric', minute: '2-digit', second: '2-digit' });

/** The simulated servers' mails, shown since the last Clear. */
let mails: Leaving[] = [];
let clearedAt = 0;

async function readMails() {
  const all = (await (await fetch('/sim/mails')).json()) as { at: number; to: string; subject: string; text: string }[];
  const fresh = all.filter(({ at }) => at > clearedAt);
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
const isOpen = new Map<string, boolean>();

function drawLeft() {
  const lists = Map.groupBy([...mails, ...(bench()?.left() ?? [])], (entry) => entry.list);
  const line = ({ at, title, detail }: Leaving) => {
    const { note, link } = (detail ?? {}) as { note?: string; link?: string };
    const text = make('span', '', link ? Object.assign(make('a', '', title), { href: link, target: '_blank' }) : title);
    if (note) text.append(' ', make('small', '', note));
    return make('div', 'entry', make('time', '', time.format(at)), text);
  };
  const isBusiness = (name: string) => !engineersLists.includes(name);
  const names = [...lists.keys()].sort((a, b) => Number(isBusiness(b)) - Number(isBusiness(a)));
  const drawn = names.map((name) => {
    const entries = lists.get(name) ?? [];
    const heading = make('summary', '', name, make('span', '', String(entries.length)));
    const list = make('details', 'list', heading, ...entries.slice(0, 60).map(line));
    list.open = isOpen.get(name) ?? isBusiness(name);
    list.ontoggle = () => isOpen.set(name, list.open);
    return list;
  });
  const nothing = make('p', 'none', 'Nothing yet. Opened addresses, shared files, mails and logged events show here.');
  element('lists').replaceChildren(...(drawn.length ? drawn : [nothing]));
}

async function start() {
  const names = (await (await fetch('/bench/sections.json')).json()) as string[];
  const files = await Promise.all(
    names.map((name) => import(`/bench/sections/${name}`) as Promise<{ section: Section }>),
  );
  const sections = files.map((file) => file.section).sort((a, b) => a.order - b.order);
  element('surroundings').append(
    ...sections.map(({ title, parts }) => make('div', 'part', make('h2', '', title), ...parts.map(draw))),
  );
  frame.onload = () => {
    refresh();
    drawLeft();
    bench()?.watch((name) => (name === 'left' ? drawLeft() : refresh()));
  };
  frame.src = `/app?${address()}`;
  refresh();
  drawLeft();
}

element('back').onclick = () => phone.run('back');
element('clear').onclick = () => {
  clearedAt = Date.now();
  mails = [];
  bench()?.clearLeft();
};
const clock = new Intl.DateTimeFormat('en-US', { hour: 'numeric', minute: '2-digit' });
const showTime = () => {
  element('clock').textContent = clock.format(new Date()).replace(/ .*/, '');
};
showTime();
setInterval(showTime, 10_000);
// A server that has ended sends no mails.
setInterval(() => readMails().catch(() => {}), 1000);
void start();
