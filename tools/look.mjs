/**
 * Takes screenshots of the app's screens, for looking at what one builds.
 *
 *   npm run look                                        every screen, and one contact sheet
 *   npm run look -- "Home" "Sign In"                    these screens (route names)
 *   npm run look -- --steps my-steps.mjs                a walk of your own: export default async ({page, bench, shot, tap}) => {…}
 *
 *   --brand ostrel      velmora (default), ostrel, zul, daxo
 *   --features a,b      feature list in place of the demo's
 *   --size 360x640      390x844 by default
 *   --start NAME        a state of simulator/server/routes/startingStates.ts; "activeDealer" by default
 *   --params '{"a":1}'  parameters for the opened screens
 *   --out looks/mine    folder for the pictures; "looks" by default
 *   --path ADDRESS      another address than the app's, such as '/app?gallery'
 *
 * Each folder given with --out has a build of its own, so several people can look at the same time.
 */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { parseArgs } from 'node:util';
import '../simulator/hooks.mjs';
import { launchBrowser } from './browser.mjs';
import { browserBuild } from './build.mjs';
import { openApp } from './phone.mjs';
import { parametersOn, readBoard } from './screens.mjs';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    brand: { type: 'string', default: 'velmora' },
    features: { type: 'string' },
    size: { type: 'string', default: '390x844' },
    start: { type: 'string', default: 'activeDealer' },
    params: { type: 'string' },
    out: { type: 'string', default: 'looks' },
    path: { type: 'string' },
    steps: { type: 'string' },
  },
});

const { startSimulator } = await import('../simulator/server/server.ts');
const build = await browserBuild(values.out === 'looks' ? 'dist/web' : join('.cache', values.out.replace(/\W+/g, '-')));
const simulator = await startSimulator({ appFolder: resolve(build) });
const browser = await launchBrowser();
const [width, height] = values.size.split('x').map(Number);
mkdirSync(values.out, { recursive: true });

const phone = await openApp(browser, simulator.address, { ...values, width, height });
const taken = [];
async function shot(name) {
  const file = join(values.out, `${name.replace(/[^\w-]+/g, '-')}.png`);
  await phone.settled();
  await phone.page.screenshot({ path: file });
  taken.push({ name, file });
  console.log(file);
}

try {
  if (values.steps) {
    const steps = await import(pathToFileURL(resolve(values.steps)).href);
    await steps.default({ ...phone, shot });
  } else if (values.path) {
    await shot('page');
  } else {
    const isAll = !positionals.length;
    const parameters = parametersOn(simulator.address);
    for (const route of isAll ? await phone.bench.run('routes') : positionals) {
      // A new start leaves no dialog of the last screen; then the furnace is read, for those that show one.
      await phone.open();
      await readBoard(phone);
      await phone.bench.run('open', route, values.params ? JSON.parse(values.params) : parameters[route]);
      if (isAll && (await phone.page.getByTestId('placeholder').filter({ visible: true }).count())) continue;
      await shot(route);
    }
  }
  if (taken.length > 6) {
    const cells = taken.map(({ name, file }) => {
      const picture = readFileSync(file).toString('base64');
      return `<figure><img src="data:image/png;base64,${picture}"><figcaption>${name}</figcaption></figure>`;
    });
    const style = `body{margin:16px;font:14px sans-serif;display:grid;grid-template-columns:repeat(8,1fr);gap:16px}
      figure{margin:0}img{width:100%;border:1px solid #ccc}`;
    const sheet = await browser.newPage({ viewport: { width: 1900, height: 1000 } });
    await sheet.setContent(`<style>${style}</style>${cells.join('')}`);
    await sheet.screenshot({ path: join(values.out, 'contact-sheet.png'), fullPage: true });
    console.log(join(values.out, 'contact-sheet.png'));
  }
} catch (error) {
  await phone.page.screenshot({ path: join(values.out, 'failed.png') });
  console.error(error, `\nSee ${join(values.out, 'failed.png')}`);
  process.exitCode = 1;
}
if (phone.problems.length) {
  writeFileSync(join(values.out, 'problems.txt'), phone.problems.join('\n'));
  console.log(`Console problems:\n${[...new Set(phone.problems)].slice(0, 20).join('\n')}`);
}
await browser.close();
await simulator.close();
