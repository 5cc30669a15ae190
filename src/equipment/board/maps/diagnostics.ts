/*
 * Describes where each tier's diagnostics stand in a board's memory and decodes a raw image into
 * named values. Every layout pairs byte offsets with codecs, and codecs that write as well as read
 * let the same table serve both directions. Entry and mid boards share one block of counters,
 * moved by a base offset, while deluxe boards spell out offsets of their own. Callers either pick
 * a whole layout by tier or use one of the decode functions at the end.
 */
import {
  type Bytes,
  faultIDWithTimeStamps,
  ratAndSatTemperatures,
  splitToBytes,
  type TimedFaultEntry,
} from '../../bytes/codecs';
import { type Codec, type Decoded, int16, list, scaled, section, uint8, uint16, uint24 } from '../../bytes/section';
import { NFCTierLevel } from './boardTables';

/** The board counts hours in service. */
const hoursAsDays: Codec<number> = {
  size: uint24.size,
  // Drops the started day: 49 hours read as 2 days, and writing 2 days back stores 48 hours.
  read: (bytes) => Math.floor(uint24.read(bytes) / 24),
  write: (days, now) => uint24.write(days * 24, now),
};

/**
 * Signed sixteenths of a degree: a raw 1160 is 72.5, and a raw -8 is -0.5.
 */
const degrees = scaled(int16, 1 / 16);

/** Forty statistics of the past day. */
const temperatures: Codec<number[]> = {
  size: 80,
  read: ratAndSatTemperatures,
  write: list(degrees, 40).write,
};

/**
 * Two bytes of fault id, then one byte each for year, month, day, hour, minute and second.
 */
const timedFault: Codec<TimedFaultEntry> = {
  size: 8,
  read: faultIDWithTimeStamps,
  // Splitting at every non-digit turns '2024-3-5T14:7:9' into the bytes 24, 3, 5, 14, 7, 9. An
  // empty time becomes six zeros. The text must hold exactly six numbers, since a further one
  // would lengthen the entry beyond its 8 bytes.
  write: ({ faultId, faultTime }) => {
    const [year = 0, ...rest] = (faultTime || '2000-0-0T0:0:0').split(/\D/).map(Number);
    return [...splitToBytes(faultId), year - 2000, ...rest];
  },
};

/** Fault codes have the form of the fault ids; 0 is an empty slot. */
const faultLists = {
  structureVersion: { at: 2, as: uint16 },
  historicalFaults: { at: 4, as: list(uint16, 7) },
  recentFaults: { at: 18, as: list(uint16, 7) },
} as const;

/** Entry and mid boards have the same counters, at different places. */
const counters = <const At extends number>(at: At) => ({
  lowHeatCycles: { at, as: uint24 },
  highHeatCycles: { at: at + 3, as: uint24 },
  highCoolCycles: { at: at + 6, as: uint24 },
  lowCoolCycles: { at: at + 9, as: uint24 },
  powerCycleCounts: { at: at + 16, as: uint24 },
  blowerCycles: { at: at + 19, as: uint24 },
  lowHeatHours: { at: at + 22, as: uint24 },
  highHeatHours: { at: at + 25, as: uint24 },
  highCoolHours: { at: at + 32, as: uint24 },
  lowCoolHours: { at: at + 35, as: uint24 },
  blowerHours: { at: at + 38, as: uint24 },
  daysInService: { at: at + 41, as: hoursAsDays },
  faultCounts: { at: at + 48, as: list(uint16, 50) },
});

export const entryDiagnosticsLayout = section({ ...faultLists, ...counters(32) });

/**
 * With base 88 the fifty fault counts fill bytes 136 to 235, so the temperatures follow without a
 * gap.
 */
export const midDiagnosticsLayout = section({
  ...faultLists,
  ...counters(88),
  ratSatTemperatures: { at: 236, as: temperatures },
});

/**
 * Seven timed faults of 8 bytes fill 32 to 87. Fault counts are single bytes here, so 64 of them
 * end at 273.
 */
export const deluxeDiagnosticsLayout = section({
  ...faultLists,
  recentFaultsWithTimeStamp: { at: 32, as: list(timedFault, 7) },
  lowHeatCycles: { at: 88, as: uint24 },
  highHeatCycles: { at: 94, as: uint24 },
  highCoolCycles: { at: 97, as: uint24 },
  lowCoolCycles: { at: 100, as: uint24 },
  powerCycleCounts: { at: 103, as: uint24 },
  blowerCycles: { at: 106, as: uint24 },
  lowHeatHours: { at: 109, as: uint24 },
  highHeatHours: { at: 115, as: uint24 },
  highCoolHours: { at: 118, as: uint24 },
  lowCoolHours: { at: 121, as: uint24 },
  blowerHours: { at: 124, as: uint24 },
  daysInService: { at: 127, as: hoursAsDays },
  ratSatTemperatures: { at: 130, as: temperatures },
  faultCounts: { at: 210, as: list(uint8, 64) },
  // Live readings. Only the indoor module gives an image that is long enough to hold them.
  currentRATValue: { at: 353, as: degrees },
  currentSATValue: { at: 355, as: degrees },
  currentBlowerValue: { at: 357, as: uint16 },
  currentBlowerMinValue: { at: 359, as: uint16 },
  currentBlowerMaxValue: { at: 361, as: uint16 },
});

/**
 * Any tier other than mid and deluxe, norvo included, gets the entry layout.
 */
export function diagnosticsLayoutOf(tier: number) {
  if (tier === NFCTierLevel.mid) return midDiagnosticsLayout;
  if (tier === NFCTierLevel.deluxe) return deluxeDiagnosticsLayout;
  return entryDiagnosticsLayout;
}

/** Missing is what a tier doesn't have, and what an indoor module has refused to tell. */
export type DiagnosticsSection = Partial<
  Decoded<typeof entryDiagnosticsLayout> &
    Decoded<typeof midDiagnosticsLayout> &
    Decoded<typeof deluxeDiagnosticsLayout>
>;

type DiagnosticsMap = (image: Bytes) => DiagnosticsSection;
export const entryTierDiagnosticsMap: DiagnosticsMap = entryDiagnosticsLayout.decode;
export const midTierDiagnosticsMap: DiagnosticsMap = midDiagnosticsLayout.decode;
export const deluxeTierDiagnosticsMap: DiagnosticsMap = deluxeDiagnosticsLayout.decode;
