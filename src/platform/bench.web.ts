/**
 * What surrounds the app in a browser: switches that stand for network, radios and equipment, and lists of what left
 * the app. Only the browser forms of the phone facilities use it; no phone bundle contains it.
 *
 * The panel beside the phone frame and the whole-app runs reach the same things through `window.bench`.
 */

export type BenchSwitch<T> = {
  get: () => T;
  set: (value: T) => void;
  /** Calls the listener at each change; returns the way to stop that. */
  watch: (listener: (value: T) => void) => () => void;
};

/** One line of what left the app: an opened address, a logged event, a shared file … */
export type Leaving = { at: number; list: string; title: string; detail?: unknown };

const storageKey = 'bench';
const session = typeof sessionStorage === 'undefined' ? undefined : sessionStorage;
const values = new Map<string, unknown>(Object.entries(JSON.parse(session?.getItem(storageKey) ?? '{}')));
const firstValues = new Map<string, unknown>();
const listeners = new Set<(name: string) => void>();
const actions = new Map<string, (...args: never[]) => unknown>();
let left: Leaving[] = [];

const tell = (name: string) => {
  for (const listener of [...listeners]) listener(name);
};

const read = (name: string) => (values.has(name) ? values.get(name) : firstValues.get(name));

function write(name: string, value: unknown) {
  if (Object.is(read(name), value)) return;
  values.set(name, value);
  session?.setItem(storageKey, JSON.stringify(Object.fromEntries(values)));
  tell(name);
}

/** A switch of the surroundings. It keeps its value over a reload of the page, so the value must fit into JSON. */
export function benchSwitch<T>(name: string, first: T): BenchSwitch<T> {
  firstValues.set(name, first);
  return {
    get: () => read(name) as T,
    set: (value) => write(name, value),
    watch: (listener) => {
      const heard = (changed: string) => {
        if (changed === name) listener(read(name) as T);
      };
      listeners.add(heard);
      return () => void listeners.delete(heard);
    },
  };
}

/** Something that the panel or a test can ask of the surroundings, such as pressing the phone's Back button. */
export function benchAction(name: string, action: (...args: never[]) => unknown) {
  actions.set(name, action);
}

/** Values as one line below a title: "email: dana@example.com, brand: velmora". */
export const valuesNote = (values: object | undefined) => ({
  note: Object.entries(values ?? {})
    .map(([name, value]) => `${name}: ${typeof value === 'object' ? JSON.stringify(value) : value}`)
    .join(', '),
});

/** Notes what leaves the app, newest first. */
export function noteLeaving(list: string, title: string, detail?: unknown) {
  left = [{ at: Date.now(), list, title, detail }, ...left].slice(0, 500);
  tell('left');
}

export const bench = {
  get: read,
  set: write,
  run: (name: string, ...args: unknown[]) => {
    const action = actions.get(name);
    if (!action) throw new Error(`The bench knows no action "${name}"`);
    return (action as (...given: unknown[]) => unknown)(...args);
  },
  /** What left the app, newest first; all of it or one list. */
  left: (list?: string) => (list ? left.filter((entry) => entry.list === list) : left),
  clearLeft: () => {
    left = [];
    tell('left');
  },
  watch: (listener: (name: string) => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};

export type Bench = typeof bench;

Object.assign(globalThis, { bench });
