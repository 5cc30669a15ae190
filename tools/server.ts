// Simulated servers with switches and data of their own, as runs, looks and benchmarks steer them.
import { fork } from 'node:child_process';
import { once } from 'node:events';
import type { Fault } from '../simulator/server/control.ts';
import type { Mail } from '../simulator/server/mailbox.ts';
import type { LoggedRequest } from '../simulator/server/server.ts';
import { appFolder } from './build.ts';

type Switches = { slow?: number; faults?: Fault[] } & Record<string, unknown>;

export async function startServer(folder = appFolder) {
  const execArgv = ['--no-warnings', '--import', './simulator/hooks.mjs'];
  // Hundreds of these start in one `npm test`: what one has compiled serves the next.
  const env = { ...process.env, NODE_COMPILE_CACHE: '.cache/node' };
  const child = fork('simulator/apart.ts', [folder], { execArgv, env });
  const ended = once(child, 'exit');
  const address = await new Promise<string>((started, failed) => {
    child.once('message', started);
    ended.then(() => failed(new Error("The simulated servers didn't start")), failed);
  });

  /** Asks one of the simulator's own addresses below `/sim/`; with a body, by POST. */
  async function ask<Answer>(path: string, body?: object) {
    const answer = await fetch(`${address}/sim/${path}`, body && { method: 'POST', body: JSON.stringify(body) });
    if (!answer.ok) throw new Error(`/sim/${path} answers ${answer.status}`);
    return (await answer.json()) as Answer;
  }

  return {
    address,
    ask,
    /** Sets switches of `control.ts` and of `addSwitches`; the others stay. */
    set: (switches: Switches) => ask('control', switches),
    /** What the app has asked for since the log was cleared, oldest first; all of it, or where the path matches. */
    requests: async (path: string | RegExp = '') =>
      (await ask<LoggedRequest[]>('log')).filter((request) =>
        typeof path === 'string' ? request.path.includes(path) : path.test(request.path),
      ),
    clearLog: () => ask('log/clear', {}),
    /** Newest first. */
    mails: () => ask<Mail[]>('mails'),
    async stop() {
      if (child.connected) child.disconnect();
      await ended;
    },
  };
}

export type Server = Awaited<ReturnType<typeof startServer>>;
