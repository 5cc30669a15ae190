/** Changes to a deluxe board over its indoor module. Each ends with a full read, which shows what the board has taken. */
import { getState } from '@/core/store/storeAccess';
import { beforeBrokenOff, noteChange } from '../../board/begunChange';
import { NFCTierLevel } from '../../board/maps/boardTables';
import { deluxeTierInstallerSettingsMap } from '../../board/maps/installerSettings';
import { withSelfTestRequest, withStagedSettings } from '../../board/settingsImage';
import type { Bytes } from '../../bytes/codecs';
import { writeCommand } from '../bus/frames';
import { TRModule2 } from '../transport/TRModule2';
import { Ended } from '../transport/waits';
import { clearFaultsRequest, type Place, places, sectionBlocks, settingsLength, settingsPacket } from './deluxeBlocks';
import { fullReadDeluxeSystemInfoData, readBlocks } from './readDeluxeBoard';

/** The board needs this long to store a change. */
const storingTime = 2000;

/** The board has accepted a change, but couldn't be asked whether it holds it now. */
export class Unconfirmed extends Error {}

async function readBack(serial: string, ...replies: Place[]) {
  try {
    await TRModule2.pauseInSession(storingTime);
    for (const place of replies) await readBlocks(serial, [place]);
    await fullReadDeluxeSystemInfoData(serial);
  } catch (error) {
    throw error instanceof Ended ? error : new Unconfirmed(String(error));
  }
}

export const writeBlock = (serial: string, [table, block]: Place, data: Bytes) =>
  TRModule2.sendCommandsSynchronously([writeCommand('indoorControl', table, block, data)], serial, 'indoorControl');

/**
 * Gives the settings that were sent. A packet holds all of them, so they are read again first: somebody else may have
 * changed some. Their length word stays the board's own.
 */
async function writeSettings(change: (image: number[], tier: number) => number[]) {
  const serial = getState().bluetooth.serialNumber;
  await TRModule2.startSession(serial, 'indoorBluetoothModule');
  const found = await readBlocks(serial, sectionBlocks.installerSettings);
  if (found.length < settingsLength) throw new Error("The board's settings were not read");
  const before = beforeBrokenOff('settings', found) ?? found;
  const image = [...before.slice(0, 2), ...change(before, NFCTierLevel.deluxe).slice(2, settingsLength)];
  noteChange('settings', before, image);
  await writeBlock(serial, places.settings, settingsPacket(image));
  await readBack(serial, places.settingsReply);
  return deluxeTierInstallerSettingsMap(image);
}

export async function writeDeluxeInstallerSettings() {
  const staged = Object.values(getState().nfc.stagedData);
  const sent = await writeSettings(withStagedSettings);
  const found = getState().nfc.readable?.installerSettings;
  if (staged.some(({ id }) => found?.[id] !== sent[id])) throw new Error('The board has not taken the settings');
}

/** The read can't confirm this one: a board may wipe the request as soon as it starts the test. */
export async function deluxeComponentSelfTest() {
  await writeSettings(withSelfTestRequest);
}

/** All that the last read says of faults, as one text; nothing when there are none. */
function recordedFaults() {
  const diagnostics = getState().nfc.readable?.diagnostics;
  if (!diagnostics) return undefined;
  const lists = [diagnostics.recentFaults, diagnostics.historicalFaults, diagnostics.faultCounts];
  return lists.flat().some(Boolean) ? JSON.stringify([lists, diagnostics.recentFaultsWithTimeStamp]) : undefined;
}

/**
 * The board has one command for this, whichever list the user means. A fault that persists is recorded again at once, so
 * only records that haven't changed at all show a failure.
 */
export async function clearFaultHistory() {
  const serial = getState().bluetooth.serialNumber;
  const before = recordedFaults();
  await writeBlock(serial, places.clearFaults, clearFaultsRequest);
  await readBack(serial);
  if (before && recordedFaults() === before) throw new Error('The board has not cleared its faults');
}
