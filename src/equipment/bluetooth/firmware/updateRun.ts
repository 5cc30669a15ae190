/** One firmware update of the connected unit, from the first chunk to the new lists, and how far it is. */
import { getState } from '@/core/store/storeAccess';
import { captureExceptionLogRocketUtil } from '@/platform/sessionRecorder';
import { SystemParametersService } from '../readings/SystemParametersService';
import { TRModule2 } from '../transport/TRModule2';
import { Ended } from '../transport/waits';
import { buildLists, connectedModule, readVersion } from './firmwareLists';
import { updateList } from './updateList';
import { type FirmwareProgress, ViewDeviceService } from './ViewDeviceService';

export const updateSteps = ['sendingUpdate', 'installingFirmware', 'restartingEquipment'] as const;

export type UpdateStatus = {
  step: (typeof updateSteps)[number];
  /** Of the file or the board at hand; none before it has begun. */
  percent?: number;
  minutesLeft?: number;
  /** There while it takes too long, and the user has to say whether to wait on. */
  decide?: (waitsOn: boolean) => void;
  /** "ended": the session was closed from elsewhere, and the user knows why. */
  outcome?: 'succeeded' | 'failed' | 'cancelled' | 'ended';
};

/** The update stands whatever happens here. The firmware screen reads again what doesn't answer now. */
async function readUpdatedUnit(module: ReturnType<typeof connectedModule>) {
  const boards = module.isIndoor
    ? (['btm', 'primaryControl', 'secondaryControl'] as const)
    : (['btm', 'vfd', 'wallControl', 'pcm'] as const);
  const goOn = () => {};
  for (const board of boards) await readVersion(board, module).catch(goOn);
  if (!module.isIndoor) await SystemParametersService.loadAllParams(module.serial, 'pcm').catch(goOn);
  await buildLists(module).catch(goOn);
}

export type UpdateRun = ReturnType<typeof updateRun>;

export function updateRun() {
  let status: UpdateStatus = { step: 'sendingUpdate' };
  const listeners = new Set<() => void>();
  const cancelling = new AbortController();
  const leaving = new AbortController();

  function report(news: Partial<UpdateStatus>) {
    status = { ...status, ...news };
    for (const listener of listeners) listener();
  }

  const enter = (step: UpdateStatus['step']) => report({ step, percent: undefined });

  function onProgress({ step, progress, estTimeRemaining: minutes }: FirmwareProgress) {
    const minutesLeft = minutes && minutes > 0 ? Math.round(minutes) : undefined;
    report({ percent: progress > 0 ? Math.round(progress * 100) : undefined, minutesLeft });
    if (step === 0) enter('restartingEquipment');
  }

  const shouldWaitOn = () =>
    new Promise<boolean>((decide) => report({ decide })).finally(() => report({ decide: undefined }));

  async function update() {
    const module = connectedModule();
    const { installFirmwareUpdates, deluxeInstallFirmwareUpdates } = ViewDeviceService;
    await (module.isIndoor ? deluxeInstallFirmwareUpdates : installFirmwareUpdates)(
      {
        updates: updateList(getState().bluetooth.firmware.outdatedDevices),
        cancel: cancelling.signal,
        onProgress,
        onInstalling: () => enter('installingFirmware'),
        onRestarting: () => enter('restartingEquipment'),
        shouldWaitOn,
      },
      { ...module, signal: leaving.signal },
    );
    report({ decide: undefined });
    await readUpdatedUnit(module);
  }

  function outcomeOf(error: unknown) {
    if (error instanceof Ended) {
      const isCancelled = cancelling.signal.aborted && !leaving.signal.aborted && status.step === 'sendingUpdate';
      return isCancelled ? 'cancelled' : 'ended';
    }
    // The user sees one dialog whatever the cause.
    captureExceptionLogRocketUtil(error ?? new Error('The restarted module could not be searched for'));
    void TRModule2.closeSession();
    return 'failed';
  }

  return {
    status: () => status,
    watch(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** Never rejects. */
    async start() {
      const outcome = await update().then(() => 'succeeded' as const, outcomeOf);
      report({ outcome, decide: undefined });
    },
    /** Does nothing once the install command has gone out. The session stays open. */
    cancel: () => cancelling.abort(),
    /** Ends all that still runs, and the session with it. */
    leave() {
      if (status.outcome) return;
      leaving.abort();
      cancelling.abort();
      void TRModule2.closeSession();
    },
  };
}
