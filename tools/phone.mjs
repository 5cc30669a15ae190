// The app in a browser page of phone size, as a person or a test uses it.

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

/**
 * `start` names a starting state of the bench; `features` a list in place of the demo's; `path` another address.
 * Answers the page, the bench inside it, and what to tap.
 */
export async function openApp(browser, address, options = {}) {
  const { width = 390, height = 844, brand = 'velmora', features, start, path } = options;
  const context = await browser.newContext({ viewport: { width, height }, deviceScaleFactor: 2, hasTouch: true });
  const page = await context.newPage();
  page.setDefaultTimeout(20_000); // Machines that test are busy.
  const problems = [];
  page.on('console', (message) => {
    // The browser notes each refusal. The app expects those of its servers, but not a missing file.
    const isRefusal = message.text().startsWith('Failed to load resource: the server responded');
    if (isRefusal && !/\.\w+$/.test(new URL(message.location().url).pathname)) return;
    if (['error', 'warning'].includes(message.type())) problems.push(`${message.type()}: ${message.text()}`);
  });
  page.on('pageerror', (error) => problems.push(`page error: ${error.stack ?? error}`));

  const query = new URLSearchParams({ brand, ...(features === undefined ? {} : { features }) });
  /** Opens the app anew; what it has stored stays. */
  const open = async () => {
    await page.goto(`${address}${path ?? `/app?${query}`}`);
    await page.waitForFunction(() => document.querySelector('#root')?.childElementCount);
    // Before the first screen shows, the bench can't open another. A page without screens has no such list.
    if (!path) await page.waitForFunction(() => globalThis.bench.run('routes'));
  };
  const bench = {
    get: (name) => page.evaluate((n) => globalThis.bench.get(n), name),
    set: (name, value) => page.evaluate(([n, v]) => globalThis.bench.set(n, v), [name, value]),
    run: (name, ...args) => page.evaluate(([n, a]) => globalThis.bench.run(n, ...a), [name, args]),
    left: (list) => page.evaluate((l) => globalThis.bench.left(l), list),
  };
  const see = (text, more) =>
    page
      .getByText(text, { exact: true, ...more })
      .filter({ visible: true })
      .last();
  const still = () => page.evaluate(untilStill);

  await open();
  if (start) {
    // The starting state is written into the app's storage, then the app starts with it.
    await bench.run('startFrom', start);
    await open();
  }
  return {
    page,
    bench,
    problems,
    open,
    /** What shows this text, topmost first. */
    see,
    /** Waits until sections have opened and sheets have slid in. */
    still,
    tap: async (text, more) => {
      await see(text, more).waitFor();
      // What is still being uncovered would slip away between the finger's down and up.
      await still();
      await see(text, more).click();
    },
    type: (label, text) => page.getByLabel(label, { exact: true }).filter({ visible: true }).last().fill(text),
    /** Waits until pictures and fonts are there, and nothing loads or moves any more. */
    settled: async () => {
      await page.evaluate(() => document.fonts.ready);
      await page.waitForTimeout(500);
      const loading = page.getByRole('progressbar').filter({ visible: true }).first();
      await loading.waitFor({ state: 'hidden', timeout: 10_000 }).catch(() => {}); // The gallery's never end.
      await still();
    },
    close: () => context.close(),
  };
}
