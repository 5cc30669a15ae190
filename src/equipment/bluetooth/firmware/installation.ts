/** Has a module install the files that it holds, follows it through its restart, and checks what the boards then run. */
import type { Bytes } from '../../bytes/codecs';
import type { BusName } from '../bus/busAddresses';
import { readCommand, writeCommand } from '../bus/frames';
import { table1Block4 } from '../records/table1';
import { btmTable7Block2, table7Block4, table7Block11 } from '../records/table7';
import { Ended, pause } from '../transport/waits';
import type { UpdatableBoard } from './FirmwareService';
import { sitOutRestart } from './restart';
import { exchange, pollInterval, readUpdateBlock, type UpdateLink } from './updateLink';
import type { FirmwareUpdate } from './updateList';
import { FileStatus, failureReasons, UpdateState, yes } from './updateProtocol';
import { versionText } from './versions';

/** `field` is what the board's fields begin with in the records; `name` is what a refusal calls it. */
type Board<Field> = { id: UpdatableBoard; field: Field; name: string };

/** What a board doesn't tell is missing. */
type Told<Name extends string> = Partial<Record<Name, number>>;
type Capabilities<Field extends string> = Told<`${Field}${'SwUpdateSupportedFlag' | 'InstallationTimeout'}`>;
type Statuses<Field extends string> = Told<
  `${Field | 'btm'}${'MajorVersionNumber' | 'MinorVersionNumber' | 'FileStatus'}` | `${Field}InstallProgress`
>;

/** What the two kinds of module differ in. */
type ModuleKind<Field extends string> = {
  /** The two boards behind the module, in the order in which they install. */
  boards: [Board<Field>, Board<Field>];
  /** Who answers for both on the bus. */
  control: BusName;
  capabilities: (payload: Bytes) => Capabilities<Field>;
  statuses: (payload: Bytes) => Statuses<Field>;
  /** How much longer than the boards say it may take before the user is asked. */
  watchdogFactor: number;
  /** Whose answer proves that the module is back. */
  witness: BusName;
};

export type Installation = {
  updates: FirmwareUpdate[];
  /** Unlike the link's signal, this counts only until the install command has gone out. */
  cancel?: AbortSignal;
  onInstalling?: () => void;
  onRestarting?: () => void;
  /** `step` counts the boards of the update from 1, and is 0 when none installs. */
  onProgress?: (progress: { step: number; progress: number }) => void;
  /** It takes too long. True waits as long again; false gives up. */
  shouldWaitOn: () => Promise<boolean>;
};

const installationFailedError = 'Installation failed';

const btm: Board<'btm'> = { id: 'btm', field: 'btm', name: 'Bluetooth module' };

/** Runs the work, and ends it when it has taken too long and the user gives up. */
async function underWatchdog(
  time: number,
  { shouldWaitOn }: Installation,
  link: UpdateLink,
  work: (link: UpdateLink) => Promise<void>,
) {
  const over = new AbortController();
  const end = () => over.abort();
  if (link.signal?.aborted) end();
  link.signal?.addEventListener('abort', end);

  const watch = async () => {
    do await pause(time, over.signal);
    while (await shouldWaitOn());
    throw new Error('Update was cancelled.');
  };
  try {
    await Promise.race([work({ ...link, signal: over.signal }), watch()]);
  } finally {
    link.signal?.removeEventListener('abort', end);
    end();
  }
}

export function installerFor<Field extends string>(kind: ModuleKind<Field>) {
  const [first, second] = kind.boards;
  const boards = [btm, first, second];
  const updateOf = (updates: FirmwareUpdate[], board: Board<string>) => updates.find(({ id }) => id === board.id);

  async function isReadyForInstall(link: UpdateLink, tries = 30) {
    for (let left = tries; ; left--) {
      const { fwUpdateState, fwUpdateFailureReason } = table7Block4(await readUpdateBlock(link, 4));
      if (fwUpdateState === UpdateState.readyToInstall) return true;
      if (fwUpdateFailureReason || left <= 0) {
        throw new Error(failureReasons[fwUpdateFailureReason ?? -1] ?? 'Unknown error');
      }
      await pause(pollInterval, link.signal);
    }
  }

  /** Fails unless every board of the update can be updated. Gives the seconds that they may need together. */
  async function checkCapabilities(updates: FirmwareUpdate[], link: UpdateLink) {
    const [ofModule = [], ofControl = []] = await exchange(
      link,
      readCommand(link.destination, 7, 2),
      readCommand(kind.control, 7, 2),
    );
    const response = { ...btmTable7Block2(ofModule), ...kind.capabilities(ofControl) } as Capabilities<Field | 'btm'>;
    const updated = boards.filter((board) => updateOf(updates, board));
    return updated.reduce((sum, { field, name }) => {
      const timeout = response[`${field}InstallationTimeout`];
      if (response[`${field}SwUpdateSupportedFlag`] && timeout !== undefined) return sum + timeout;
      throw new Error(`This equipment's ${name} does not support updates.`);
    }, 0);
  }

  function progressOf(statuses: Statuses<Field>, updates: FirmwareUpdate[]) {
    let step = 1;
    for (const board of kind.boards) {
      if (statuses[`${board.field}FileStatus`] === FileStatus.installing) {
        return { step, progress: (statuses[`${board.field}InstallProgress`] ?? 0) / 100 };
      }
      if (updateOf(updates, board)) step += 1;
    }
    if (statuses.btmFileStatus === FileStatus.installing) return { step, progress: 0 };
    const isWaiting = boards.some(
      (board) => updateOf(updates, board) && statuses[`${board.field}FileStatus`] === FileStatus.waiting,
    );
    return { step: isWaiting ? 1 : 0, progress: 0 };
  }

  /** Polls until nothing is left to install, and tells whether all boards of the update got through. */
  async function waitUntilFirmwareInstalled({ updates, onProgress }: Installation, link: UpdateLink) {
    const updated = boards.filter((board) => updateOf(updates, board));
    for (;;) {
      const statuses = kind.statuses(await readUpdateBlock(link, 10));
      const anyOf = (some: typeof boards, status: number) =>
        some.some(({ field }) => statuses[`${field}FileStatus`] === status);
      const isTold = updated.every(({ field }) => statuses[`${field}FileStatus`] !== undefined);
      if (isTold) onProgress?.(progressOf(statuses, updates));
      if (isTold && !anyOf(boards, FileStatus.installing) && !anyOf(updated, FileStatus.waiting)) {
        return !anyOf(updated, FileStatus.failed);
      }
      await pause(pollInterval, link.signal);
    }
  }

  async function waitForRestart(installation: Installation, link: UpdateLink) {
    const gotThrough = await waitUntilFirmwareInstalled(installation, link).catch(async (error) => {
      if (error instanceof Ended || !updateOf(installation.updates, btm)) throw error;
      installation.onRestarting?.();
      await sitOutRestart(link, kind.witness);
      return true;
    });
    if (!gotThrough) throw new Error(installationFailedError);
  }

  /** A module that has just restarted may refuse for a while to tell what runs. */
  async function readOutcome(link: UpdateLink, tries = 5) {
    for (let left = tries; ; left--) {
      const replies = await exchange(
        link,
        readCommand(link.destination, 1, 4),
        readCommand(link.destination, 7, 4),
        readCommand(link.destination, 7, 10),
      );
      if (left === 0 || replies.every(({ length }) => length > 0)) return replies;
      await pause(pollInterval, link.signal);
    }
  }

  async function verifySuccessfulInstallation(updates: FirmwareUpdate[], link: UpdateLink) {
    const [identity = [], state = [], installed = []] = await readOutcome(link);
    const statuses = kind.statuses(installed);
    const runsUpdate = (board: Board<Field | 'btm'>) => {
      const update = updateOf(updates, board);
      return (
        !update ||
        (statuses[`${board.field}MajorVersionNumber`] === update.major &&
          statuses[`${board.field}MinorVersionNumber`] === update.minor &&
          statuses[`${board.field}FileStatus`] === FileStatus.installed &&
          (board !== btm || table1Block4(identity).softwareReleaseNumberChannel?.includes(versionText(update))))
      );
    };
    if (table7Block4(state).fwUpdateBusyFlag !== 0 || !boards.every(runsUpdate)) {
      throw new Error('Device is in incorrect state');
    }
  }

  /** Resolves when the installation has been verified. */
  async function installFirmwareVersion(installation: Installation, link: UpdateLink) {
    const { updates, cancel } = installation;
    const cancellable = { ...link, signal: cancel ?? link.signal };
    const seconds = await checkCapabilities(updates, cancellable);

    const commandFor = (board: Board<string>) => (updateOf(updates, board) ? yes : 0);
    const commands = {
      btmInstallCmd: commandFor(btm),
      pcmInstallCmd: commandFor(first),
      vfdInstallCmd: commandFor(second),
    };
    await exchange(cancellable, writeCommand(link.destination, 7, 11, table7Block11.encode(commands)));
    installation.onInstalling?.();

    const time = seconds * 1000 * kind.watchdogFactor;
    await underWatchdog(time, installation, link, (watched) => waitForRestart(installation, watched));
    await verifySuccessfulInstallation(updates, link);
  }

  return { isReadyForInstall, installFirmwareVersion };
}
