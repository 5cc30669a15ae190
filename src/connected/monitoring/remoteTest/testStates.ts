/** What the screen of a remote test shows, and what each event makes of it. */
import type { TestEquipmentRecord } from '@/server/connectedSystems/customerQueries';
import type { TestReading } from './readingMessages';

export type Device = TestEquipmentRecord;

export type TestState = {
  /** Without one the list of equipment shows. */
  device?: Device;
  /** The latest one, for as long as more can follow. */
  reading?: TestReading;
  waitsFor?: 'lastTest' | 'start' | 'stop' | 'retry';
  /** What couldn't be reached; shown until it is dismissed. */
  failure?: 'equipment' | 'thermostat';
  /** A stage of the shown device has been started. */
  hasRun?: boolean;
  isEndedByDevice?: boolean;
  /** Until another user's test ends. */
  minutesInUse?: number;
  /** Where the elapsed time begins. */
  startedAt?: number;
  /** The server has ended the readings. The elapsed time counts on. */
  isCompleted?: boolean;
};

/** What an event changes. */
export type Change = Partial<TestState>;

const noTime: Change = { startedAt: undefined, isCompleted: false };
const answered: Change = { waitsFor: undefined };

export const events = {
  /** A copy each time: what was asked for one visit to a device is no longer answered in the next. */
  selected: (device: Device) => ({ device: { ...device } }),
  /** A test that the device has ended, and another user's, are still told of at the next device. */
  deselected: { ...answered, ...noTime, device: undefined, reading: undefined, hasRun: false },
  exited: { isEndedByDevice: false, minutesInUse: 0 },

  endingLastTest: { ...noTime, waitsFor: 'lastTest' },
  starting: { waitsFor: 'start' },
  started: (startedAt: number) => ({ ...answered, startedAt, hasRun: true, minutesInUse: 0 }),
  notStarted: (failure?: TestState['failure']) => ({ ...answered, failure }),
  inUse: (minutesInUse: number) => ({ ...answered, minutesInUse }),

  read: (reading?: TestReading) => ({ reading }),
  readingsLost: { reading: undefined, failure: 'equipment' },
  completed: { reading: undefined, isCompleted: true },
  endedByDevice: { reading: undefined, isEndedByDevice: true },

  stopping: { waitsFor: 'stop', reading: undefined, isCompleted: false },
  stopped: (keepsTime: boolean) => ({ ...answered, ...(!keepsTime && noTime) }),
  notStopped: { ...answered, failure: 'equipment' },
  disconnecting: { waitsFor: 'stop' },
  disconnected: (isDone: boolean) => ({ ...answered, ...(!isDone && { failure: 'equipment' as const }) }),

  retrying: { waitsFor: 'retry' },
  retried: (isOpen: boolean) => ({ ...answered, isEndedByDevice: false, failure: isOpen ? undefined : 'thermostat' }),
  dismissed: (isRunning: boolean) => ({ failure: undefined, ...(!isRunning && noTime) }),
} satisfies Record<string, Change | ((...given: never[]) => Change)>;
