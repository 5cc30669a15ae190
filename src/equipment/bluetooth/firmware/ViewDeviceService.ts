/** A whole firmware update: the transfer of its files, then their installation, with the time that is left. */
import type { ModuleType } from '../bus/busAddresses';
import { readCommand } from '../bus/frames';
import { table3Block2 } from '../records/table3';
import { btmTable7Block2 } from '../records/table7';
import { DeluxeInstallFirmwareService } from './DeluxeInstallFirmwareService';
import { DownloadFirmwareService } from './DownloadFirmwareService';
import { InstallFirmwareService } from './InstallFirmwareService';
import type { Installation } from './installation';
import { exchange, readUpdateBlock, type UpdateLink } from './updateLink';

/** `step` counts files, later boards. The time is in minutes; null or not a number when it isn't known. */
export type FirmwareProgress = { step: number; progress: number; estTimeRemaining: number | null };

/**
 * The installer reports only step and progress; `withTimeLeft` turns such a report into this
 * richer one.
 */
type Update = Omit<Installation, 'onProgress'> & { onProgress?: (progress: FirmwareProgress) => void };

const minute = 60_000;

/** The first chunks say little about the speed. */
const measuringTime = 20_000;

const sum = (numbers: number[]) => numbers.reduce((all, number) => all + number, 0);

/** The minutes that each board takes to install. */
const allowancesOf = ({ updates }: Update) => updates.map(({ id }) => (id === 'btm' ? 2 : 6));

/**
 * The files go one after another, in the order of `updates`. The chunks of all files are counted
 * beforehand, because the time left must include files that haven't started.
 */
async function sendFiles(update: Update, link: UpdateLink) {
  await DownloadFirmwareService.prepareForDownload(link);
  const chunkCounts = await DownloadFirmwareService.calculateTotalRequestCount(update.updates);
  const start = Date.now();
  for (const [index, file] of update.updates.entries()) {
    await DownloadFirmwareService.reprogramDownload(file, link, ({ progress, avgDownloadSpeed }) => {
      // With chunk counts of 100 and 300 and the first file half sent, 300 + 50 = 350 chunks are
      // left. At 120 ms a chunk that is 0.7 minutes, to which the installation of all boards is
      // added.
      const chunksLeft = sum(chunkCounts.slice(index + 1)) + (chunkCounts[index] ?? 0) * (1 - progress);
      const minutes = (chunksLeft * avgDownloadSpeed) / minute + sum(allowancesOf(update));
      // The clock starts once, before the first file, so later files have an estimate from their
      // first report.
      const estTimeRemaining = Date.now() - start > measuringTime ? minutes : null;
      update.onProgress?.({ step: index + 1, progress, estTimeRemaining });
    });
  }
}

/**
 * Estimates from the clock alone: the allowances of the running board and those after it, less the
 * time since this step was first reported. For allowances of 6, 6 and 2, step 2 starts at 8
 * minutes and shows 5 after three. This needs `updates` in the order in which the boards install.
 */
function withTimeLeft(update: Update): Installation['onProgress'] {
  let current = { step: 0, since: 0 };
  return ({ step, progress }) => {
    if (step !== current.step) current = { step, since: Date.now() };
    // Step 0 means that no board installs. `NaN` survives the subtraction, so the time is reported
    // as unknown.
    const allowed = step ? sum(allowancesOf(update).slice(step - 1)) : Number.NaN;
    update.onProgress?.({ step, progress, estTimeRemaining: allowed - (Date.now() - current.since) / minute });
  };
}

/** The function resolves when the installation has been verified. */
const updateWith = (installer: typeof InstallFirmwareService) => async (update: Update, link: UpdateLink) => {
  // `cancel` takes the place of the link's signal for the transfer and the wait for readiness. The
  // installer gets the plain `link`, since a cancel must no longer end the work once the install
  // command is out.
  const cancellable = { ...link, signal: update.cancel ?? link.signal };
  await sendFiles(update, { ...cancellable, keepAlive: link.destination });
  await installer.isReadyForInstall(cancellable);
  await installer.installFirmwareVersion({ ...update, onProgress: withTimeLeft(update) }, link);
};

/**
 * One value for the whole app, not one per serial: it holds what the last successful load read,
 * and is undefined before that.
 */
let temperatureInfo: ReturnType<typeof table3Block2> | undefined;

export const ViewDeviceService = {
  installFirmwareUpdates: updateWith(InstallFirmwareService),
  deluxeInstallFirmwareUpdates: updateWith(DeluxeInstallFirmwareService),

  // Stores its result instead of returning it; callers await this, then use `getTemperatureInfo`.
  // When the exchange fails, the earlier value stays.
  async loadTemperatureInfo(serial: string) {
    const [reply = []] = await exchange({ serial, destination: 'bluetoothModule' }, readCommand('pcm', 3, 2));
    temperatureInfo = table3Block2(reply);
  },
  getTemperatureInfo: () => temperatureInfo,
  // Unlike the temperature information, this is read from the module at each call and not kept.
  getVersionInformation: async (serial: string, destination: ModuleType = 'bluetoothModule') =>
    btmTable7Block2(await readUpdateBlock({ serial, destination }, 2)),
};
