// Builds the app for the browser, when a source is newer than the last build.
import { execFile } from 'node:child_process';
import { readdirSync, rmSync, statSync, utimesSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { promisify } from 'node:util';
import { command } from './commands.ts';

const run = promisify(execFile);
const sources = ['src', 'simulator', 'index.ts', 'app.config.ts', 'metro.config.js', 'package.json', 'tsconfig.json'];

const newest = (path: string): number => {
  const found = statSync(path, { throwIfNoEntry: false });
  if (!found) return 0;
  if (!found.isDirectory()) return /\.test\.tsx?$/.test(path) ? 0 : found.mtimeMs;
  return Math.max(found.mtimeMs, ...readdirSync(path).map((name) => newest(join(path, name))));
};

/** Exports one platform's bundle into the folder; throws with the bundler's own words. */
export async function exportBundle(platform: 'web' | 'android' | 'ios', folder: string, environment = {}) {
  try {
    return await run(process.execPath, command('expo', 'export', '--platform', platform, '--output-dir', folder), {
      env: { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', ...environment },
      maxBuffer: 1e8,
    });
  } catch (error) {
    const { stdout, stderr } = error as { stdout: string; stderr: string };
    throw new Error(`The ${platform} bundle can't be built.\n${stdout}${stderr}`);
  }
}

export const appFolder = resolve('dist/web');

/** Brings the browser build in `appFolder` up to date. */
export async function buildForBrowser() {
  const stamp = join(appFolder, '.built');
  const built = statSync(stamp, { throwIfNoEntry: false })?.mtimeMs ?? 0;
  const began = new Date();
  if (built < Math.max(...sources.map(newest))) {
    rmSync(stamp, { force: true });
    await exportBundle('web', appFolder);
    writeFileSync(stamp, '');
    // A source that was changed while the bundler ran is newer than this.
    utimesSync(stamp, began, began);
  }
}
