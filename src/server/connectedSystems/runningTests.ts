/**
 * Which systems run a remote test, by the serial number of their wall control. The compressor has no protection
 * meanwhile, so a test counts as running until the equipment has agreed to stop, whatever screen is open by then.
 */
import { inTime } from '@/core/inTime';
import { getState } from '@/core/store/storeAccess';
import { watchNetwork } from '@/platform/network';
import type { UserDetails } from '../user/userSlice';
import type { TestEquipmentRecord } from './customerQueries';
import { holdLiveConnection, isLongOver, overLiveConnection, sendCommand } from './liveConnection';
import { Commands } from './protocol';
import { requestRun } from './runRequest';

export type RunningTest = {
  device: TestEquipmentRecord;
  stage: number;
  startedAt: number;
  /** Who has started it, or has seen it run since. Nothing is sent for it in anybody else's session. */
  user?: UserDetails | null;
  /** It was told to stop. Until it agrees, it is told again whenever the network returns. */
  isToStop?: boolean;
};

const tests = new Map<string, RunningTest>();
const watchers = new Set<(isLost: boolean) => void>();

/** The last request of each system to start a test. */
const starts = new Map<string, Promise<unknown>>();

/** The stops that are under way. They never reject. */
const stops = new Map<RunningTest, Promise<void>>();

/** How long the equipment's answer is waited for, and how long by a sign-out. One that comes later still counts. */
const patience = 10_000;
const signOutPatience = 3000;

const ignore = () => undefined;

const presentUser = () => getState().user.userDetails;

export const runningTest = (id: string) => tests.get(id);

/** Whether the present user may stop what runs there. */
export const isOwnTest = (id: string) => tests.get(id)?.user === presentUser();

/** For whoever sees a test that was left running, perhaps by the user before. */
export function takeOverTest(id: string) {
  const test = recentTest(id);
  if (test) test.user = presentUser();
  return test;
}

/** `isLost` when the present user's test was given up: nobody knows whether its equipment is off. */
export function watchRunningTests(onChange: (isLost: boolean) => void) {
  watchers.add(onChange);
  return () => void watchers.delete(onChange);
}

function keep(id: string, test?: RunningTest, isLost = false) {
  if (test) tests.set(id, test);
  else tests.delete(id);
  for (const tell of watchers) tell(isLost);
}

/** Gives up a test that is long over: its screen would have left it after half an hour. */
function recentTest(id: string) {
  const test = tests.get(id);
  if (!test || !isLongOver(test.startedAt)) return test;
  keep(id, undefined, isOwnTest(id));
}

/** For equipment that has ended its test itself. */
export const forgetTest = (id: string) => keep(id);

/** What the next start has to wait for. One that was given up could still arrive, and take its place. */
export async function endEarlierTests(id: string) {
  await starts.get(id);
  await stopTest(id);
}

/** It counts as running from the request on, unless that is refused. */
export async function startTest(id: string, device: TestEquipmentRecord, stage: number) {
  watchForReturns();
  const before = tests.get(id);
  const test = { device, stage, startedAt: Date.now(), user: presentUser() };
  keep(id, test);
  const request = requestRun(id, device, stage);
  starts.set(id, request);
  const outcome = await request;
  // A new one, for which no earlier stop counts: that may have overtaken the request.
  if (outcome === 'started' || outcome === 'unanswered') keep(id, { ...test });
  else if (tests.get(id) === test) keep(id, before);
  return outcome;
}

/** Tells whether the equipment is known to be off. Never rejects, and ends within seconds. */
export async function stopTest(id: string) {
  if (!tests.has(id)) return true;
  const test = recentTest(id);
  if (!test) return false;
  const letGo = holdLiveConnection(id);
  const stop = stops.get(test) ?? inTime(patience, sendStop(id, test)).catch(ignore);
  stops.set(test, stop);
  await stop;
  stops.delete(test);
  letGo();
  return tests.get(id) !== test;
}

async function sendStop(id: string, test: RunningTest) {
  const isWanted = () => tests.get(id) === test && isOwnTest(id);
  async function send() {
    if (!isWanted()) return;
    test.isToStop = true;
    const code = await sendCommand(id, Commands.ExitCurrentTest);
    if (code === 200 && tests.get(id) === test) forgetTest(id);
  }
  await send().catch(ignore);
  // Perhaps only the live connection had ended.
  if (isWanted()) await overLiveConnection(id, send);
}

/** The last try of a session that ends. Never rejects, and ends within seconds. */
export async function stopAllTests() {
  await inTime(signOutPatience, Promise.all([...tests.keys()].map(stopTest))).catch(ignore);
}

async function stopAgain(id: string, test: RunningTest) {
  await stops.get(test); // sent without a network
  if (test.isToStop && tests.get(id) === test && isOwnTest(id)) await stopTest(id);
}

let isWatching = false;

function watchForReturns() {
  if (isWatching) return;
  isWatching = true;
  let wasOnline = true;
  watchNetwork((isOnline) => {
    if (isOnline && !wasOnline) for (const [id, test] of tests) void stopAgain(id, test);
    wasOnline = isOnline;
  });
}
