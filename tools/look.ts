/**
 * Takes pictures of the app's screens, for looking at what one builds. More than one also give a contact sheet.
 *
 *   npm run look                            every screen, each with its data from e2e/scenes/
 *   npm run look -- "Home" "Sign In"        these screens (route names)
 *   npm run look -- controlBoards           the screens of one file in e2e/scenes/
 *   npm run look -- --steps my-steps.ts     a walk of your own, in the opened app:
 *                                           export default async ({ phone, server, shot }) => {…}
 *
 *   --brand ostrel      velmora (default), ostrel, zul, daxo
 *   --features a,b      feature list in place of the demo's
 *   --size 360x640      390x844 by default
 *   --start NAME        a state of simulator/server/routes/startingStates.ts; "activeDealer" by default
 *   --params '{"a":1}'  parameters for the opened screens
 *   --out looks/mine    folder for the pictures; "looks" by default
 *   --path ADDRESS      another address than the app's, such as 'app?gallery'
 *   --workers 2         how many screens are opened side by side
 */
import { mkdirSync, readFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { parseArgs } from 'node:util';
import { chromium } from '@playwright/test';
import type { RouteName } from '@/core/navigation/routes.ts';
import type { StartingState } from '../simulator/server/routes/startingStates.ts';
import { launchOptions } from './browser.ts';
import { buildForBrowser } from './build.ts';
import { type Phone, phoneIn, phoneOptions } from './phone.ts';
import { allScenes, showScreen } from './scenes.ts';
import { type Server, startServer } from './server.ts';

/** What a walk of one's own gets. */
export type Walk = { phone: Phone; server: Server; shot: (name: string) => Promise<void> };

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    brand: { type: 'string' },
    features: { type: 'string' },
    size: { type: 'string', default: '390x844' },
    start: { type: 'string' },
    params: { type: 'string' },
    out: { type: 'string', default: 'looks' },
    path: { type: 'string' },
    steps: { type: 'string' },
    workers: { type: 'string', default: String(Math.ceil(availableParallelism() * 0.75)) },
  },
});
const start = values.start as StartingState | undefined;
const [width = 0, height = 0] = values.size.split('x').map(Number);

await buildForBrowser();
mkdirSync(values.out, { recursive: true });
const browser = await chromium.launch(launchOptions());
const fileOf = (name: string) => join(values.out, `${name.replace(/[^\w-]+/g, '-')}.png`);
const taken = new Set<string>();

async function takePicture({ page }: Phone, name: string) {
  await page.screenshot({ path: fileOf(name) });
  taken.add(name);
  console.log(fileOf(name));
}

/** Does the work with a phone and servers of its own. */
async function withPhone<Result>(work: (phone: Phone, server: Server) => Promise<Result>) {
  const [server, page] = await Promise.all([
    startServer(),
    browser.newPage({ ...phoneOptions, viewport: { width, height }, deviceScaleFactor: 2 }),
  ]);
  page.setDefaultTimeout(20_000);
  try {
    return await work(phoneIn(page, server.address, { brand: values.brand, features: values.features }), server);
  } finally {
    await page.close();
    await server.stop();
  }
}

/** Tells under this name what went wrong in the work. */
async function watch(phone: Phone, name: string, work: () => Promise<unknown>) {
  try {
    await work();
  } catch (error) {
    console.error(`✗ ${name}: ${error instanceof Error ? error.stack : error}`);
    process.exitCode = 1;
    await takePicture(phone, `${name} failed`);
  }
  for (const problem of new Set(phone.problems.splice(0))) console.log(`✗ ${name}, in the console: ${problem}`);
}

async function lookAtWalk(phone: Phone, server: Server) {
  const shot = (name: string) => phone.settled().then(() => takePicture(phone, name));
  await (values.path ? phone.page.goto(new URL(values.path, server.address).href) : phone.open(start));
  if (!values.steps) return shot('page');
  const steps = await import(pathToFileURL(resolve(values.steps)).href);
  await steps.default({ phone, server, shot } satisfies Walk);
}

const scenes = allScenes();
const sceneOf = (route: RouteName) => scenes.find((each) => each.route === route)?.scene;

async function wantedRoutes() {
  if (!positionals.length) {
    const all = await withPhone((phone) => phone.open().then(() => phone.bench.run<RouteName[]>('routes')));
    return [...new Set([...all, ...scenes.map(({ route }) => route)])];
  }
  return positionals.flatMap((name) => {
    const ofArea = scenes.filter(({ area }) => area === name).map(({ route }) => route);
    return ofArea.length ? ofArea : (name as RouteName);
  });
}

async function lookAtScreen(phone: Phone, server: Server, route: RouteName) {
  const asked = { ...(start && { start }), ...(values.params && { params: JSON.parse(values.params) }) };
  await watch(phone, route, async () => {
    await showScreen(phone, server, route, { ...sceneOf(route), ...asked });
    await takePicture(phone, route);
    const shown = await phone.route();
    if (shown !== route) console.log(`✗ ${route}: the screen in view is "${shown}"`);
  });
}

/**
 * A scene's preparation changes the servers, so it gets its own. Screens that are merely opened share a page, in which
 * the app starts twice as fast from the second time on.
 */
async function lookAtScreens(routes: RouteName[]) {
  const prepared = routes.filter((route) => sceneOf(route)?.prepare).values();
  const plain = routes.filter((route) => !sceneOf(route)?.prepare).values();
  const worker = async () => {
    for (const route of prepared) await withPhone((phone, server) => lookAtScreen(phone, server, route));
    const first = plain.next().value;
    if (!first) return;
    await withPhone(async (phone, server) => {
      await lookAtScreen(phone, server, first);
      for (const route of plain) await lookAtScreen(phone, server, route);
    });
  };
  await Promise.all(Array.from({ length: Number(values.workers) }, worker));
}

async function makeContactSheet(names: string[]) {
  const cells = names.map((name) => {
    const picture = readFileSync(fileOf(name)).toString('base64');
    return `<figure><img src="data:image/png;base64,${picture}"><figcaption>${name}</figcaption></figure>`;
  });
  const columns = Math.min(names.length, names.length > 12 ? 8 : 6);
  const style = `body{margin:16px;font:14px sans-serif;display:grid;grid-template-columns:repeat(${columns},1fr);gap:16px}
    figure{margin:0}img{width:100%;border:1px solid #ccc}`;
  const sheet = await browser.newPage({ viewport: { width: Math.min(1900, columns * (width + 16)), height: 100 } });
  await sheet.setContent(`<style>${style}</style>${cells.join('')}`);
  await sheet.screenshot({ path: fileOf('contact-sheet'), fullPage: true });
  console.log(fileOf('contact-sheet'));
}

const isWalk = values.steps || values.path;
const routes = isWalk ? [] : await wantedRoutes();
if (isWalk) await withPhone((phone, server) => watch(phone, 'walk', () => lookAtWalk(phone, server)));
else await lookAtScreens(routes);
// Screens are done in any order; the sheet has them as they were asked for.
const inOrder = new Set([...routes.filter((route) => taken.has(route)), ...taken]);
if (inOrder.size > 1) await makeContactSheet([...inOrder]);
await browser.close();
