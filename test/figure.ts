/** Prints a measured figure, which may be smaller than its goal, never larger. */
export function figure(name: string, count: number, atMost: number) {
  process.stdout.write(`${name}: ${count} (at most ${atMost})\n`);
  expect(count).toBeLessThanOrEqual(atMost);
}
