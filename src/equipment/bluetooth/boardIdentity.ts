/**
 * Who the boards behind a module are, and which software they run. All of it needs an open session. What a board refuses
 * to tell is missing.
 */
import type { BusName } from './bus/busAddresses';
import { readCommand } from './bus/frames';
import { pcmTable7Block2, table1Block4, table4Block30, table6Block22, table8Block11 } from './records/blockDecoders';
import { readBlock, TRModule2 } from './transport/TRModule2';

const identityOf = async (serial: string, device: BusName, keepAliveDestination: BusName) =>
  table1Block4(await readBlock(serial, readCommand(device, 1, 4), keepAliveDestination));

export const getBtmVersionInfo = (serial: string, destination?: BusName | '') =>
  identityOf(serial, destination || 'bluetoothModule', destination || 'bluetoothModule');

/** Its `modelNumber` and `unitSerialNumber` are those of the outdoor unit. */
export const getPcmVersionInfo = (serial: string) => identityOf(serial, 'pcm', 'bluetoothModule');

export async function getVfdVersionInfo(serial: string) {
  const [capability, drive] = await TRModule2.sendCommandsSynchronously(
    [readCommand('pcm', 7, 2), readCommand('pcm', 6, 22)],
    serial,
    'bluetoothModule',
  );
  return { ...pcmTable7Block2(capability), ...table6Block22(drive) };
}

export const getWallControlVersionInfo = (serial: string, keepAliveDestination: BusName = 'wallControl') =>
  identityOf(serial, 'wallControl', keepAliveDestination);

export const getBTMConnectedDeviceInfo = async (serial: string, destination: BusName) =>
  table8Block11(await readBlock(serial, readCommand(destination, 8, 11), destination));

export const getDeluxePrimaryControlDeviceInfo = (serial: string, destination: BusName = 'indoorControl') =>
  identityOf(serial, destination, destination);

export const getDeluxeSecondaryControlDeviceInfo = async (serial: string, destination: BusName = 'indoorControl') =>
  table4Block30(await readBlock(serial, readCommand(destination, 4, 30), destination));

/** Of a text such as "KSPR410275-03.05". Empty when the board hasn't told it. */
export const partNumberOf = (softwareRelease = '') => softwareRelease.split('-')[0] ?? '';
