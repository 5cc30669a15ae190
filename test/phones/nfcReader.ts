/** The native half of the NFC library, held to a simulated board. Each phone has only its own system's functions. */
import { Platform } from 'react-native';
import { developmentValues } from '@/platform/buildConfiguration/developmentValues';
import { boards } from '../../simulator/devices/boards';
import { controlBoard } from '../../simulator/devices/controlBoard';
import { withCallbacks } from './withCallbacks';

export const board = controlBoard(boards.twoStage, developmentValues.SALT ?? '');

const isIos = Platform.OS === 'ios';
const technology = isIos ? 'mifare' : 'NfcA';
export const session = { isOpen: false };

/** What each phone's half says when there is no session, and when the tag is silent or gone. */
const errors = isIos
  ? { noSession: 'Not even registered', noAnswer: 'NFCError:100' }
  : { noSession: 'no tech request available', noAnswer: 'transceive fail' };

function exchange(frame: number[]) {
  if (!session.isOpen) throw errors.noSession;
  const answer = board.chip.exchange(frame);
  if (!answer) throw errors.noAnswer;
  return answer;
}

function endSession() {
  if (isIos && !session.isOpen) throw errors.noSession;
  session.isOpen = false;
}

const nothing = () => {};
const android = {
  transceive: exchange,
  isEnabled: () => true,
  hasTagEventRegistration: () => false,
  registerTagEvent: nothing,
  unregisterTagEvent: nothing,
  getTimeout: () => 618,
  setTimeout: nothing,
};
const ios = { sendMifareCommand: exchange, setAlertMessage: nothing, invalidateSessionWithError: endSession };

export const nfcReader = {
  addListener: nothing,
  removeListeners: nothing,
  ...withCallbacks({
    ...(isIos ? ios : android),
    start: nothing,
    isSupported: () => true,
    requestTechnology(wanted: string[]) {
      session.isOpen = wanted.includes(technology);
      board.chip.touch();
      return session.isOpen ? technology : null;
    },
    getTag: () => ({ id: board.chip.id }),
    cancelTechnologyRequest: endSession,
  }),
};
