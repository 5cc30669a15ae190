// `npm test`: every check, side by side where they don't need each other. `npm run check` leaves out bundles and browser.
import { execFile } from 'node:child_process';
import { parseArgs, promisify, stripVTControlCharacters } from 'node:util';
import { buildForBrowser, exportBundle } from './build.ts';
import { command, type Program } from './commands.ts';
import { engineFaults } from './engine.ts';
import { importFaults, projectSources } from './floors.ts';
import { installedLibraryFaults } from './libraries.ts';
import { checkNativeProjects } from './nativeProjects.ts';

const { values } = parseArgs({ options: { quick: { type: 'boolean' } } });
const execute = promisify(execFile);

/** Runs an installed command and answers its words; they are shown only when it fails. */
async function run(name: Program, ...args: string[]) {
  const env = { ...process.env, CI: '1', FORCE_COLOR: process.stdout.isTTY ? '1' : '0' };
  return (await execute(process.execPath, command(name, ...args), { env, maxBuffer: 1e8 })).stdout;
}

/** The last "12 passed" or "3 failed" of a test runner's summary. */
function countIn(words: string, outcome: 'passed' | 'failed') {
  const counts = stripVTControlCharacters(words).matchAll(new RegExp(`(?:^ *|, )(\\d+) ${outcome}\\b`, 'gm'));
  return Number([...counts].at(-1)?.[1] ?? 0);
}

const total = { passed: 0, failed: 0 };
const failedSteps: string[] = [];

/** A step counts as its tests do, or as one where it has none. */
async function step(name: string, work: () => Promise<unknown>) {
  const began = Date.now();
  let isPassed = true;
  const words = await work().then(String, (error) => {
    isPassed = false;
    return error.stdout === undefined ? String(error) : error.stdout + error.stderr;
  });
  total.passed += countIn(words, 'passed') || Number(isPassed);
  total.failed += isPassed ? 0 : countIn(words, 'failed') || 1;
  console.log(`${isPassed ? '✓' : '✗'} ${name}  ${Math.round((Date.now() - began) / 1000)} s`);
  if (!isPassed) {
    failedSteps.push(name);
    console.log(`\n${words}\n`);
  }
  return isPassed;
}

async function expectNone(faults: string[]) {
  if (faults.length) throw new Error(faults.join('\n'));
}

async function inBrowser() {
  if (!(await step('browser bundle', buildForBrowser))) return;
  await step('whole app in a browser', () => run('playwright', 'test', '--workers=75%', '--reporter=dot'));
}

/** The phone bundles need much memory: one after the other, beside everything else. */
async function forPhones() {
  const asPhones = ['--config', 'test/phones/jest.config.js', '--silent', '--reporters', './test/reporter.js'];
  await step('main road as android and ios', () => run('jest', ...asPhones));
  await step('android bundle', () => exportBundle('android', 'dist/android'));
  await step('ios bundle', () => exportBundle('ios', 'dist/ios'));
  await step('android and ios projects', checkNativeProjects);
}

await Promise.all([
  step('types', () => run('tsc', '--noEmit')),
  step('lint', () => run('biome', 'check', '--error-on-warnings', '.')),
  step('imports', async () => expectNone(importFaults(projectSources()))),
  step("what the phones' engine lacks", async () => expectNone(engineFaults(projectSources()))),
  step('versions of libraries', async () => expectNone(installedLibraryFaults())),
  step('unit and screen tests', () => run('jest', '--silent', '--reporters', './test/reporter.js')),
  ...(values.quick ? [] : [inBrowser(), forPhones()]),
]);

if (failedSteps.length) console.log(`\nFailed: ${failedSteps.join(', ')}`);
console.log(`\n${total.passed} passed, ${total.failed} failed`);
process.exitCode = failedSteps.length ? 1 : 0;
