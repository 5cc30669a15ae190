// `npm run android`, `npm run ios`: a debug build that talks to the simulated servers of `npm start`. Variables that
// are set hold over the development values. Option: --port 4000, as `npm start` printed it
import { spawn, spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { command } from './commands.ts';
import { developmentEnvironment } from './developmentEnvironment.ts';

const { values, positionals } = parseArgs({
  options: { port: { type: 'string', default: '4000' } },
  allowPositionals: true,
});
const [platform = 'android'] = positionals;
const env = { ...developmentEnvironment(Number(values.port)), ...process.env };

/** The one that Expo takes: two versions would keep ending each other's server. */
function findAdb() {
  const named = process.env.ANDROID_HOME || process.env.ANDROID_SDK_ROOT;
  const usual = ['Library/Android/sdk', 'Android/Sdk', 'Android/sdk', 'AppData/Local/Android/Sdk'];
  const folders = named ? [named] : usual.map((folder) => join(homedir(), folder));
  const sdk = folders.find((folder) => existsSync(folder));
  return sdk ? join(sdk, 'platform-tools/adb') : 'adb';
}

/** Each phone's "localhost" then leads to this machine. What fails here, Expo names: it does the same for its port. */
function reversePort(adb: string) {
  const port = `tcp:${values.port}`;
  // A phone without a cable may be listed and no longer answer.
  const ask = (...args: string[]) => spawnSync(adb, args, { encoding: 'utf8', timeout: 10_000 }).stdout ?? '';
  for (const [, phone = ''] of ask('devices').matchAll(/^(.+)\tdevice$/gm)) ask('-s', phone, 'reverse', port, port);
}

const prebuild = command('expo', 'prebuild', '--no-clean', '--platform', platform);
const { status } = spawnSync(process.execPath, prebuild, { stdio: 'inherit', env });
if (status !== 0) process.exit(status ?? 1);

if (platform === 'android') {
  const adb = findAdb();
  reversePort(adb);
  // Expo may yet start an emulator, and a phone forgets the port when it is unplugged.
  setInterval(reversePort, 2000, adb);
}
const build = spawn(process.execPath, command('expo', `run:${platform}`), { stdio: 'inherit', env });
build.on('exit', (code) => process.exit(code ?? 1));
