/** The simulated thermostats and the cloud that issues their keys, on Jest's clock. */
import { makeStore } from '@/app/store/makeStore';
import { bench } from '@/platform/bench.web';
import { graphqlClient } from '@/server/connectedSystems/client';
import { bleService } from '@/thermostat/link/bleService';
import { connectToEltOverBle } from '@/thermostat/link/connectThermostat';
import { endSession } from '@/thermostat/link/session';
import { type ThermostatName, thermostats } from '../simulator/devices/thermostats';
import { resolvers } from '../simulator/server/graphql/sessionKeys';

/** Call once in a test file: each test gets a new store, new thermostats, a fake clock and a cloud that answers. */
export function withThermostats() {
  beforeEach(() => {
    jest.useFakeTimers();
    makeStore();
    jest.spyOn(graphqlClient, 'query').mockImplementation(async ({ variables }) => ({
      data: { querySessionKeybyWallControl: resolvers.querySessionKeybyWallControl?.(variables as never, {} as never) },
    }));
    bench.clearLeft();
  });

  afterEach(async () => {
    await endSession();
    await jest.advanceTimersByTimeAsync(30_000);
    const first = {
      thermostatFault: null,
      thermostatOmits: null,
      thermostatDropsAfter: null,
      grantedMtu: 200,
      bluetooth: 'on',
    };
    for (const [name, value] of Object.entries(first)) bench.set(name, value);
    bench.run('resetThermostats');
    jest.restoreAllMocks();
    jest.useRealTimers();
  });
}

/** Moves the clock until the work is done, and gives what it gives. */
export async function done<Result>(work: Promise<Result> | undefined) {
  let isDone = false;
  const settle = () => {
    isDone = true;
  };
  Promise.resolve(work).then(settle, settle);
  for (let steps = 0; !isDone; steps++) {
    if (steps === 6000) throw new Error('Still not done after a minute');
    await jest.advanceTimersByTimeAsync(10);
  }
  return work;
}

export const idOf = (name: ThermostatName) => thermostats[name].code.replace(/..(?!$)/g, '$&:');

export async function connect(name: ThermostatName) {
  if (!bleService.peripherals.has(idOf(name))) await done(bleService.scan(() => {}));
  await done(connectToEltOverBle({ bleService, id: idOf(name) }));
}

export const thermostatState = (name: ThermostatName) =>
  bench.run('thermostatState', name) as { isConnected: boolean; settings: Record<string, unknown> };

/** What the thermostats have done since the last call, oldest first: "89AB: keepAlive". */
export function takeLog() {
  const lines = bench.left('Thermostat').map(({ title }) => title);
  bench.clearLeft();
  return lines.reverse();
}
