/** Draws the switches of a section. */
import { make } from './elements.ts';
import { phone } from './phone.ts';
import type { Access, Part } from './section.ts';

/** Each part adds its own way to show what is set now. */
const refreshers: (() => void)[] = [];

/**
 * Runs every refresher, whichever switch has changed, since a part with its own `read` may depend
 * on several.
 */
export function refreshParts() {
  for (const each of refreshers) each();
}

type Switch = { name: string } & Access;
type Choice = Extract<Part, { kind: 'choice' | 'segments' }>;

/**
 * Gives undefined while the app is loading, which every refresher has to bear.
 */
const read = (part: Switch) => (part.read ? part.read(phone) : phone.get(part.name));

/**
 * Waits for the write before reading back, so the panel shows what was really set. A write that
 * throws skips the refresh.
 */
async function write(part: Switch, value: unknown) {
  await (part.write ? part.write(phone, value) : phone.set(part.name, value));
  refreshParts();
}

function button(className: string, label: string, press: () => unknown) {
  return Object.assign(make('button', className, label), { type: 'button', onclick: press });
}

/** Short choices stand two in a row. */
const isNarrow = ({ options }: Choice) => options.every(({ label, note }) => `${label}${note ?? ''}`.length < 24);

function optionButtons(part: Choice) {
  const isSegments = part.kind === 'segments';
  const box = make('div', isSegments ? 'segments' : `choices${isNarrow(part) ? ' narrow' : ''}`);
  Object.assign(box, { role: 'radiogroup', ariaLabel: part.label });
  for (const { value, label, note } of part.options) {
    const option = button(isSegments ? '' : 'choice', label, () => write(part, value));
    if (note) option.append(make('small', '', note));
    option.role = 'radio';
    // Compared strictly: an option with the number 5 isn't checked when the switch holds the text
    // "5".
    refreshers.push(() => option.setAttribute('aria-checked', String(read(part) === value)));
    box.append(option);
  }
  return box;
}

function optionList(part: Choice) {
  const options = part.options.map(({ label, note }) => new Option(note ? `${label}: ${note}` : label));
  const list = make('select', '', ...options);
  list.ariaLabel = part.label ?? part.name;
  // Goes by position, because a select hands out only text, while the values here may be of any
  // type.
  list.onchange = () => write(part, part.options[list.selectedIndex]?.value);
  refreshers.push(() => {
    // A value that no option has gives -1, which leaves the list without a selection.
    list.selectedIndex = part.options.findIndex(({ value }) => value === read(part));
  });
  return list;
}

/** A lamp with a colour blinks. */
function lamps(part: Extract<Part, { kind: 'lamps' }>) {
  const drawn = part.lamps.map(({ name, color }) => {
    const lamp = make('span', color ? 'blinking' : '', name);
    if (color) lamp.style.setProperty('--lit', color);
    // Splits at blanks to compare whole names: "Y1 Y2/A2 G" lights Y1, but not a lamp named Y2.
    refreshers.push(() => lamp.classList.toggle('on', String(read(part)).split(' ').includes(name)));
    return lamp;
  });
  return make('div', 'field', make('span', '', part.label), make('div', 'lamps', ...drawn));
}

function lines(part: Extract<Part, { kind: 'list' }>) {
  const list = make('ol', 'lines');
  list.ariaLabel = part.label;
  const field = make('div', 'field', make('span', '', part.label), list);
  refreshers.push(() => {
    const texts = (read(part) ?? []) as string[];
    field.style.display = texts.length > 0 ? '' : 'none';
    list.replaceChildren(...texts.map((text) => make('li', '', text)));
  });
  return field;
}

/** More rows of choices than these would push the rest of their section out of sight: they become a list that drops down. */
const mostRows = 6;

/**
 * Drawing registers refreshers that are never removed, so draw each part once. What is set shows
 * only after the next `refreshParts`.
 */
export function drawPart(part: Part): HTMLElement {
  if (part.kind === 'button') return button('press', part.label, () => part.press(phone));
  if (part.kind === 'lamps') return lamps(part);
  if (part.kind === 'list') return lines(part);
  if (part.kind === 'toggle') {
    // Reads at the moment of the press, so a change made by the app counts. A switch without a
    // value turns on.
    const toggle = button('toggle', part.label, () => write(part, !read(part)));
    toggle.role = 'switch';
    refreshers.push(() => toggle.setAttribute('aria-checked', String(Boolean(read(part)))));
    return toggle;
  }
  if (part.kind === 'text') {
    const input = make('input');
    input.placeholder = part.placeholder ?? '';
    input.onchange = () => write(part, input.value);
    refreshers.push(() => {
      // Leaves the field alone while it has the focus, or a refresh would overwrite what is being
      // typed.
      if (document.activeElement !== input) input.value = String(read(part) ?? '');
    });
    return make('label', 'field', make('span', '', part.label), input);
  }
  // Narrow options fit two in a row: 12 make 6 rows and stay buttons, 13 become a list. Wide ones
  // do so from 7.
  const options = part.options.length > mostRows * (isNarrow(part) ? 2 : 1) ? optionList(part) : optionButtons(part);
  return part.label ? make('div', 'field', make('span', '', part.label), options) : options;
}
