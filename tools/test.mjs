// `npm test`: every check, side by side where they don't need each other. `npm run check` leaves out bundles and browser.
import { execFile } from 'node:child_process';
import { resolve } from 'node:path';
import { parseArgs, promisify } from 'node:util';
import '../simulator/hooks.mjs';
import { browserBuild, exportBundle } from './build.mjs';
import { command } from './commands.mjs';

const { values } = parseArgs({ options: { quick: { type: 'boolean' } } });
const execute = promisify(execFile);

/** Runs an installed command; its words are shown only when it fails. */
const run = (name, ...args) =>
  execute(process.execPath, command(name, ...args), {
    env: { ...process.env, CI: '1', FORCE_COLOR: process.stdout.isTTY ? '1' : '0' },
    maxBuffer: 1e8,
  });

const results = [];

async function step(name, work) {
  const began = Date.now();
  let error;
  try {
    await work();
  } catch (thrown) {
    error = thrown;
  }
  const seconds = Math.round((Date.now() - began) / 1000);
  results.push({ name, passed: !error });
  console.log(`${error ? '✗' : '✓'} ${name}  ${seconds} s`);
  if (error) console.log(`\n${error.stdout ?? ''}${error.stderr ?? error.stack ?? error}\n`);
  return !error;
}

const checks = [
  step('types', () => run('tsc', '--noEmit')),
  step('lint', () => run('biome', 'check', '--error-on-warnings', '.')),
  step('imports', async () => {
    const { importFaults, projectSources } = await import('./floors.ts');
    const faults = importFaults(projectSources());
    if (faults.length) throw faults.join('\n');
  }),
  step('unit and screen tests', () => run('jest', '--silent', '--reporters', './test/reporter.js')),
];

if (!values.quick) {
  const browser = step('browser bundle', () => browserBuild()).then(
    async (isBuilt) =>
      isBuilt &&
      step('whole app in a browser', async () => {
        const { runWholeApp } = await import('../e2e/run.mjs');
        await runWholeApp(resolve('dist/web'));
      }),
  );
  // The phone bundles need much memory: one after the other, beside everything else.
  const phones = step('android bundle', () => exportBundle('android', 'dist/android')).then(() =>
    step('ios bundle', () => exportBundle('ios', 'dist/ios')),
  );
  checks.push(browser, phones);
}

await Promise.all(checks);
const failed = results.filter(({ passed }) => !passed).map(({ name }) => name);
console.log(
  failed.length ? `\nFailed: ${failed.join(', ')}` : `\nAll passed: ${results.map(({ name }) => name).join(', ')}`,
);
process.exitCode = failed.length ? 1 : 0;
