/** The states of a remote test, and what each event makes of them. */
import type { TestEquipmentRecord } from '@/server/connectedSystems/customerQueries';
import type { TestReading } from './readingMessages';

export type Device = TestEquipmentRecord;

export type TestState = {
  /** Without one the list of equipment shows. */
  device?: Device;
  /** The stage that runs, or may be running. It stays until the equipment has agreed to stop. */
  stage?: number;
  /** The latest one, for as long as more can follow. */
  reading?: TestReading;
  waitsFor?: 'start' | 'stop' | 'retry';
  /** What couldn't be reached; shown until it is dismissed. */
  failure?: 'equipment' | 'thermostat';
  hasFailedToStop?: boolean;
  isConcluded?: boolean;
  isEndedByDevice?: boolean;
  /** Until another user's test ends. */
  minutesInUse?: number;
  /** The elapsed time lies between these two. It counts on while the second is missing. */
  startedAt?: number;
  stoppedAt?: number;
};

/** What an event changes. */
export type Change = Partial<TestState>;

const noTime: Change = { startedAt: undefined, stoppedAt: undefined };
const answered: Change = { waitsFor: undefined };
const over: Change = { stage: undefined, reading: undefined, hasFailedToStop: false, isConcluded: true };
const notStopped: Change = { ...answered, failure: 'equipment', hasFailedToStop: true, stoppedAt: undefined };

export const events = {
  selected: (device: Device) => ({ device }),
  /** A test that the device has ended, and another user's, are still told of at the next device. */
  deselected: { ...over, ...noTime, device: undefined, isConcluded: false },
  exited: { isEndedByDevice: false, minutesInUse: 0 },

  starting: { ...noTime, waitsFor: 'start' },
  started: (stage: number, now: number) => ({ ...answered, stage, startedAt: now, minutesInUse: 0 }),
  notStarted: (failure?: TestState['failure']) => ({ ...answered, failure }),
  inUse: (minutesInUse: number) => ({ ...answered, minutesInUse }),

  read: (reading: TestReading) => ({ reading }),
  readingsLost: { reading: undefined, failure: 'equipment' },
  /** The elapsed time counts on. */
  completed: over,
  endedByDevice: (now: number) => ({ ...over, isEndedByDevice: true, stoppedAt: now }),

  stopping: (now: number) => ({ waitsFor: 'stop', reading: undefined, stoppedAt: now }),
  stopped: (keepsTime: boolean) => ({ ...answered, ...over, ...(!keepsTime && noTime) }),
  notStopped,
  stillRunning: ({ stage, startedAt }: TestState) => ({ ...notStopped, stage, startedAt }),
  disconnecting: { waitsFor: 'stop' },
  disconnected: (isDone: boolean) => ({ ...answered, failure: isDone ? undefined : 'equipment' }),

  retrying: { waitsFor: 'retry' },
  retried: (isOpen: boolean) => ({ ...answered, isEndedByDevice: false, failure: isOpen ? undefined : 'thermostat' }),
  dismissed: ({ stage }: TestState) => ({ failure: undefined, ...(!stage && noTime) }),
} satisfies Record<string, Change | ((...given: never[]) => Change)>;
