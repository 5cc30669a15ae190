/** The one place where a session with a thermostat starts and ends. */
import { Mutex } from 'async-mutex';
import { thermostatConstants } from '@/core/constants/thermostatConstants';
import { dispatch, getState } from '@/core/store/storeAccess';
import { central } from '@/platform/ble';
import {
  endThermostatSession,
  setConnectedPeripheral,
  setIntervalId,
  setIsDisconnecting,
  setShowKeepAliveErrorModal,
  setThermostatSerialNumber,
  type ThermostatPeripheral,
} from '../thermostatSlice';
import { bleService } from './bleService';
import { LinkFailure } from './commandResult';

type Session = {
  id: string;
  keepAlive: () => void;
  /** Only while it is `open` is a dropped link news to the user. */
  phase: 'opening' | 'open' | 'leaving';
  end: PromiseWithResolvers<void>;
  hasRefused?: boolean;
  stopWatching: () => void;
};

let session: Session | undefined;

/** Where commands wait for their turn. The end of a session sends them all away. */
export const line = new Mutex(new LinkFailure('notConnected'));

function stopKeepAlive() {
  const { intervalId } = getState().thermostat;
  if (intervalId !== null) clearInterval(intervalId);
}

function startKeepAlive({ keepAlive }: Session) {
  stopKeepAlive();
  dispatch(setIntervalId(Number(setInterval(keepAlive, thermostatConstants.BLE_KEEP_ALIVE_INTERVAL))));
}

/** Records a thermostat whose radio link stands. The handshake is still to come. */
export function startSession({ id, name }: ThermostatPeripheral, keepAlive: () => void) {
  session?.stopWatching();
  const stopWatching = central.onDisconnect((dropped) => dropped === id && void loseSession());
  session = { id, keepAlive, phase: 'opening', end: Promise.withResolvers(), stopWatching };
  startKeepAlive(session);
  dispatch(setConnectedPeripheral({ id, name }));
  dispatch(setIsDisconnecting(false));
}

/** The handshake is done. */
export function openSession() {
  if (session) session.phase = 'open';
}

/** A disconnect is about to be sent: the thermostat will drop the link, and rightly so. */
export function leaveSession() {
  if (session) session.phase = 'leaving';
  dispatch(setIsDisconnecting(true));
  stopKeepAlive();
}

/** The disconnect came to nothing: the thermostat is still there. */
export function resumeSession() {
  dispatch(setIsDisconnecting(false));
  openSession();
  if (session) startKeepAlive(session);
}

/** The thermostat refuses to be left. It may do so once: the answer tells whether this was the first time. */
export function noteRefusal() {
  const isFirst = !session?.hasRefused;
  if (session) session.hasRefused = true;
  return isFirst;
}

export const sessionEnd = async () => session?.end.promise;

/** The app counts as disconnected at once; the promise is for the radio link. It never rejects. */
export async function endSession() {
  const ended = session;
  session = undefined;
  stopKeepAlive();
  line.cancel();
  dispatch(endThermostatSession());
  if (!ended) return;
  ended.stopWatching();
  ended.end.resolve();
  await bleService.disconnect(ended.id);
}

/** The link has dropped, or the thermostat no longer answers. Its serial number stays for the dealer link. */
export function loseSession() {
  if (session?.phase === 'open') dispatch(setShowKeepAliveErrorModal(true));
  return endSession();
}

/** Ends the session once the user has been told of its failure, so that no dialog tells it again. */
export function dismissSession() {
  if (getState().thermostat.showKeepAliveErrorModal) {
    dispatch(setShowKeepAliveErrorModal(false));
    dispatch(setThermostatSerialNumber(''));
  }
  return endSession();
}
