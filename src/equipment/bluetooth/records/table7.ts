/** Firmware updates. */
import { ascii, type Codec, list, uint8, uint16, uint32 } from '../../bytes/section';
import { record } from './record';

type Fields = Record<string, { at: number; as: Codec<string> | Codec<number> }>;

/** The same fields stand in a block once for each board, with the board's name in front. */
const ofBoard = <const Board extends string, F extends Fields>(board: Board, start: number, fields: F) =>
  Object.fromEntries(Object.entries(fields).map(([name, { at, as }]) => [board + name, { at: start + at, as }])) as {
    [Name in keyof F & string as `${Board}${Name}`]: F[Name];
  };

/** Whether a board can be updated. */
const capability = {
  KsprNumber: { at: 0, as: ascii(11) },
  SwUpdateSupportedFlag: { at: 11, as: uint8 },
  AuthenticationSupportedFlag: { at: 12, as: uint8 },
  EncryptionSupportedFlag: { at: 13, as: uint8 },
  /** Seconds. */
  InstallationTimeout: { at: 14, as: uint16 },
};

export const btmTable7Block2 = record(ofBoard('btm', 0, capability));

export const pcmTable7Block2 = record({ ...ofBoard('pcm', 0, capability), ...ofBoard('vfd', 16, capability) });

export const primaryControlTable7Block2 = record({
  ...ofBoard('primary', 0, capability),
  ...ofBoard('secondary', 16, capability),
});

/** Announces an update for one board, or aborts it. */
export const table7Block3 = record({
  fwUpdateAvailableFlag: { at: 0, as: uint8 },
  fwInstallCmd: { at: 1, as: uint8 },
  fwAbortCmd: { at: 2, as: uint8 },
  targetDeviceIdentifier: { at: 3, as: ascii(20) },
  majorVersion: { at: 23, as: uint8 },
  minorVersion: { at: 24, as: uint8 },
  buildVersion: { at: 25, as: uint8 },
});

export const table7Block4 = record({
  fwUpdateBusyFlag: { at: 0, as: uint8 },
  fwUpdateState: { at: 1, as: uint8 },
  fwUpdateStatus: { at: 2, as: uint8 },
  fwUpdateProgress: { at: 3, as: uint8 },
  fwUpdateFailureReason: { at: 4, as: uint8 },
  fwUpdateDownloadFailCount: { at: 5, as: uint8 },
  fwUpdateInstallationFailCount: { at: 6, as: uint8 },
  updateMajorVersionNumber: { at: 7, as: uint8 },
  updateMinorVersionNumber: { at: 8, as: uint8 },
  updateBuildVersionNumber: { at: 9, as: uint8 },
});

/** Announces a file. */
export const table7Block5 = record({
  fileTxCmd: { at: 0, as: uint8 },
  fileTxFilename: { at: 1, as: ascii(20) },
  fileTxSize: { at: 21, as: uint32 },
  fileTxCrc: { at: 25, as: uint16 },
});

/** How far the transfer of a file is. */
export const table7Block6 = record({
  fileTxReadyFlag: { at: 0, as: uint8 },
  fileTxSequenceNumber: { at: 1, as: uint16 },
  fileTxProgress: { at: 3, as: uint8 },
  fileTxError: { at: 4, as: uint8 },
});

const version = {
  MajorVersionNumber: { at: 0, as: uint8 },
  MinorVersionNumber: { at: 1, as: uint8 },
  FileStatus: { at: 2, as: uint8 },
};

/** The module goes silent while it installs its own firmware, so only the other two boards tell their progress. */
const installation = { ...version, InstallProgress: { at: 3, as: uint8 } };

const installedVersions = <const First extends string, const Second extends string>(first: First, second: Second) => ({
  ...ofBoard('btm', 0, version),
  reservedA: { at: 3, as: ascii(5) },
  ...ofBoard(first, 8, installation),
  reservedB: { at: 12, as: ascii(4) },
  ...ofBoard(second, 16, installation),
  reservedC: { at: 20, as: ascii(4) },
});

export const table7Block10 = record(installedVersions('pcm', 'vfd'));

export const table7Block10Deluxe = record(installedVersions('primary', 'secondary'));

/** Which boards are to install their files. An indoor module takes its primary and secondary control here. */
export const table7Block11 = record({
  btmInstallCmd: { at: 0, as: uint8 },
  pcmInstallCmd: { at: 1, as: uint8 },
  vfdInstallCmd: { at: 2, as: uint8 },
});

/** What is written to block 12. */
export const fileChunk = record({
  fileTxSequenceNumber: { at: 0, as: uint16 },
  length: { at: 2, as: uint8 },
  bytes: { at: 3, as: list(uint8, 219) },
});

/** The reply to a chunk. */
export const table7Block12 = table7Block6;
