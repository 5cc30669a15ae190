/**
 * `npm run bench`: what the app costs, as counts and ratios that don't depend on the machine. Fails when one grows.
 *
 *   npm run bench                 all figures
 *   npm run bench -- account      those of the files in benchmarks/ whose names begin with "account"
 *
 * `<area>.bench.ts(x)` is counted under Jest, `<area>.spec.ts` is measured in the running app.
 */
import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { command } from './commands.ts';

const areas = process.argv.length > 2 ? process.argv.slice(2) : [''];
const wanted = readdirSync('benchmarks').filter((name) => areas.some((area) => name.startsWith(area)));
const filesOf = (kind: RegExp) => wanted.filter((name) => kind.test(name)).map((name) => `benchmarks/${name}`);

const jest = ['--testMatch=**/benchmarks/*.bench.ts?(x)', '--runInBand', '--reporters=./test/reporter.js'];
const kinds = [
  { files: filesOf(/\.bench\.tsx?$/), runner: command('jest', ...jest, '--runTestsByPath') },
  { files: filesOf(/\.spec\.ts$/), runner: command('playwright', 'test', '--config=benchmarks') },
].filter(({ files }) => files.length);

if (!kinds.length) console.log(`No file in benchmarks/ begins with "${areas.join('" or "')}"`);
const ends = kinds.map(({ files, runner }) => spawnSync(process.execPath, [...runner, ...files], { stdio: 'inherit' }));
process.exitCode = ends.length && ends.every(({ status }) => status === 0) ? 0 : 1;
