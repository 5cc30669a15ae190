/** What the fault cards list, worked out from the board's own records. */
import { findFault } from '@/core/data/findFault';
import { t } from '@/core/texts/i18n';
import type { ReadableBoard } from '../board/boardData';
import { NFCTierLevel } from '../board/maps/boardTables';

export type NfcFaultRow = {
  /** Diagnostic and expansion code, such as "33.1". */
  code: string;
  description: string;
  category: string;
  /** Decision tree of the fault; empty when there is none. */
  url: string;
  /** Deluxe boards note when a recent fault happened. */
  timeStamp?: string;
};
export type FaultCountRow = { code: string; description: string; count: number };

/**
 * Firmware of two board families numbers these three faults differently from its own counters:
 * each fault's count stands at the place of the one that it is mapped to.
 */
const misplacedCounts: Record<number, number> = { 311: 312, 312: 313, 313: 311 };
const misplacingFirmware: Record<number, string> = { [NFCTierLevel.mid]: '0001', [NFCTierLevel.entry]: '0101' };

function faultRow(tier: number, id: number): NfcFaultRow {
  const { diagnosticCode, expansionCode, entry } = findFault(tier, id);
  return {
    code: `${diagnosticCode}.${expansionCode}`,
    description: entry?.description || t('nfc.shareConfig.noDescription'),
    category: entry?.category ?? '',
    url: entry?.url ?? '',
  };
}

/** How often each counted fault happened, by fault id. */
function faultCounts({ diagnostics, faultIds, headerInfo }: ReadableBoard, tier: number) {
  const ids = faultIds?.faultIds ?? [];
  const counts = diagnostics?.faultCounts ?? [];
  // A board that was read over Bluetooth has no header.
  const isMisplaced =
    !!headerInfo &&
    headerInfo.appFirmwareVersion === misplacingFirmware[tier] &&
    Object.keys(misplacedCounts).every((id) => ids.includes(Number(id)));
  const pairs = new Map<number, number>();
  ids.forEach((id, place) => {
    const countedAs = isMisplaced ? misplacedCounts[id] : undefined;
    const count = counts[countedAs === undefined ? place : ids.indexOf(countedAs)];
    if (id && count && !pairs.has(id)) pairs.set(id, count);
  });
  return pairs;
}

/** The three lists. One that an indoor module has refused to tell is missing. */
export function faultRows(board: ReadableBoard | null, tier: number) {
  const { diagnostics } = board ?? {};
  if (!board || !diagnostics) return { recent: [], history: [], counts: [] };

  const times = diagnostics.recentFaultsWithTimeStamp ?? [];
  const recent = diagnostics.recentFaults?.filter(Boolean).map(
    (id): NfcFaultRow => ({
      ...faultRow(tier, id),
      timeStamp: tier === NFCTierLevel.deluxe ? times.find(({ faultId }) => faultId === id)?.faultTime : undefined,
    }),
  );
  const history = diagnostics.historicalFaults?.filter(Boolean).map((id) => ({ ...faultRow(tier, id), url: '' }));
  const counts = [...faultCounts(board, tier)].map(([id, count]): FaultCountRow => {
    const { code, description } = faultRow(tier, id);
    return { code, description, count };
  });
  // A tag may lack the ids; an indoor module always has them.
  const areCountsTold = diagnostics.faultCounts && (board.faultIds || board.headerInfo);
  return { recent, history, counts: areCountsTold ? counts : undefined };
}
