/** What is read of a unit before its connect menu opens. All of it needs an open session. */
import { dispatch } from '@/core/store/storeAccess';
import { setNfcModelSerial } from '../../board/nfcSlice';
import {
  setDeluxeBluetoothModuleKSPR,
  setDeluxePrimaryControlModuleKSPR,
  setDeluxeSecondaryControlModuleKSPR,
  setEquipmentSerialNumber,
  setModelNumber,
  setSerialNumber,
  startModuleSession,
} from '../bluetoothSlice';
import { getBTMConnectedDeviceInfo, getBtmVersionInfo, partNumberOf } from '../boardIdentity';
import { BUS_ADDRESSES, type ModuleType } from '../bus/busAddresses';
import { type BoardKind, FirmwareService } from '../firmware/FirmwareService';
import { storeLists } from '../firmware/firmwareLists';
import { ManifestService } from '../firmware/ManifestService';
import { getKeyByValue } from '../getKeyByValue';
import { loadPrimaryControlModuleInfo, loadSecondaryControlModuleInfo } from '../indoorBoard/readDeluxeBoard';
import { ActiveFaultService } from '../readings/ActiveFaultService';
import { FaultHistoryService } from '../readings/FaultHistoryService';
import { loadFaults } from '../readings/loadFaults';
import { SystemParametersService } from '../readings/SystemParametersService';
import { unlessEnded } from '../transport/waits';

/** `serial` is the module's own. Once `signal` is aborted, nothing more is sent or stored. */
export type Link = { serial: string; type: ModuleType; signal: AbortSignal };

/**
 * Here `serial` belongs to the unit and ends up as the equipment's serial number; the module's own
 * is in `Link`.
 */
export type Unit = { model: string; serial: string };

/**
 * Has to run before the next unit is read. The store and these services outlive a session, so a
 * furnace paired after a heat pump would otherwise still show the heat pump's faults and
 * parameters.
 */
export function forgetLastUnit() {
  dispatch(startModuleSession());
  SystemParametersService.clearData();
  ActiveFaultService.forget();
  FaultHistoryService.forget();
  FirmwareService.forget();
}

/** Without a network the firmware is judged by the manifests that the phone has kept. */
const orKeptOnes = (manifests: Promise<void>) => manifests.catch(() => undefined);

/**
 * Reads the boards one after another, then waits for the manifests and the hardware versions, and
 * only then stores the lists. Both waits are bound to the signal, so that an abort during them
 * keeps the lists out of the store.
 */
async function judgeFirmware({ serial, type, signal }: Link, boards: BoardKind[], manifests: Promise<void>) {
  const isIndoor = type === 'indoorBluetoothModule';
  for (const board of boards) await FirmwareService.loadFirmwareInfoFromBoards(board, serial, type);
  await unlessEnded(signal, () => manifests);
  await unlessEnded(signal, () => FirmwareService.loadHardwareVersions(isIndoor));
  storeLists();
}

/**
 * Returns the model it was given, or the one from the board if that is empty. Only in the second
 * case is the board asked for it.
 */
async function loadPCMHardware(link: Link, model: string) {
  // Started ahead of the reads, so that the download runs alongside them. `orKeptOnes` must wrap
  // it right here: a failure during the reads would otherwise be a rejection that nobody handles
  // yet.
  const manifests = orKeptOnes(ManifestService.loadRemoteManifestVersions());
  await SystemParametersService.loadAllParams(link.serial, 'pcm');
  await loadFaults(link.serial);
  if (!model) await FirmwareService.loadOutdoorUnitModelNumber(link.serial);
  await judgeFirmware(link, ['wallControl', 'pcm', 'btm', 'vfd'], manifests);
  return model || FirmwareService.getOutdoorUnitModelNumber();
}

/**
 * Asks the primary control, the Bluetooth module and the secondary control in turn. Their part
 * numbers are stored only when all three reads are through.
 */
async function loadDeluxeHardware(link: Link, model: string) {
  const { serial } = link;
  const primary = await loadPrimaryControlModuleInfo(serial);
  dispatch(setNfcModelSerial({ model: primary.newOduModelNumber, serial: primary.newOduSerialNumber }));
  // The module's address on the bus comes first, because the version is asked for by the name that
  // `BUS_ADDRESSES` has for that address.
  const { btmQLNAddress } = await getBTMConnectedDeviceInfo(serial, 'indoorBluetoothModule');
  const module = await getBtmVersionInfo(serial, getKeyByValue(BUS_ADDRESSES, btmQLNAddress));
  const secondary = await loadSecondaryControlModuleInfo(serial);
  dispatch(setDeluxeBluetoothModuleKSPR(partNumberOf(module.softwareReleaseNumberChannel)));
  dispatch(setDeluxePrimaryControlModuleKSPR(partNumberOf(primary.currentDeviceVersion)));
  dispatch(setDeluxeSecondaryControlModuleKSPR(partNumberOf(secondary.softwarePartNumber)));
  const manifests = orKeptOnes(ManifestService.loadRemoteDeluxeManifestVersions());
  await judgeFirmware(link, ['btm', 'primaryControl', 'secondaryControl'], manifests);
  // The board may leave its model out; the result is then an empty string, not undefined.
  return model || (primary.newOduModelNumber ?? '');
}

/** A unit without a model gets the one that its board tells. Not so its serial number: that may be a placeholder. */
export async function initialLoad(link: Link, unit: Unit) {
  const load = link.type === 'indoorBluetoothModule' ? loadDeluxeHardware : loadPCMHardware;
  // What follows is stored only after a complete load. If `pair` is aborted on the way, the
  // store's serial number therefore stays empty.
  const model = await unlessEnded(link.signal, () => load(link, unit.model));
  dispatch(setSerialNumber(link.serial));
  dispatch(setModelNumber(model));
  dispatch(setEquipmentSerialNumber(unit.serial));
}
