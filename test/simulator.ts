/**
 * Runs the simulated servers beside a test, so that it sends real requests. Import this before the app's own modules:
 * they read the servers' address while they load.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { runInThisContext } from 'node:vm';
import type { Fault } from '../simulator/server/control';
import type { LoggedRequest } from '../simulator/server/server';

// Several test runs may share a machine. From 32768 on the system hands out ports to whoever connects somewhere.
const port = 20_000 + (process.pid % 12_000);
const address = `http://localhost:${port}`;
Object.defineProperty(globalThis, 'location', { value: new URL(address), configurable: true, writable: true });

// Under Jest the phone's way to the network leads nowhere: take Node's own.
for (const name of ['fetch', 'Request', 'Response', 'Headers']) {
  Object.defineProperty(globalThis, name, { value: runInThisContext(name), configurable: true, writable: true });
}

const program = `
  import { startSimulator } from './simulator/server/server.ts';
  await startSimulator({ port: ${port} });
  console.log('ready');
`;

let server: ChildProcess;

const post = (path: string, body: object = {}) =>
  fetch(`${address}/sim/${path}`, { method: 'POST', body: JSON.stringify(body) });

export const simulator = {
  start: () =>
    new Promise<void>((ready, failed) => {
      const options = ['--disable-warning=ExperimentalWarning', '--import', './simulator/hooks.mjs'];
      server = spawn(process.execPath, [...options, '--input-type=module', '-e', program], {
        stdio: ['ignore', 'pipe', 'inherit'],
      });
      server.stdout?.once('data', () => ready());
      server.once('exit', () => failed(new Error('The simulated servers have ended')));
    }),
  stop: async () => {
    // The next test file of this process needs the same port.
    if (server.kill()) await once(server, 'close');
  },
  /** Sets switches; whatever isn't named goes back to its first value, but thermostats connect at once. */
  set: (switches: { faults?: Fault[] } & Record<string, unknown> = {}) =>
    post('control', { reset: true, activationTakes: 0, ...switches }),
  /** Holds the answer to the next request back until `happening` is over. */
  beforeNextAnswer(happening: () => unknown) {
    const send = globalThis.fetch;
    globalThis.fetch = async (...request) => {
      globalThis.fetch = send;
      const answer = await send(...request);
      await happening();
      return answer;
    };
  },
  /** The requests since the last call, oldest first. */
  takeRequests: async () => (await (await post('log/clear')).json()) as LoggedRequest[],
};
