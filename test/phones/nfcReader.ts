/** The native half of the NFC library, held to a simulated board. Each phone has only its own system's functions. */
import { Platform } from 'react-native';
import { developmentValues } from '@/platform/buildConfiguration/developmentValues';
import { boards } from '../../simulator/devices/boards';
import { controlBoard } from '../../simulator/devices/controlBoard';
import { withCallbacks } from './withCallbacks';

export const board = controlBoard(boards.twoStage, developmentValues.SALT ?? '');

const technology = Platform.OS === 'ios' ? 'mifare' : 'NfcA';
export const session = { isOpen: false };

function exchange(frame: number[]) {
  if (!session.isOpen) throw 'no tech request available';
  const answer = board.chip.exchange(frame);
  if (!answer) throw 'transceive fail';
  return answer;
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
const ios = { sendMifareCommand: exchange, setAlertMessage: nothing };

export const nfcReader = {
  addListener: nothing,
  removeListeners: nothing,
  ...withCallbacks({
    ...(Platform.OS === 'ios' ? ios : android),
    start: nothing,
    isSupported: () => true,
    requestTechnology(wanted: string[]) {
      session.isOpen = wanted.includes(technology);
      board.chip.touch();
      return session.isOpen ? technology : null;
    },
    getTag: () => ({ id: board.chip.id }),
    cancelTechnologyRequest() {
      session.isOpen = false;
    },
  }),
};
