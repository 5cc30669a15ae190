import { type Bytes, faultIdsAndCounts } from '../../bytes/codecs';
import { type Decoded, list, section, uint16 } from '../../bytes/section';

/**
 * The faults that the board counts; `faultCounts` of its diagnostics has the count at the same position. The last
 * decimal digit is the expansion code (331 is fault 33.1), and 0 marks an empty slot.
 */
export const faultIdsLayout = section({ faultIds: { at: 2, as: list(uint16, 50) } });
export const deluxeFaultIdsLayout = section({ faultIds: { at: 2, as: list(uint16, 64) } });

export type FaultIdsSection = Decoded<typeof faultIdsLayout>;

export const faultIdsMap = faultIdsLayout.decode;
export const faultIdsMapForDeluxeTier = deluxeFaultIdsLayout.decode;

/** The indoor module sends the bare ids, without a length word. */
export const faultIdsMapForDeluxeTierBLE = (bytes: Bytes): FaultIdsSection => ({ faultIds: faultIdsAndCounts(bytes) });
