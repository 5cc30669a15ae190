// `npm start`: builds the app where needed, starts the simulated servers, and opens the phone frame in the browser.
// Options: --port 4000, --no-open
import { spawn } from 'node:child_process';
import { resolve } from 'node:path';
import { parseArgs } from 'node:util';
import '../simulator/hooks.mjs';
import { browserBuild } from './build.mjs';

const { values } = parseArgs({ options: { port: { type: 'string' }, 'no-open': { type: 'boolean' } } });

function openBrowser(address) {
  const [command, ...args] =
    process.platform === 'darwin'
      ? ['open', address]
      : process.platform === 'win32'
        ? ['cmd', '/c', 'start', '', address]
        : ['xdg-open', address];
  // A machine without a browser still has the printed address.
  spawn(command, args, { stdio: 'ignore', detached: true })
    .on('error', () => {})
    .unref();
}

const { startSimulator } = await import('../simulator/server/server.ts');

console.log('Preparing the app …');
const appFolder = resolve(await browserBuild());
const wanted = Number(values.port ?? 4000);
let simulator;
try {
  simulator = await startSimulator({ port: wanted, appFolder });
} catch (error) {
  if (error.code !== 'EADDRINUSE') throw error;
  simulator = await startSimulator({ appFolder });
}
console.log(`The app is at ${simulator.address}   (Ctrl-C ends it)`);
if (!values['no-open'] && process.stdout.isTTY) openBrowser(simulator.address);

for (const signal of ['SIGINT', 'SIGTERM']) {
  process.on(signal, async () => {
    await simulator.close();
    process.exit(0);
  });
}
