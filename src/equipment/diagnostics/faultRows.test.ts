/*
 * Checks how `faultRows` turns a board's raw records into lists: codes and words, times of recent
 * faults, and counts. `board` lays the given diagnostics over an empty set and builds a header
 * from the version numbers, so that each test names only what it is about.
 */
import type { ReadableBoard } from '../board/boardData';
import { entryTierDiagnosticsMap } from '../board/maps/diagnostics';
import { headerInfoMap } from '../board/maps/header';
import { faultRows } from './faultRows';

const entry = 0;
const mid = 1;
const deluxe = 2;

/**
 * The version takes the first places of the header and 28 zeros follow it. Tests that don't depend
 * on the firmware pass an empty version.
 */
const board = (diagnostics: Partial<ReadableBoard['diagnostics']>, version: number[], faultIds: number[] = []) =>
  ({
    headerInfo: headerInfoMap([...version, ...Array<number>(28).fill(0)]),
    diagnostics: { ...entryTierDiagnosticsMap([]), ...diagnostics },
    faultIds: { faultIds },
  }) satisfies ReadableBoard;

const codesAndCounts = (from: ReadableBoard, tier: number) =>
  faultRows(from, tier).counts?.map(({ code, count }) => `${code}: ${count}`);

test('lists a fault with its words, and an unknown one without', () => {
  // The 0 is an empty slot and yields no row, so three recorded ids give two recent faults.
  const { recent, history } = faultRows(board({ recentFaults: [331, 0, 7], historicalFaults: [331] }, []), mid);
  expect(recent).toMatchObject([
    { code: '33.1', category: 'Malfunction', url: expect.stringContaining('tree_id') },
    { code: '.7', description: 'No description available', url: '' },
  ]);
  // The same fault has a link among the recent ones; in the history it is blanked.
  expect(history).toMatchObject([{ code: '33.1', url: '' }]);
});

test('only deluxe boards tell when a recent fault happened', () => {
  // Times are matched by fault id, not by position: 211 is second among the faults but first among
  // the times, and 141 has none.
  const faults = board(
    { recentFaults: [141, 211], recentFaultsWithTimeStamp: [{ faultId: 211, faultTime: 'yesterday' }] },
    [],
  );
  expect(faultRows(faults, deluxe).recent?.map(({ timeStamp }) => timeStamp)).toEqual([undefined, 'yesterday']);
  expect(faultRows(faults, mid).recent?.map(({ timeStamp }) => timeStamp)).toEqual([undefined, undefined]);
});

describe('three counts stand at each other’s places', () => {
  // Read place by place, 311 has 4, 312 has 0, 313 has 2 and 141 has 5. With the firmware's
  // mapping, 311 takes the 0 of 312, 312 takes the 2 of 313, and 313 takes the 4 of 311. Zero
  // counts are dropped, so 31.1 goes missing in one case and 31.2 in the other, while 14.1 keeps
  // its 5.
  const faultCounts = [4, 0, 2, 5];
  const ids = [311, 312, 313, 141];
  // The last row has matching firmware but lacks 313, so the mapping is not applied at all and
  // each id keeps its own place.
  test.each([
    ['an entry board with that firmware', entry, [0, 1, 0, 1], ids, ['31.2: 2', '31.3: 4', '14.1: 5']],
    ['an entry board with other firmware', entry, [0, 0, 0, 1], ids, ['31.1: 4', '31.3: 2', '14.1: 5']],
    ['a mid board with that firmware', mid, [0, 0, 0, 1], ids, ['31.2: 2', '31.3: 4', '14.1: 5']],
    ['a deluxe board', deluxe, [0, 0, 0, 1], ids, ['31.1: 4', '31.3: 2', '14.1: 5']],
    ['a board that lacks one of them', entry, [0, 1, 0, 1], [311, 312, 141], ['31.1: 4', '14.1: 2']],
  ])('%s', (_, tier, version, faultIds, expected) => {
    expect(codesAndCounts(board({ faultCounts }, version, faultIds), tier)).toEqual(expected);
  });

  test('a deluxe board that was read without its header', () => {
    // The ids are still there, which is enough for the counts to be listed without a header.
    const { headerInfo: _, ...read } = board({ faultCounts }, [], ids);
    expect(codesAndCounts(read, deluxe)).toEqual(['31.1: 4', '31.3: 2', '14.1: 5']);
  });
});

test('a board without decoded diagnostics has no faults', () => {
  // Empty lists, not undefined ones, so this doesn't pass for a refusal. The tier plays no part
  // here.
  expect(faultRows({}, 3)).toEqual({ recent: [], history: [], counts: [] });
});
