/**
 * Runs the whole app in a real browser, in front of simulated servers and equipment.
 * Each file beside this one that ends in `.run.mjs` exports `runs`: a list of {name, start?, brand?, features?, steps}.
 * They work side by side, each on servers of its own; a failing one leaves a screenshot in `looks/failed/`.
 *
 *   npm run e2e [part of a run's name]
 */
import { mkdirSync, readdirSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { startApart } from '../simulator/apart.mjs';
import { launchBrowser } from '../tools/browser.mjs';
import { browserBuild } from '../tools/build.mjs';
import { openApp } from '../tools/phone.mjs';

const folder = fileURLToPath(new URL('.', import.meta.url));
const pictures = 'looks/failed';

async function runOne(browser, appFolder, run) {
  const simulator = await startApart({ appFolder });
  let phone;
  try {
    phone = await openApp(browser, simulator.address, run);
    await run.steps({ ...phone, server: simulator.address });
    if (phone.problems.length) throw new Error(`The browser's console isn't clean:\n${phone.problems.join('\n')}`);
  } catch (error) {
    mkdirSync(pictures, { recursive: true });
    const picture = join(pictures, `${run.name.replace(/\W+/g, '-')}.png`);
    await phone?.page.screenshot({ path: picture }).catch(() => {});
    return `✗ ${run.name}\n${error.stack ?? error}\nScreenshot: ${picture}`;
  } finally {
    await phone?.close();
    await simulator.close();
  }
}

export async function runWholeApp(appFolder, wanted = '') {
  const files = readdirSync(folder).filter((name) => name.endsWith('.run.mjs'));
  const mainRoadFirst = files.sort((a, b) => Number(b.startsWith('mainRoad')) - Number(a.startsWith('mainRoad')));
  const modules = await Promise.all(mainRoadFirst.map((name) => import(pathToFileURL(join(folder, name)).href)));
  const waiting = modules.flatMap((module) => module.runs).filter(({ name }) => name.includes(wanted));
  if (!waiting.length) throw new Error(`No run is called "${wanted}"`);
  const browser = await launchBrowser();
  const failures = [];
  const worker = async () => {
    for (let run = waiting.shift(); run; run = waiting.shift()) {
      const failure = await runOne(browser, appFolder, run);
      if (failure) failures.push(failure);
    }
  };
  await Promise.all([worker(), worker(), worker()]);
  await browser.close();
  if (failures.length) throw Object.assign(new Error('Runs failed'), { stdout: failures.join('\n\n'), stderr: '' });
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  try {
    await runWholeApp(resolve(await browserBuild()), process.argv[2]);
    console.log('All runs passed');
  } catch (error) {
    console.log(error.stdout ?? error);
    process.exitCode = 1;
  }
}
