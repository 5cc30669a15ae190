import { constants } from '@/core/constants';
import { dispatch, getState } from '@/core/store/storeAccess';
import { radio } from '@/platform/ble';
import type { RadioState } from '@/platform/ble/types';
import { equipmentModule, paced } from '@/platform/equipmentModule';
import type { Bytes } from '../../bytes/codecs';
import { setModuleType } from '../bluetoothSlice';
import type { BusName, ModuleType } from '../bus/busAddresses';
import { commandFor, type EquipmentCommand, type EquipmentFrame, readCommand } from '../bus/frames';
import { table1Block4 } from '../records/blockDecoders';
import { startDiscovery, stopDiscovery } from './discovery';
import { reportLinkProblem } from './linkProblems';
import { isIncompatible } from './nativeErrors';
import { exchange } from './replyAssembly';
import { Ended, pause, unlessEnded } from './waits';

const keepAlivePeriod = 30_000;

type Session = {
  serial: string;
  /** Ends whatever still waits for this module. */
  end: AbortController;
  keepAlive?: ReturnType<typeof setTimeout>;
  stopWatch?: () => void;
};

/** There is one at a time. */
let session: Session | undefined;
/** Settles when the last batch in line has ended. */
let line: Promise<unknown> = Promise.resolve();

const sessionWith = (serial: string) => (session?.serial === serial ? session : undefined);

function forgetSession() {
  const ended = session;
  session = undefined;
  clearTimeout(ended?.keepAlive);
  ended?.stopWatch?.();
  ended?.end.abort();
}

async function openSession(serial: string) {
  if (session && session.serial !== serial) await TRModule2.closeSession();
  const isNew = !session;
  session ??= { serial, end: new AbortController() };
  const opening = session;
  try {
    await equipmentModule.startSession(serial);
  } catch (error) {
    if (session !== opening) throw new Ended();
    if (isNew) forgetSession();
    throw error;
  }
  if (session === opening) return opening;
  // It was stopped while it opened: the native module may have got that too early.
  if (!sessionWith(serial)) await equipmentModule.stopSession(serial).catch(() => undefined);
  throw new Ended();
}

async function keepAlive(serial: string, destination: BusName | undefined) {
  try {
    await TRModule2.sendCommandsSynchronously(
      [readCommand(destination || 'bluetoothModule', 7, 2)],
      serial,
      destination,
    );
  } catch (error) {
    if (error instanceof Ended) return;
    void TRModule2.closeSession();
    reportLinkProblem(getState().bluetooth.moduleType && isIncompatible(error) ? 'notCompatible' : 'linkLost');
  }
}

async function noticeRadioState(state: RadioState) {
  if (state === 'PoweredOn' || state === 'Resetting' || TRModule2.hasHandledStateChange) return;
  TRModule2.hasHandledStateChange = true;
  void TRModule2.closeSession();
  await pause(500);
  reportLinkProblem('bluetoothOff');
}

/**
 * The only way to an equipment Bluetooth module. It runs one command at a time and keeps the session alive in between.
 * Whatever waits for a module when its session is stopped rejects with `Ended`.
 */
export const TRModule2 = {
  /** Runs when the user has read that the link is gone. */
  onDisconnect: null as (() => void) | null,
  /** From the moment Bluetooth goes off until the user has read so. */
  hasHandledStateChange: false,

  isAuthorized: () => equipmentModule.isAuthorized(),
  authorize: (key: string) => equipmentModule.authorize(key),
  requestSync: () => equipmentModule.requestSync(),
  logout: () => equipmentModule.logout(),
  requestGeolocationSync: () => equipmentModule.requestGeolocationSync(),
  stopDiscovery,
  startDiscovery,
  commandFor,

  async install(
    activation: { deviceName: string; onProgressStateChanged: (progress: { state: number }) => void },
    serial: string,
  ) {
    const stopListening = equipmentModule.on('installProgressStateChanged', activation.onProgressStateChanged);
    await equipmentModule.install(activation.deviceName, serial).finally(stopListening);
  },

  /** For batches only, which look it up anew for each command. */
  sendCommand: (frame: EquipmentFrame, serial: string) => exchange(frame, serial, sessionWith(serial)?.end.signal),

  async startSession(serial: string, keepAliveDestination?: BusName) {
    const open = await openSession(serial);
    open.stopWatch?.();
    open.stopWatch = radio.watchState(noticeRadioState);
    TRModule2.queueKeepAliveCommand(serial, keepAliveDestination);
  },

  stopSession(serial: string) {
    if (sessionWith(serial)) forgetSession();
    return equipmentModule.stopSession(serial);
  },

  /** Stops the session that is open, if any, and never rejects. */
  async closeSession() {
    if (session) await TRModule2.stopSession(session.serial).catch(() => undefined);
  },

  /** Batches wait in line. Gives the payloads in the order of the commands: `refused` for a read that was. */
  sendCommandsSynchronously<const Commands extends readonly EquipmentCommand[]>(
    commands: Commands,
    serial: string,
    keepAliveDestination?: BusName,
  ) {
    const own = sessionWith(serial);
    const batch = line.then(async () => {
      if (!own) throw new Error('There is no session with this module');
      clearTimeout(own.keepAlive);
      try {
        const payloads: Bytes[] = [];
        for (const command of commands) {
          const send = () => TRModule2.sendCommand(commandFor(command), serial);
          payloads.push(await unlessEnded(own.end.signal, send));
        }
        return payloads as { -readonly [Index in keyof Commands]: Bytes };
      } finally {
        if (session === own) TRModule2.queueKeepAliveCommand(serial, keepAliveDestination);
      }
    });
    line = batch.catch(() => undefined);
    return batch;
  },

  /** A module ends a session in which nothing is said. Does nothing when there is none with this module. */
  queueKeepAliveCommand(serial: string, destination?: BusName) {
    const open = sessionWith(serial);
    if (!open) return;
    clearTimeout(open.keepAlive);
    open.keepAlive = setTimeout(() => keepAlive(serial, destination), paced(keepAlivePeriod));
  },

  /** Gives a board time between two batches. Like them, it ends with the session. */
  pauseInSession: (milliseconds: number) => pause(milliseconds, session?.end.signal),

  /** Until the next batch ends: for a module that is expected to be silent. */
  stopKeepAlive: () => clearTimeout(session?.keepAlive),

  /**
   * Opens a session only to learn the module's type. After a failure the caller closes it. A module that refuses to tell
   * counts as an outdoor one, but only under that name: the other kind may refuse the indoor name.
   */
  async startSessionWithDeviceCheck(serial: string, destination: ModuleType): Promise<ModuleType> {
    await openSession(serial);
    const identity = readCommand(destination, 1, 4);
    const [payload] = await TRModule2.sendCommandsSynchronously([identity], serial);
    await TRModule2.sendCommandsSynchronously([identity, identity], serial);
    const { INDOOR, ORIGINAL } = constants.BLUETOOTH_MODULE_TYPES;
    const { softwareReleaseNumberChannel: release } = table1Block4(payload);
    if (release === undefined && destination === INDOOR) throw new Error('The module has refused the indoor name');
    const type = release?.startsWith(constants.DELUXE_BTM_PART_NUMBER) ? INDOOR : ORIGINAL;
    dispatch(setModuleType(type));
    await TRModule2.stopSession(serial);
    return type;
  },
};

/** Reads one block, in a batch of its own. */
export async function readBlock(serial: string, command: EquipmentCommand, keepAliveDestination?: BusName) {
  const [payload] = await TRModule2.sendCommandsSynchronously([command], serial, keepAliveDestination);
  return payload;
}
