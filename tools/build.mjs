// Builds the app for the browser, when a source is newer than the last build.
import { execFile } from 'node:child_process';
import { readdirSync, rmSync, statSync, utimesSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { command } from './commands.mjs';

const run = promisify(execFile);
const sources = [
  'src',
  'simulator/devices',
  'index.ts',
  'app.config.ts',
  'metro.config.js',
  'package.json',
  'tsconfig.json',
];

const newest = (path) => {
  const found = statSync(path, { throwIfNoEntry: false });
  if (!found) return 0;
  if (!found.isDirectory()) return /\.test\.tsx?$/.test(path) ? 0 : found.mtimeMs;
  return Math.max(found.mtimeMs, ...readdirSync(path).map((name) => newest(join(path, name))));
};

/** Exports one platform's bundle into the folder; throws with the bundler's own words. */
export async function exportBundle(platform, folder, environment = {}) {
  try {
    return await run(process.execPath, command('expo', 'export', '--platform', platform, '--output-dir', folder), {
      env: { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', ...environment },
      maxBuffer: 1e8,
    });
  } catch (error) {
    throw new Error(`The ${platform} bundle can't be built.\n${error.stdout}${error.stderr}`);
  }
}

/** The folder with an up-to-date browser build. */
export async function browserBuild(folder = 'dist/web') {
  const stamp = join(folder, '.built');
  const built = statSync(stamp, { throwIfNoEntry: false })?.mtimeMs ?? 0;
  const began = new Date();
  if (built < Math.max(...sources.map(newest))) {
    rmSync(stamp, { force: true });
    await exportBundle('web', folder);
    writeFileSync(stamp, '');
    // A source that was changed while the bundler ran is newer than this.
    utimesSync(stamp, began, began);
  }
  return folder;
}
