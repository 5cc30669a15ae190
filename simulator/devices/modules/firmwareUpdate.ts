/** Table 7 of a module: it takes firmware files, installs them board by board, and restarts after its own. */
import { crc16ccitt } from '@/equipment/bluetooth/firmware/crc16ccitt';
import { FileStatus, UpdateState, yes } from '@/equipment/bluetooth/firmware/updateProtocol';
import { splitVersion, type Version, versionText } from '@/equipment/bluetooth/firmware/versions';
import * as records from '@/equipment/bluetooth/records/table7';
import { bytesToHex } from '@/equipment/bytes/codecs';
import type { Blocks, BoardFirmware } from './blocks';
import type { ModulePlan } from './modulePlans';
import type { Surroundings } from './surroundings';

/**
 * `firmware` is the plan's own object, not a copy, so a version set by an install shows wherever
 * that object is read. `stored` is there only once a file has arrived whole.
 */
type Slot = { firmware: BoardFirmware; status: number; progress: number; stored?: Version };
/**
 * `next` is the sequence number expected next. `size` and `crc` stay 0 until block 7/5 is written.
 */
type Incoming = { slot: Slot; version: Version; size: number; crc: number; bytes: number[]; next: number };

/** Milliseconds. */
const times = { board: 20_000, module: 6000, restart: 40_000 };

/**
 * A mismatch is reported twice, as transfer error and as failure reason. A sequence error shows
 * only in the transfer status, an unknown device only as failure reason.
 */
const crcMismatch = 1;
const sequenceError = 3;
const invalidDevice = 6;

/**
 * An update goes from idle to receiving with 7/3, to ready with the last good chunk on 7/12, to
 * installing with 7/11, and back to idle. The handlers share the variables below, and most of them
 * act only in the state that suits them.
 */
export function firmwareUpdateBlocks(plan: ModulePlan, { updateTrouble, paced, goAway }: Surroundings): Blocks {
  const slotOf = (firmware: BoardFirmware): Slot => ({ firmware, status: FileStatus.none, progress: 0 });
  const isOutdoors = plan.type === 'bluetoothModule';
  const btm = slotOf(plan.firmware.btm);
  // Indoors these two are the primary and secondary control, yet they are reported in the `pcm`
  // and `vfd` fields all the same.
  const first = slotOf(isOutdoors ? plan.firmware.pcm : plan.firmware.primaryControl);
  const second = slotOf(isOutdoors ? plan.firmware.vfd : plan.firmware.secondaryControl);
  // This order must match the install commands of 7/11. The module itself comes last, so its
  // restart follows the other boards.
  const slots = [first, second, btm];

  let state: number = UpdateState.idle;
  let failureReason = 0;
  let file: Incoming | undefined;
  // Once set it stops the transfer: later chunks are dropped and the ready flag stays 0 until
  // `clear` runs.
  let error = 0;
  /** For so many more answers the flash takes no chunk. */
  let busyAnswers = 0;
  // Counts every chunk that arrives, also those dropped, unlike `next`.
  let chunks = 0;

  function clear() {
    for (const slot of slots) Object.assign(slot, { status: FileStatus.none, progress: 0, stored: undefined });
    state = UpdateState.idle;
    file = undefined;
    failureReason = error = busyAnswers = 0;
  }

  function announce(data: readonly number[]) {
    if (state === UpdateState.installing) return;
    const { fwAbortCmd, fwUpdateAvailableFlag, targetDeviceIdentifier, ...version } = records.table7Block3.decode(data);
    // From idle a new round begins and old results go. Otherwise the files already stored are
    // kept, so several boards can get theirs before one install.
    if (fwAbortCmd === yes || state === UpdateState.idle) clear();
    if (fwUpdateAvailableFlag !== yes) return;
    const slot = slots.find(({ firmware }) => firmware.partNumber === targetDeviceIdentifier);
    const { majorVersion: major, minorVersion: minor } = version;
    // An unknown part number leaves no file. The state still becomes receiving, but without a file
    // the ready flag cannot rise and chunks are ignored.
    file = slot && { slot, version: { major, minor }, size: 0, crc: 0, bytes: [], next: 0 };
    failureReason = slot ? 0 : invalidDevice;
    state = UpdateState.receiving;
    chunks = 0;
  }

  function transferStatus() {
    const isBusy = busyAnswers > 0;
    // Each answer uses up one, the reply to a chunk included. After a count of 3, that reply and
    // two more say busy, and the next can say ready.
    if (isBusy) busyAnswers -= 1;
    return records.table7Block6.encode({
      fileTxReadyFlag: Number(Boolean(file?.size) && state === UpdateState.receiving && !error && !isBusy),
      fileTxSequenceNumber: file?.next,
      fileTxProgress: file?.size ? Math.floor((100 * file.bytes.length) / file.size) : 0,
      fileTxError: error,
    });
  }

  function takeChunk(incoming: Incoming, data: readonly number[]) {
    const { fileTxSequenceNumber, length, bytes } = records.fileChunk.decode(data);
    const trouble = updateTrouble();
    chunks += 1;
    if (fileTxSequenceNumber !== incoming.next) error = sequenceError;
    if (typeof trouble === 'number' && chunks === 3) error = trouble;
    // Every fourth arrival is dropped and `next` stays, so the sender has to repeat that chunk.
    if (error || (trouble === 'repeatedChunk' && chunks % 4 === 0)) return;

    // The last chunk may be shorter than its record, so only `length` bytes count.
    incoming.bytes.push(...bytes.slice(0, length));
    incoming.next += 1;
    const missing = incoming.size - incoming.bytes.length;
    // Never right before the last chunk: a phone takes that for the end of the file.
    if (trouble === 'busyFlash' && chunks % 20 === 2 && missing > bytes.length) busyAnswers = 3;
    if (missing > 0) return;
    // Too many bytes fail just as a wrong checksum does.
    if (missing < 0 || crc16ccitt(incoming.bytes) !== incoming.crc) {
      error = failureReason = crcMismatch;
      return;
    }
    incoming.slot.stored = incoming.version;
    state = UpdateState.readyToInstall;
  }

  const after = (milliseconds: number) => new Promise((over) => setTimeout(over, paced(milliseconds)));

  async function install(chosen: Slot[]) {
    // Read once, so a switch flipped during the install changes nothing until the next one.
    const trouble = updateTrouble();
    // Set before the first wait, so an announcement or a second install command is turned away
    // from here on.
    state = UpdateState.installing;
    for (const slot of chosen) slot.status = FileStatus.waiting;
    for (const slot of chosen) {
      slot.status = FileStatus.installing;
      for (slot.progress = 0; slot.progress < 100; slot.progress += 5) {
        // Twenty steps of 5 percent: 1000 milliseconds each for a board and 300 for the module,
        // before pacing.
        await after((slot === btm ? times.module : times.board) / 20);
      }
      // A board chosen without a stored file fails, and the others still go on.
      if (!slot.stored || (trouble === 'boardFails' && slot === chosen[0])) {
        slot.status = FileStatus.failed;
        continue;
      }
      const { major, minor } = slot.stored;
      const isDrive = isOutdoors && slot === second;
      // The drive writes its version as hex digits, so 2 and 10 become "020A"; the others use
      // `versionText`.
      slot.firmware.version = isDrive ? bytesToHex([major, minor]).toUpperCase() : versionText(slot.stored);
      slot.status = FileStatus.installed;
      if (slot === btm) goAway(trouble === 'neverBack' ? Number.POSITIVE_INFINITY : times.restart);
    }
    // The slots keep their status and progress, so the outcome can be read until the next
    // announcement clears it.
    state = UpdateState.idle;
  }

  const installed = (prefix: string, { firmware, status, progress }: Slot) => {
    const { major, minor } = splitVersion(firmware.version);
    return {
      [`${prefix}MajorVersionNumber`]: major,
      [`${prefix}MinorVersionNumber`]: minor,
      [`${prefix}FileStatus`]: status,
      [`${prefix}InstallProgress`]: progress,
    };
  };

  return {
    '7/3': { write: (data) => void announce(data) },
    '7/4': {
      read: () =>
        records.table7Block4.encode({
          fwUpdateBusyFlag: Number(state === UpdateState.installing),
          fwUpdateState: state,
          fwUpdateFailureReason: failureReason,
        }),
    },
    '7/5': {
      write(data) {
        const { fileTxCmd, fileTxSize, fileTxCrc } = records.table7Block5.decode(data);
        // Ignored unless a file was announced first. From here the transfer status can say ready.
        if (file && fileTxCmd === 1) Object.assign(file, { size: fileTxSize, crc: fileTxCrc });
        return [];
      },
    },
    '7/6': { read: transferStatus },
    '7/10': {
      read: () =>
        records.table7Block10.encode({
          ...installed('btm', btm),
          ...installed('pcm', first),
          ...installed('vfd', second),
        }),
    },
    '7/11': {
      write(data) {
        const { pcmInstallCmd, vfdInstallCmd, btmInstallCmd } = records.table7Block11.decode(data);
        const commands = [pcmInstallCmd, vfdInstallCmd, btmInstallCmd];
        // Not awaited: the write is answered at once, and progress is read from 7/4 and 7/10.
        if (state === UpdateState.readyToInstall) void install(slots.filter((_, index) => commands[index] === yes));
        return [];
      },
    },
    '7/12': {
      write(data) {
        // A chunk at any other time is ignored but still gets the current status as its reply.
        if (file && state === UpdateState.receiving) takeChunk(file, data);
        return transferStatus();
      },
    },
  };
}
