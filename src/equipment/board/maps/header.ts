import { type Bytes, toUnsignBytes } from '../../bytes/codecs';
import { type Decoded, section, uint8, uint32 } from '../../bytes/section';

/** Places of the six sections, in blocks of 16 bytes. Start blocks and block counts alternate. */
const everySecondByte = section({
  recipe: { at: 0, as: uint8 },
  recipeBackup: { at: 2, as: uint8 },
  factory: { at: 4, as: uint8 },
  installerSettings: { at: 6, as: uint8 },
  diagnostics: { at: 8, as: uint8 },
  faultIds: { at: 10, as: uint8 },
});

export const headerLayout = section({
  appVersion: { at: 0, as: uint32 },
  /** The board's tier, an `NFCTierLevel`. */
  compatibility: { at: 4, as: uint8 },
  ntagBlockSize: { at: 5, as: uint8 },
  startBlock: { at: 6, as: everySecondByte },
  blockCount: { at: 7, as: everySecondByte },
});

export type HeaderInfo = Decoded<typeof headerLayout> & {
  /** The version's four bytes, each as a decimal number: "0101". */
  appFirmwareVersion: string;
};

export function headerInfoMap(header: Bytes): HeaderInfo {
  const decoded = headerLayout.decode(header);
  return { ...decoded, appFirmwareVersion: toUnsignBytes(decoded.appVersion, 4).join('') };
}
