import assert from 'node:assert/strict';

/** Prints a measured figure, which may be smaller than its bound, never larger. */
export function figure(name: string, count: number, atMost: number) {
  const line = `${name}: ${count} (at most ${atMost})`;
  process.stdout.write(`${line}\n`);
  assert(count <= atMost, line);
}

/** The ratio in the middle, to two places: a busy machine spoils single rounds. */
export const median = (ratios: number[]) => Number(ratios.toSorted((a, b) => a - b)[ratios.length >> 1]?.toFixed(2));
