/** The start of the app: what its first screen costs, and what a browser loads for it. */
import { readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Browser, BrowserContextOptions } from '@playwright/test';
import { test } from '../e2e/fixtures.ts';
import { appFolder, exportBundle } from '../tools/build.ts';
import { startServer } from '../tools/server.ts';
import { figure, median } from './figure.ts';

/** How long the page itself has worked when the first screen stands. Other programs on the machine don't count. */
async function workOfStart(browser: Browser, address: string, storageState?: BrowserContextOptions['storageState']) {
  // A page made by the browser gets a context of its own, so a start shares no storage or cache
  // with the one before. Without a storageState it begins empty.
  const page = await browser.newPage({ storageState });
  // Tracing has to run before the page is opened, or the mark of the first screen could be missing
  // from it.
  await browser.startTracing(page, { categories: ['blink.user_timing'] });
  await page.goto(`${address}/app`);
  await page.waitForFunction(() => performance.getEntriesByName('first screen').length);
  const trace: { traceEvents: { name: string; tts: number }[] } = JSON.parse(String(await browser.stopTracing()));
  await page.close();
  // tts is the thread's own clock, which stands still while the thread is not running. A trace
  // without the mark gives NaN, not a figure that looks good.
  return trace.traceEvents.find(({ name }) => name === 'first screen')?.tts ?? Number.NaN;
}

test('the work of a start', async ({ phone, server, browser, context }) => {
  test.slow();
  const emptyApp = resolve('.cache/emptyApp');
  await exportBundle('web', emptyApp, { EXPO_OVERRIDE_METRO_CONFIG: resolve('benchmarks/emptyApp/metro.config.js') });
  const empty = await startServer(emptyApp);
  await phone.open('activeDealer');
  // The signed-in state is saved once and handed to each start of the app, so the rounds measure a
  // start without the sign-in.
  const dealer = await context.storageState();
  await phone.page.close();

  const ratios: number[] = [];
  // Both apps are measured right after each other, so a slow spell of the machine weighs on both
  // halves of a ratio. Work of 300 against 200 gives 1.5, whatever the unit, and the median
  // ignores single outliers.
  for (let round = 0; round < 15; round++) {
    const work = await workOfStart(browser, server.address, dealer);
    ratios.push(work / (await workOfStart(browser, empty.address)));
  }
  await empty.stop();
  figure('Work until Home stands, in starts of an empty app with the same libraries', median(ratios), 1.5);
});

test('the scripts of a start', () => {
  const read = (path = '') => readFileSync(join(appFolder, path));
  // The sources are taken from the script tags of the page, and join keeps a path with a leading
  // slash inside the app's folder. Scripts that the app loads later are not counted.
  const scripts = [...String(read('index.html')).matchAll(/<script src="([^"]+)"/g)].map(([, path]) => read(path));
  const kilobytes = Math.round(gzipSync(Buffer.concat(scripts)).length / 1000);
  figure('Scripts that a browser loads before the first screen: kB, compressed', kilobytes, 1500);
});
