import { inTime } from '@/core/inTime';
import { randomUuid } from '@/platform/uuid';
import {
  closeLiveConnectionLater,
  holdLiveConnection,
  openLiveConnection,
  sendCommand,
} from '@/server/connectedSystems/liveConnection';
import { type Command, Commands } from '@/server/connectedSystems/protocol';
import { TestReadingSocket } from './readingSocket';
import { requestRun } from './runRequest';
import { stopAtSignOut } from './signOutStop';
import { type Change, type Device, events, type TestState } from './testStates';

/** How long an answer is waited for when the user goes whatever it says. */
const patience = 10_000;

const isDoneInTime = (answer: Promise<boolean>) => inTime(patience, answer).catch(() => false);

/** Runs one system's equipment from afar. The compressor has no protection meanwhile, so every way out stops it. */
export class RemoteTest {
  state: TestState = {};
  private onChange?: () => void;
  private socket?: TestReadingSocket;
  private subscriptionId = '';
  /** The start that is under way. Whoever leaves takes it away, and so calls it off. */
  private attempt?: { run?: ReturnType<typeof requestRun> };
  /** Commands that were sent in leaving a test. Tells whether the equipment has agreed to stop. */
  private leaving = Promise.resolve(true);
  private isDisconnected = false;
  private readonly serialNo: string;

  constructor(serialNo: string) {
    this.serialNo = serialNo;
  }

  /** Holds the live connection until the returned function is called, which also stops what is running. */
  open = (onChange: () => void) => {
    this.onChange = onChange;
    const letGo = holdLiveConnection(this.serialNo);
    const forget = stopAtSignOut(() => this.end());
    return () => {
      this.onChange = undefined;
      void this.abandon().then(() => {
        forget();
        letGo({ isClosed: this.isDisconnected });
      });
    };
  };

  select(device: Device) {
    this.subscriptionId = randomUuid();
    this.change(events.selected(device));
  }

  /** While a test runs, the button of any stage only stops it. */
  async pressStage(stage: number) {
    const { device, waitsFor, isEndedByDevice, stage: running } = this.state;
    if (!device || waitsFor) return;
    if (isEndedByDevice) await this.retry();
    else if (running) await this.stop(stage === running);
    else await this.start(device, stage);
  }

  /** Back to the list. A stop that fails keeps the user here, but only once. */
  async deselect({ isExit = false } = {}) {
    if (this.state.waitsFor) return;
    if (this.state.stage && !this.state.hasFailedToStop) {
      if (!(await this.stop(false))) return;
      await this.disconnect();
    }
    void this.abandon();
    if (isExit) this.change(events.exited);
  }

  /** Stops what runs, and gives the test up whatever the equipment answers. Tells whether it is known to be off. */
  async end() {
    const mayRun = this.mayRun();
    if (mayRun) this.change(events.disconnecting);
    const isOff = await this.abandon();
    this.change(events.disconnected(true));
    return isOff || !mayRun;
  }

  dismissFailure = () => this.change(events.dismissed(this.state));

  loseReadings = () => this.socket?.fail();

  private change(change: Change) {
    this.state = { ...this.state, ...change };
    this.onChange?.();
  }

  private mayRun = () => Boolean(this.state.stage || this.attempt?.run);

  private async send(command: Command) {
    const isDone = (await sendCommand(this.serialNo, command).catch(() => undefined)) === 200;
    if (command === Commands.DisconnectCommand) this.isDisconnected = isDone;
    return isDone;
  }

  private async establishRapidMode() {
    await this.leaving; // a late disconnect would end the new connection
    this.isDisconnected = false;
    const code = await openLiveConnection(this.serialNo).catch(() => undefined);
    closeLiveConnectionLater(this.serialNo); // in case the screen has gone meanwhile
    return code === 200;
  }

  private async start(device: Device, stage: number) {
    const attempt: typeof this.attempt = {};
    this.attempt = attempt;
    this.change(events.starting);
    const isOpen = await this.establishRapidMode();
    if (this.attempt !== attempt) return;

    if (isOpen) attempt.run = requestRun(this.serialNo, device, stage);
    const outcome = await attempt.run;
    if (this.attempt !== attempt) return;
    this.attempt = undefined;

    if (!outcome) return this.change(events.notStarted('thermostat'));
    if (typeof outcome === 'object') return this.change(events.inUse(outcome.minutesInUse));
    if (outcome === 'failed') return this.change(events.notStarted('equipment'));
    if (outcome === 'declined') return this.change(events.notStarted());
    this.change(events.started(stage, Date.now()));
    if (outcome === 'started') this.listen();
    else this.change(events.readingsLost);
  }

  private listen() {
    this.socket = new TestReadingSocket(this.serialNo, this.subscriptionId, {
      onReading: (reading) => this.change(events.read(reading)),
      onFailed: () => this.change(events.readingsLost),
      onCompleted: () => {
        this.leaving = this.complete();
      },
      onEndedByEquipment: () => {
        this.change(events.endedByDevice(Date.now()));
        void this.disconnect();
      },
    });
  }

  /** Only the readings are known to have ended. Unless the equipment agrees to stop, its stage counts as running again. */
  private async complete() {
    const running = this.state;
    this.change(events.completed);
    if (await isDoneInTime(this.send(Commands.ExitCurrentTest))) return true;
    this.attempt = undefined;
    this.change(this.state.device === running.device ? events.stillRunning(running) : events.notStarted('equipment'));
    return false;
  }

  private async stop(keepsTime: boolean) {
    this.socket?.stop();
    this.change(events.stopping(Date.now()));
    const isOff = await this.send(Commands.ExitCurrentTest);
    this.change(isOff ? events.stopped(keepsTime) : events.notStopped);
    return isOff;
  }

  private async disconnect() {
    this.change(events.disconnecting);
    this.change(events.disconnected(await this.send(Commands.DisconnectCommand)));
  }

  private async retry() {
    this.change(events.retrying);
    this.change(events.retried(await this.establishRapidMode()));
  }

  /** Gives the test up at once; the commands follow. */
  private abandon() {
    const run = this.attempt?.run;
    if (this.mayRun()) this.leaving = this.sendBothCommands(run);
    this.attempt = undefined;
    this.change(events.deselected);
    return this.leaving;
  }

  private async sendBothCommands(run?: ReturnType<typeof requestRun>): Promise<boolean> {
    this.socket?.stop();
    const mayHaveStarted = run?.then((outcome) => outcome === 'started' || outcome === 'unanswered');
    const isOff = await isDoneInTime(this.send(Commands.ExitCurrentTest));
    await isDoneInTime(this.send(Commands.DisconnectCommand));
    if (!mayHaveStarted) return isOff;

    // The commands may have overtaken the run request, so they follow it once more.
    return isDoneInTime(
      mayHaveStarted.then(async (mayRun) => {
        if (!mayRun) return true;
        await openLiveConnection(this.serialNo).catch(() => undefined);
        return this.sendBothCommands();
      }),
    );
  }
}
