/**
 * `npm run bench`: what the app costs, as counts and ratios that don't depend on the machine. Fails when one grows.
 *
 *   npm run bench                 all figures
 *   npm run bench -- shell        those of files whose name holds "shell"
 *
 * Two kinds of files:
 * - `*.bench.ts(x)` beside the code, run by Jest: radio frames, writes to storage, redraws;
 * - `simulator/figures/*.figures.mjs`, measured in the running app. They export `figures`, a list of
 *   {name, atMost, measure}. `measure` gets {openPhone, clearLog, requests} and answers a number;
 *   `openPhone(options)` is `openApp` of `tools/phone.mjs`.
 */
import { spawnSync } from 'node:child_process';
import { globSync, readdirSync } from 'node:fs';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import '../simulator/hooks.mjs';
import { launchBrowser } from './browser.mjs';
import { browserBuild } from './build.mjs';
import { command } from './commands.mjs';
import { openApp } from './phone.mjs';

const wanted = process.argv[2] ?? '';
const counts = globSync(`{src,simulator}/**/*${wanted}*.bench.{ts,tsx}`);
const jest = command(
  'jest',
  '--testMatch',
  `**/*${wanted}*.bench.ts?(x)`,
  '--runInBand',
  '--reporters',
  './test/reporter.js',
);
const counted = counts.length ? spawnSync(process.execPath, jest, { stdio: 'inherit' }) : { status: 0 };

const folder = resolve('simulator/figures');
const files = readdirSync(folder).filter((name) => name.endsWith('.figures.mjs') && name.includes(wanted));
const { startSimulator } = await import('../simulator/server/server.ts');
const appFolder = files.length ? resolve(await browserBuild()) : undefined;
const browser = files.length ? await launchBrowser() : undefined;
const tooHigh = [];

for (const file of files) {
  const { figures } = await import(pathToFileURL(resolve(folder, file)).href);
  for (const { name, atMost, measure } of figures) {
    const simulator = await startSimulator({ appFolder });
    const post = (path) => fetch(`${simulator.address}${path}`, { method: 'POST' });
    const value = await measure({
      openPhone: (options) => openApp(browser, simulator.address, options),
      clearLog: () => post('/sim/log/clear'),
      /** The requests that reached the simulated servers since then. */
      requests: async () => (await fetch(`${simulator.address}/sim/log`)).json(),
      server: simulator.address,
      appFolder,
    });
    console.log(`${value > atMost ? '✗' : '✓'} ${name}: ${value} (at most ${atMost})`);
    if (value > atMost) tooHigh.push(name);
    await simulator.close();
  }
}
await browser?.close();
if (tooHigh.length) console.log(`\nToo high: ${tooHigh.join(', ')}`);
process.exitCode = tooHigh.length || counted.status ? 1 : 0;
