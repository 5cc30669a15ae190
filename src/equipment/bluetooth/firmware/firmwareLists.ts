/** From the boards' versions to the two lists and the badge in the `bluetooth` slice. */

import { dispatch, getState } from '@/core/store/storeAccess';
import { selectIsIndoorModule } from '../bluetoothSelectors';
import { setFirmwareBadgeCount, setFirmwareOutdatedDevices, setFirmwareUpdatedDevices } from '../bluetoothSlice';
import type { ModuleType } from '../bus/busAddresses';
import { Ended } from '../transport/waits';
import { type BoardKind, FirmwareService } from './FirmwareService';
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

export async function buildLists({ serial, isIndoor }: ConnectedModule) {
  // A download may outlast the visit to the unit that it was started for.
  if (connectedModule().serial !== serial) throw new Ended();
  await FirmwareService.loadHardwareVersions(isIndoor);
  const rows = FirmwareService.getDeviceDetails();
  const outdated = rows.filter(({ isUpdated }) => !isUpdated);
  dispatch(setFirmwareOutdatedDevices(outdated));
  dispatch(setFirmwareUpdatedDevices(rows.filter(({ isUpdated }) => isUpdated)));
  dispatch(setFirmwareBadgeCount(outdated.length));
}

export async function refreshFirmwareValues() {
  const module = connectedModule();
  const controls = module.isIndoor ? (['primaryControl', 'secondaryControl'] as const) : (['pcm', 'vfd'] as const);
  for (const board of ['btm', ...controls] as const) await readVersion(board, module);
  await buildLists(module);
}

export async function handleFirmwareDownload() {
  const module = connectedModule();
  if (module.isIndoor) await ManifestService.loadRemoteDeluxeManifestVersions();
  else await ManifestService.loadRemoteManifestVersions();
  await downloadFirmware(ManifestService.getLatestManifestUpdates());
  await buildLists(module);
}
