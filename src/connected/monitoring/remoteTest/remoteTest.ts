import { inTime } from '@/core/inTime';
import { randomUuid } from '@/platform/uuid';
import {
  closeLiveConnectionLater,
  holdLiveConnection,
  openLiveConnection,
  sendCommand,
} from '@/server/connectedSystems/liveConnection';
import { Commands } from '@/server/connectedSystems/protocol';
import {
  endEarlierTests,
  forgetTest,
  runningTest,
  startTest,
  stopTest,
  takeOverTest,
  watchRunningTests,
} from '@/server/connectedSystems/runningTests';
import { endTest, leaveTest } from './leaveTest';
import { TestReadingSocket } from './readingSocket';
import { type Change, type Device, events, type TestState } from './testStates';

/** How long the user is kept for the end of the live connection. */
const patience = 10_000;

/** One system's remote test as its screen shows it. What runs is known to `runningTests`, and outlives the screen. */
export class RemoteTest {
  state: TestState = {};
  private onChange?: () => void;
  private socket?: TestReadingSocket;
  private subscriptionId = '';
  readonly serialNo: string;

  constructor(serialNo: string) {
    this.serialNo = serialNo;
  }

  /**
   * Shows the test that was left running, if there is one, and holds the live connection. The returned function lets go,
   * and stops what is shown.
   */
  open = (onChange: () => void) => {
    this.onChange = onChange;
    const letGo = holdLiveConnection(this.serialNo);
    const unwatch = watchRunningTests(() => {
      takeOverTest(this.serialNo); // perhaps a late start of the user before
      if (!this.running) this.stopReadings();
    });
    const running = takeOverTest(this.serialNo);
    if (running) this.select(running.device);
    return () => {
      this.onChange = undefined;
      unwatch();
      letGo();
      void this.leave();
    };
  };

  select = (device: Device) => {
    this.subscriptionId = randomUuid();
    this.change(events.selected(device));
    if (!this.running) return;
    this.change(events.started(this.running.startedAt));
    this.listen();
  };

  /** While the shown device is tested, the button of any stage only stops it. */
  async pressStage(stage: number) {
    const { device, waitsFor, isEndedByDevice } = this.state;
    if (!device || waitsFor) return;
    if (isEndedByDevice) await this.retry();
    else if (this.running) await this.stop(stage === this.running.stage);
    else await this.start(device, stage);
  }

  /** Back to the list. A stop that fails keeps the user here, but only once. */
  async deselect({ isExit = false } = {}) {
    const { device, waitsFor } = this.state;
    if (waitsFor) return;
    if (this.running && !this.running.isToStop) {
      const isOff = await this.stop(false);
      // Perhaps the test ends with the connection.
      if (isOff === false) sendCommand(this.serialNo, Commands.DisconnectCommand).catch(() => {});
      if (!isOff) return;
      await this.disconnect();
      if (this.state.device !== device) return;
    }
    void this.leave();
    if (isExit) this.change(events.exited);
  }

  /** Gives the shown test up at once; the stop follows. Tells whether the system's equipment is known to be off. */
  async leave() {
    const { running } = this;
    this.socket?.stop();
    this.change(events.deselected);
    return running ? leaveTest(this.serialNo) : !runningTest(this.serialNo);
  }

  dismissFailure = () => this.change(events.dismissed(Boolean(this.running)));

  loseReadings = () => this.socket?.fail();

  /** The test of the shown device. Another one of the system may have been left running. */
  private get running() {
    const running = runningTest(this.serialNo);
    return running?.device.device === this.state.device?.device ? running : undefined;
  }

  private change(change: Change) {
    this.state = { ...this.state, ...change };
    this.onChange?.();
  }

  /** Of equipment that no longer runs they would say nothing about the test. */
  private stopReadings() {
    this.socket?.stop();
    if (this.state.reading) this.change(events.read());
  }

  private async establishRapidMode() {
    const code = await openLiveConnection(this.serialNo).catch(() => undefined);
    closeLiveConnectionLater(this.serialNo); // in case the screen has gone meanwhile
    return code === 200;
  }

  private async start(device: Device, stage: number) {
    const isLeft = () => this.state.device !== device;
    this.change(events.endingLastTest);
    await endEarlierTests(this.serialNo);
    if (isLeft()) return;
    this.change(events.starting);
    const isOpen = await this.establishRapidMode();
    if (isLeft()) return;
    if (!isOpen) return this.change(events.notStarted('thermostat'));

    const outcome = await startTest(this.serialNo, device, stage);
    // The stop of whoever has left meanwhile may have overtaken the start.
    if (isLeft()) return void endTest(this.serialNo);
    if (typeof outcome === 'object') return this.change(events.inUse(outcome.minutesInUse));
    if (outcome === 'failed') return this.change(events.notStarted('equipment'));
    if (outcome === 'declined') return this.change(events.notStarted());
    this.change(events.started(Date.now()));
    if (outcome === 'started') this.listen();
    else this.change(events.readingsLost);
  }

  private listen() {
    this.socket = new TestReadingSocket(this.serialNo, this.subscriptionId, {
      onReading: (reading) => this.change(events.read(reading)),
      onFailed: () => this.change(events.readingsLost),
      onCompleted: () => void this.complete(),
      onEndedByEquipment: () => {
        forgetTest(this.serialNo);
        this.change(events.endedByDevice);
        void this.disconnect();
      },
    });
  }

  /** Only the readings are known to have ended. */
  private async complete() {
    this.change(events.completed);
    const isOff = await stopTest(this.serialNo);
    if (!isOff && this.running) this.change(events.notStopped);
  }

  private stop(keepsTime: boolean) {
    this.socket?.stop();
    return this.wait(events.stopping, stopTest(this.serialNo), (isOff) =>
      isOff ? events.stopped(keepsTime) : events.notStopped,
    );
  }

  private disconnect() {
    const disconnecting = inTime(patience, sendCommand(this.serialNo, Commands.DisconnectCommand));
    return this.wait(
      events.disconnecting,
      disconnecting.catch(() => undefined),
      (code) => events.disconnected(code === 200),
    );
  }

  private retry() {
    return this.wait(events.retrying, this.establishRapidMode(), events.retried);
  }

  /** Gives the answer, or nothing when the device was left meanwhile: then the answer changes nothing. */
  private async wait<Answer>(waiting: Change, answering: Promise<Answer>, answered: (answer: Answer) => Change) {
    const { device } = this.state;
    this.change(waiting);
    const answer = await answering;
    if (this.state.device !== device) return undefined;
    this.change(answered(answer));
    return answer;
  }
}
