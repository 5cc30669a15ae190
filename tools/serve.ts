// `npm start`: builds the app where needed, starts the simulated servers, and opens the phone frame in the browser.
// `npm run dev` does the same with live reloading. Options: --port 4000, --no-open
import { spawn } from 'node:child_process';
import { setTimeout } from 'node:timers/promises';
import { parseArgs } from 'node:util';
import { startSimulator } from '../simulator/server/server.ts';
import { appFolder, buildForBrowser } from './build.ts';
import { command } from './commands.ts';

const { values } = parseArgs({
  options: { port: { type: 'string' }, 'no-open': { type: 'boolean' }, live: { type: 'boolean' } },
});

function openBrowser(address: string) {
  const [program, ...args]: [string, ...string[]] =
    process.platform === 'darwin'
      ? ['open', address]
      : process.platform === 'win32'
        ? ['cmd', '/c', 'start', '', address]
        : ['xdg-open', address];
  // A machine without a browser still has the printed address.
  spawn(program, args, { stdio: 'ignore', detached: true })
    .on('error', () => {})
    .unref();
}

/** The bundler's development server, which sends each change to the page. */
async function startBundler() {
  const livePort = 19_000 + Math.floor(Math.random() * 1000);
  const args = command('expo', 'start', '--localhost', '--port', String(livePort));
  const env = { ...process.env, BROWSER: 'none', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', CI: '' };
  const bundler = spawn(process.execPath, args, { stdio: ['ignore', 'ignore', 'inherit'], env });
  process.on('exit', () => bundler.kill());
  bundler.on('exit', () => {
    console.error('The bundler has ended, and the simulated servers with it.');
    process.exit(1);
  });
  while (!(await fetch(`http://localhost:${livePort}`).catch(() => false))) await setTimeout(200);
  return { livePort };
}

async function prepare() {
  console.log('Preparing the app …');
  if (values.live) return startBundler();
  await buildForBrowser();
  return { appFolder };
}

// A signal that nobody handles would end this without the "exit" that ends the bundler.
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit());

const app = await prepare();
const simulator = await startSimulator({ port: Number(values.port ?? 4000), ...app }).catch((error) => {
  // Windows refuses access to the ports that it has reserved.
  if (!['EADDRINUSE', 'EACCES'].includes(error.code)) throw error;
  return startSimulator(app);
});
console.log(`The app is at ${simulator.address}   (Ctrl-C ends it)`);
if (!values['no-open'] && process.stdout.isTTY) openBrowser(simulator.address);
