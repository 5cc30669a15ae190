/** From the boards' versions to the two lists and the badge in the `bluetooth` slice. */

import { dispatch, getState } from '@/core/store/storeAccess';
import { selectIsIndoorModule } from '../bluetoothSelectors';
import {
  setDeluxeBluetoothModuleKSPR,
  setDeluxePrimaryControlModuleKSPR,
  setDeluxeSecondaryControlModuleKSPR,
  setFirmwareBadgeCount,
  setFirmwareOutdatedDevices,
  setFirmwareUnreadDevices,
  setFirmwareUpdatedDevices,
} from '../bluetoothSlice';
import type { ModuleType } from '../bus/busAddresses';
import { Ended } from '../transport/waits';
import { type BoardKind, FirmwareService, isOutdated } from './FirmwareService';
import { downloadFirmware } from './firmwareFolder';
import { ManifestService } from './ManifestService';

export function connectedModule() {
  const serial = getState().bluetooth.serialNumber;
  const isIndoor = selectIsIndoorModule(getState());
  const destination: ModuleType = isIndoor ? 'indoorBluetoothModule' : 'bluetoothModule';
  return { serial, destination, isIndoor };
}

type ConnectedModule = ReturnType<typeof connectedModule>;

export const readVersion = (board: BoardKind, { serial, destination }: ConnectedModule) =>
  FirmwareService.loadFirmwareInfoFromBoards(board, serial, destination);

/** The menu's badge and the firmware screen both show what this stores. */
export function storeLists() {
  const rows = FirmwareService.getDeviceDetails();
  const outdated = rows.filter(isOutdated);
  dispatch(setFirmwareOutdatedDevices(outdated));
  dispatch(setFirmwareUpdatedDevices(rows.filter(({ isUpdated }) => isUpdated)));
  dispatch(setFirmwareUnreadDevices(rows.filter(({ isUpdated }) => isUpdated === undefined)));
  dispatch(setFirmwareBadgeCount(outdated.length));
}

export async function buildLists({ serial, isIndoor }: ConnectedModule) {
  // A download may outlast the visit to the unit that it was started for.
  if (connectedModule().serial !== serial) throw new Ended();
  await FirmwareService.loadHardwareVersions(isIndoor);
  storeLists();
}

/** A furnace's board that refused at the pairing to say who it is may have no manifest yet. */
async function fetchMissingManifests() {
  const { btm, primaryControl, secondaryControl } = FirmwareService.getCurrentVersionInfo();
  const { bluetooth } = getState();
  const isMissing = (known: string, { kspr = '' } = {}) =>
    !known && kspr !== '' && !ManifestService.getLatestFirmwareVersion(kspr);
  const areSomeMissing =
    isMissing(bluetooth.deluxeBluetoothModuleKSPR, btm) ||
    isMissing(bluetooth.deluxePrimaryControlModuleKSPR, primaryControl) ||
    isMissing(bluetooth.deluxeSecondaryControlModuleKSPR, secondaryControl);
  dispatch(setDeluxeBluetoothModuleKSPR(btm?.kspr ?? ''));
  dispatch(setDeluxePrimaryControlModuleKSPR(primaryControl?.kspr ?? ''));
  dispatch(setDeluxeSecondaryControlModuleKSPR(secondaryControl?.kspr ?? ''));
  if (areSomeMissing) await ManifestService.loadRemoteDeluxeManifestVersions().catch(() => {}); // There may be no network.
}

export async function refreshFirmwareValues() {
  const module = connectedModule();
  const controls = module.isIndoor ? (['primaryControl', 'secondaryControl'] as const) : (['pcm', 'vfd'] as const);
  for (const board of ['btm', ...controls] as const) await readVersion(board, module);
  if (module.isIndoor) await fetchMissingManifests();
  await buildLists(module);
}

export async function handleFirmwareDownload() {
  const module = connectedModule();
  if (module.isIndoor) await ManifestService.loadRemoteDeluxeManifestVersions();
  else await ManifestService.loadRemoteManifestVersions();
  try {
    await downloadFirmware(ManifestService.getLatestManifestUpdates());
  } catch (error) {
    // The file that can't be had may be that of another unit.
    await FirmwareService.loadHardwareVersions(module.isIndoor);
    if (!FirmwareService.areAllFirmwareFilesDownloaded()) throw error;
  }
  await buildLists(module);
}
