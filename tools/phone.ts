// The app in a browser page of phone size, as a person uses it. Runs, looks and benchmarks all drive it with this.
import type { BrowserContextOptions, Locator, Page, Request } from '@playwright/test';
import type { RouteName } from '@/core/navigation/routes.ts';
import type { Bench, Leaving } from '@/platform/bench.web.ts';
import type { StartingState } from '../simulator/server/routes/startingStates.ts';

/** Exists in the page. */
declare const bench: Bench;

export const phoneOptions = {
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  timezoneId: 'America/Chicago',
  locale: 'en-US',
} satisfies BrowserContextOptions;

export type Opening = {
  /** velmora, ostrel, zul or daxo. */
  brand?: string;
  /** A list with commas, in place of the demo's. */
  features?: string;
  /** Switches of the bench that are set before the app starts. */
  switches?: Record<string, unknown>;
};

type Words = string | RegExp;

/** Runs in the page: ends when nothing has moved for some frames, or when something seems to move for ever. */
async function untilStill() {
  const longestMove = performance.now() + 3000;
  let stillFrames = 0;
  const moves = new MutationObserver(() => {
    stillFrames = 0;
  });
  moves.observe(document.body, { subtree: true, childList: true, attributeFilter: ['style'] });
  while (stillFrames++ < 4 && performance.now() < longestMove) await new Promise(requestAnimationFrame);
  moves.disconnect();
}

/** Runs in a page beside the app: puts in place what the next start finds. */
function store([stored, switches]: readonly [Record<string, string>, object]) {
  localStorage.clear();
  for (const [name, value] of Object.entries(stored)) localStorage.setItem(name, value);
  sessionStorage.setItem('bench', JSON.stringify(switches));
}

/** Collects the warnings and errors of the browser's console. */
function problemsOf(page: Page) {
  const problems: string[] = [];
  page.on('console', (message) => {
    // The browser notes each refusal. The app expects those of its servers, but not a missing file.
    const { url } = message.location();
    const isRefusal = message.text().startsWith('Failed to load resource: the server responded');
    if (isRefusal && !/\.(?!ico$)\w+$/.test(new URL(url).pathname)) return;
    if (['error', 'warning'].includes(message.type())) problems.push(`${message.type()}: ${message.text()} (${url})`);
  });
  page.on('pageerror', (error) => problems.push(`page error: ${error.stack ?? error}`));
  return problems;
}

/** The requests that wait for their answer. */
function openRequestsOf(page: Page) {
  const open = new Set<Request>();
  page.on('request', (request) => open.add(request));
  page.on('requestfinished', (request) => open.delete(request));
  page.on('requestfailed', (request) => open.delete(request));
  page.on('domcontentloaded', () => open.clear());
  return open;
}

/** `address` is that of the simulated servers. `usual` holds wherever an opening doesn't say otherwise. */
export function phoneIn(page: Page, address: string, usual: Opening = {}) {
  const openRequests = openRequestsOf(page);
  let appAddress = `${address}/app`;

  const shown = (found: Locator) => found.filter({ visible: true });
  const see = (text: Words, { exact = true } = {}) => shown(page.getByText(text, { exact })).last();
  const labelled = (label: Words) => shown(page.getByLabel(label, { exact: true })).last();
  const still = () => page.evaluate(untilStill);
  const run = <Answer>(action: string, ...values: unknown[]) =>
    page.evaluate(([name, given]) => bench.run(name, ...given), [action, values] as const) as Promise<Answer>;

  async function restart() {
    await page.goto(appAddress);
    await page.waitForFunction(() => document.querySelector('#root')?.childElementCount);
    // Before the first screen shows, the bench can't open another.
    await page.waitForFunction(() => bench.run('routes'));
  }

  return {
    page,
    /** Warnings and errors of the browser's console. A run that leaves any in here fails. */
    problems: problemsOf(page),

    /** Starts the app on a phone that has stored what the starting state says, with the bench as it is at first. */
    async open(start: StartingState = 'activeDealer', opening: Opening = {}) {
      const { brand = 'velmora', features, switches = {} } = { ...usual, ...opening };
      const query = new URLSearchParams({ brand, ...(features === undefined ? {} : { features }) });
      appAddress = `${address}/app?${query}`;
      const state = await page.goto(`${address}/sim/start/${start}?${query}`);
      if (!state?.ok()) throw new Error(`There is no starting state "${start}"`);
      await page.evaluate(store, [await state.json(), switches] as const);
      await restart();
    },
    /** Ends the app and starts it again. What it has stored stays, and so do the bench's switches. */
    restart,
    /** Opens a screen without walking there. */
    goTo: (route: RouteName, params?: object) => run<void>('open', route, params),
    /** The name of the screen in view. */
    route: () => run<RouteName>('route'),
    /** The phone's Back key. Answers false where it would leave the app. */
    back: () => run<boolean>('back'),

    /** The topmost of what shows this text. */
    see,
    /** The topmost of what has this name for a screen reader. */
    labelled,
    /** All in view that has this test id. */
    byId: (testId: Words) => shown(page.getByTestId(testId)),
    /** Taps a text, or what `labelled` or `byId` found, once it has come to rest. */
    async tap(target: Words | Locator) {
      const found = typeof target === 'string' || target instanceof RegExp ? see(target) : target;
      await found.waitFor();
      // What is still being uncovered would slip away between the finger's down and up.
      await still();
      await found.click();
    },
    /**
     * Taps twice at one place, whatever is there for the second tap. Both set out together: on a busy machine they would
     * otherwise come so far apart that they are two taps on purpose.
     */
    async doubleTap(target: Locator) {
      await target.waitFor();
      await still();
      await target.click({ trial: true }); // waits until a tap would reach it
      const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
      const place = { x: x + width / 2, y: y + height / 2, button: 'left', clickCount: 1 } as const;
      const browser = await page.context().newCDPSession(page);
      const moves = ['mousePressed', 'mouseReleased', 'mousePressed', 'mouseReleased'] as const;
      await Promise.all(moves.map((type) => browser.send('Input.dispatchMouseEvent', { ...place, type })));
      await browser.detach();
    },
    /** Fills the field with this label. */
    type: (label: Words, text: string) => labelled(label).fill(text),

    /** The switches (`benchSwitch`) and actions (`benchAction`) of what surrounds the phone. */
    bench: {
      get: (name: string) => page.evaluate((asked) => bench.get(asked), name),
      set: (name: string, value: unknown) => page.evaluate((given) => bench.set(...given), [name, value] as const),
      run,
    },
    /** What left the app, newest first: all of it, or one list such as "Shared files". */
    left: (list?: string): Promise<Leaving[]> => page.evaluate((asked) => bench.left(asked), list),

    /** Waits until sections have opened and sheets have slid in. */
    still,
    /**
     * Waits until nothing has loaded or moved for a moment, but not for what goes on for ever. That is for pictures and
     * counts; a run waits for what it expects to see.
     */
    async settled() {
      const giveUp = Date.now() + 6000;
      const spinners = shown(page.locator('[role=progressbar]:not([aria-valuenow])'));
      for (let calm = 0; calm < 3 && Date.now() < giveUp; ) {
        await page.waitForTimeout(120);
        calm = openRequests.size || (await spinners.count()) ? 0 : calm + 1;
      }
      await still();
    },
  };
}

export type Phone = ReturnType<typeof phoneIn>;
