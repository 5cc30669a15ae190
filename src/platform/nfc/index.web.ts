import { type BoardName, boards } from '../../../simulator/devices/boards';
import { type ControlBoard, controlBoard } from '../../../simulator/devices/controlBoard';
import { benchAction, benchSwitch, noteLeaving } from '../bench.web';
import { buildConfiguration } from '../buildConfiguration/index.web';
import { deviceInfo } from '../deviceInfo/index.web';
import { hideSheet, showSheet } from '../phoneSheet.web';
import { type Nfc, NfcEnded } from './types';

/** "on", "off", or "missing" in a phone that has no NFC. */
const radio = benchSwitch('nfc', 'on');
/** The board that the phone is held to; null for none. */
const inReach = benchSwitch<BoardName | null>('board', 'twoStage');
const isPowered = benchSwitch('boardPower', false);
/** The board wants another password than this build knows. */
const hasForeignPassword = benchSwitch('foreignPassword', false);
/** The phone slips off after so many frames, once. */
const pullAwayAfter = benchSwitch<number | null>('pullAwayAfter', null);
/** Milliseconds that a frame takes. A real one takes about as long. */
const frameTime = benchSwitch('nfcFrameTime', 15);

/** What lies on the bench. Memory lasts as long as the page. */
const made = new Map<BoardName | null, ControlBoard>();

function boardNamed(name: BoardName) {
  const known = made.get(name);
  if (known) return known;
  const board = controlBoard(boards[name], buildConfiguration.SALT ?? '');
  board.setPower(isPowered.get());
  made.set(name, board);
  return board;
}

/** Does something to the board in reach, such as letting its furnace run. */
export const withBoard = <T>(act: (board: ControlBoard) => T) => {
  const name = inReach.get();
  return name ? act(boardNamed(name)) : undefined;
};

/** A board that isn't made yet gets its power then. */
const supply = () => made.get(inReach.get())?.setPower(isPowered.get());
isPowered.watch(supply);
inReach.watch(supply);
benchAction('runFurnace', () => {
  withBoard((board) => board.run());
  supply(); // it was switched off
});
benchAction('selfTests', () => withBoard((board) => board.selfTests()));
benchAction('damageSection', (name: Parameters<ControlBoard['flipBit']>[0]) =>
  withBoard((board) => board.flipBit(name)),
);
benchAction('resetBoards', () => made.clear());

/** The board touched in this session. */
let contact: { name: BoardName; board: ControlBoard } | undefined;
/** What was sent to it so far. */
let frames: number[][] = [];
benchAction('nfcFrames', () => frames);

let endWait: ((reason: NfcEnded) => void) | undefined;
/** An iPhone's sheet can be cancelled at any time. */
let isCancelled = false;

const pause = (milliseconds: number) =>
  milliseconds > 0 ? new Promise((resolve) => setTimeout(resolve, milliseconds)) : undefined;

const isIphone = () => deviceInfo.systemName !== 'Android';

async function exchange(frame: number[]) {
  await pause(frameTime.get());
  if (isCancelled) throw new NfcEnded('cancelled');
  if (!contact || contact.name !== inReach.get() || frames.length === pullAwayAfter.get()) {
    if (contact) pullAwayAfter.set(null);
    contact = undefined;
    throw new Error('Tag was lost.');
  }
  frames.push(frame);
  if (hasForeignPassword.get() && frame[0] === 0x1b) return [0];
  return contact.board.chip.exchange(frame);
}

export const nfc: Nfc = {
  isSupported: async () => radio.get() !== 'missing',
  isEnabled: async () => radio.get() === 'on',
  openSettings: () => noteLeaving('Opened', 'NFC settings'),

  async waitForTag(message) {
    isCancelled = false;
    if (isIphone()) {
      showSheet(message, () => {
        isCancelled = true;
        endWait?.(new NfcEnded('cancelled'));
      });
    }
    const name = await new Promise<BoardName>((resolve, reject) => {
      const look = () => {
        const found = inReach.get();
        if (found) resolve(found);
      };
      const stop = inReach.watch(look);
      endWait = (reason) => {
        stop();
        reject(reason);
      };
      look();
    });
    endWait = undefined;
    contact = { name, board: boardNamed(name) };
    contact.board.chip.touch();
    frames = [];
    await pause(frameTime.get() * 40);
  },
  async readTagId() {
    if (!contact) throw new Error('No tag');
    return contact.board.chip.id;
  },
  async send(frame) {
    const answer = await exchange(frame);
    if (!answer) throw new Error('transceive fail');
    return answer;
  },
  sendUnanswered: async (frame) => (await exchange(frame)) ?? [],
  setMessage: (message) => {
    if (isIphone()) showSheet(message);
  },
  close(problem) {
    endWait?.(new NfcEnded('cancelled'));
    contact = undefined;
    hideSheet(problem);
  },
};

benchAction('timeOutNfc', () => endWait?.(new NfcEnded('timedOut')));
