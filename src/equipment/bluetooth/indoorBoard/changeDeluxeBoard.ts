/** Changes to a deluxe board over its indoor module. Each ends with a full read, which shows what the board has taken. */
import { getState } from '@/core/store/storeAccess';
import { NFCTierLevel } from '../../board/maps/boardTables';
import { withSelfTestRequest, withStagedSettings } from '../../board/settingsImage';
import type { Bytes } from '../../bytes/codecs';
import { writeCommand } from '../bus/frames';
import { TRModule2 } from '../transport/TRModule2';
import { pause } from '../transport/waits';
import { clearFaultsRequest, type Place, places, settingsLength, settingsPacket } from './deluxeBlocks';
import { fullReadDeluxeSystemInfoData, readBlocks } from './readDeluxeBoard';

/** The board needs this long to store a change. */
const storingTime = 2000;

export const writeBlock = (serial: string, [table, block]: Place, data: Bytes) =>
  TRModule2.sendCommandsSynchronously([writeCommand('indoorControl', table, block, data)], serial, 'indoorControl');

/** A packet holds all settings: without those that the board has now, it would overwrite them with zeros. */
function settingsImage() {
  const image = getState().nfc.writeable?.installerSettings ?? [];
  if (image.length < settingsLength) throw new Error("The board's settings were not read");
  return image;
}

async function writeSettings(image: Bytes) {
  const serial = getState().bluetooth.serialNumber;
  await TRModule2.startSession(serial, 'indoorBluetoothModule');
  await writeBlock(serial, places.settings, settingsPacket(image));
  await pause(storingTime);
  await readBlocks(serial, [places.settingsReply]);
  await fullReadDeluxeSystemInfoData(serial);
}

export async function writeDeluxeInstallerSettings() {
  const before = settingsImage();
  const wanted = withStagedSettings(before, NFCTierLevel.deluxe);
  await writeSettings(wanted);
  const after = settingsImage();
  if (wanted.some((byte, at) => byte !== before[at] && byte !== after[at])) {
    throw new Error('The board has not taken the settings');
  }
}

export const deluxeComponentSelfTest = async () =>
  writeSettings(withSelfTestRequest(settingsImage(), NFCTierLevel.deluxe));

/** The board has one command for this, whichever list the user means. */
export async function clearFaultHistory() {
  const serial = getState().bluetooth.serialNumber;
  await writeBlock(serial, places.clearFaults, clearFaultsRequest);
  await pause(storingTime);
  await fullReadDeluxeSystemInfoData(serial);
}
