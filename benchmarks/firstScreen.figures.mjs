/** The start of the app: what its first screen costs, and what a browser loads for it. */
import { readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { gzipSync } from 'node:zlib';
import { startSimulator } from '../simulator/server/server.ts';
import { exportBundle } from '../tools/build.ts';

const emptyApp = '.cache/emptyApp';

/** How long the page itself has worked when the first screen stands. Other programs on the machine don't count. */
async function workOfStart(browser, address, storageState) {
  const page = await browser.newPage({ storageState });
  await browser.startTracing(page, { categories: ['blink.user_timing'] });
  await page.goto(`${address}/app`);
  await page.waitForFunction(() => performance.getEntriesByName('first screen').length);
  const { traceEvents } = JSON.parse(await browser.stopTracing());
  await page.close();
  return traceEvents.find(({ name }) => name === 'first screen').tts;
}

export const figures = [
  {
    name: 'work until Home stands, in starts of an empty app with the same libraries',
    atMost: 1.5,
    async measure({ openPhone, server }) {
      await exportBundle('web', emptyApp, {
        EXPO_OVERRIDE_METRO_CONFIG: resolve('simulator/figures/emptyApp.metro.js'),
      });
      const empty = await startSimulator({ appFolder: resolve(emptyApp) });
      const { page, close } = await openPhone({ start: 'activeDealer' });
      const browser = page.context().browser();
      const dealer = await page.context().storageState();
      await close();

      const ratios = [];
      for (let round = 0; round < 15; round++) {
        const work = await workOfStart(browser, server, dealer);
        ratios.push(work / (await workOfStart(browser, empty.address)));
      }
      await empty.close();
      // The one in the middle: a busy machine slows single starts down.
      return Number(ratios.sort((a, b) => a - b)[7].toFixed(2));
    },
  },
  {
    name: 'kB of scripts that a browser loads before the first screen, compressed',
    atMost: 1500,
    measure({ appFolder }) {
      const page = readFileSync(join(appFolder, 'index.html'), 'utf8');
      const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, path]) =>
        readFileSync(join(appFolder, path)),
      );
      return Math.round(gzipSync(Buffer.concat(scripts)).length / 1000);
    },
  },
];
