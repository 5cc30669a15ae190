/** The app in its frame, as the panels reach it. */
import type { Bench } from '@/platform/bench.web.ts';
import { element } from './elements.ts';
import type { Phone } from './section.ts';

export const frame = element<HTMLIFrameElement>('app');

/** Nothing while the app is loading. */
export const bench = () => (frame.contentWindow as unknown as { bench?: Bench } | null)?.bench;

const address = () => new URLSearchParams(location.search);

export const phone: Phone = {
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
    // A new address would join the browser's history, whose Back then changed the phone alone.
    frame.contentWindow?.location.replace(`/app?${next}`);
  },
  reload: () => frame.contentWindow?.location.reload(),
};
