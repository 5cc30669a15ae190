/**
 * Which systems run a remote test, by the serial number of their wall control. The compressor has no protection
 * meanwhile, so a test counts as running until the equipment has agreed to stop, whatever screen is open by then.
 */
import { inTime } from '@/core/inTime';
import { getState } from '@/core/store/storeAccess';
import { watchNetwork } from '@/platform/network';
import { checkTokenExpiryAndRefreshTokens } from '../tokens/idToken';
import type { TestEquipmentRecord } from './customerQueries';
import { holdLiveConnection, openLiveConnection, sendCommand } from './liveConnection';
import { Commands } from './protocol';
import { requestRun } from './runRequest';

export type RunningTest = {
  device: TestEquipmentRecord;
  stage: number;
  startedAt: number;
  /** It was told to stop. Until it agrees, it is told again whenever the network returns. */
  isToStop?: boolean;
};

const tests = new Map<string, RunningTest>();
const watchers = new Set<() => void>();

/** The stops that are under way. They never reject. */
const stops = new Map<string, Promise<void>>();

/** How long the equipment's answer is waited for, and how long by a sign-out. One that comes later still counts. */
const patience = 10_000;
const signOutPatience = 3000;

const ignore = () => undefined;

export const runningTest = (id: string) => tests.get(id);

export function watchRunningTests(onChange: () => void) {
  watchers.add(onChange);
  return () => void watchers.delete(onChange);
}

function keep(id: string, test?: RunningTest) {
  if (test) tests.set(id, test);
  else tests.delete(id);
  for (const tell of watchers) tell();
}

/** For equipment that has ended its test itself. */
export const forgetTest = (id: string) => keep(id);

/** It counts as running from the request on, unless that is refused. What ran before is stopped first. */
export async function startTest(id: string, device: TestEquipmentRecord, stage: number) {
  watchForReturns();
  await stopTest(id);
  const before = tests.get(id);
  const test = { device, stage, startedAt: Date.now() };
  keep(id, test);
  const outcome = await requestRun(id, device, stage);
  // Even after a stop that was accepted meanwhile: it may have overtaken the request.
  if (outcome === 'started' || outcome === 'unanswered') keep(id, test);
  else if (tests.get(id) === test) keep(id, before);
  return outcome;
}

/** Tells whether the equipment is known to be off. Never rejects, and ends within seconds. */
export async function stopTest(id: string) {
  const test = tests.get(id);
  if (!test) return true;
  const letGo = holdLiveConnection(id);
  const stop = stops.get(id) ?? inTime(patience, sendStop(id, test)).catch(ignore);
  stops.set(id, stop);
  await stop;
  stops.delete(id);
  letGo();
  return tests.get(id) !== test;
}

async function sendStop(id: string, test: RunningTest) {
  // Perhaps it was only out of reach.
  if (test.isToStop) await openLiveConnection(id).catch(ignore);
  if (tests.get(id) !== test || !getState().user.idToken) return;
  test.isToStop = true;
  const code = await sendCommand(id, Commands.ExitCurrentTest);
  if (code === 200 && tests.get(id) === test) forgetTest(id);
}

/** The last try of a session that ends. Never rejects, and ends within seconds. */
export async function stopAllTests() {
  await inTime(signOutPatience, Promise.all([...tests.keys()].map(stopTest))).catch(ignore);
  for (const test of tests.values()) test.isToStop = false;
}

async function stopAgain(id: string) {
  await stops.get(id); // sent without a network
  if (!tests.get(id)?.isToStop) return;
  if ((await checkTokenExpiryAndRefreshTokens().catch(ignore)) !== null) await stopTest(id);
}

let isWatching = false;

function watchForReturns() {
  if (isWatching) return;
  isWatching = true;
  let wasOnline = true;
  watchNetwork((isOnline) => {
    if (isOnline && !wasOnline) for (const id of tests.keys()) void stopAgain(id);
    wasOnline = isOnline;
  });
}
