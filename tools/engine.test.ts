/*
 * Feeds single lines of code to engineFaults under a made-up path, and checks which are refused
 * and that the path alone can exempt them.
 */
import { engineFaults } from './engine.ts';

const faultsOf = (text: string, file = 'src/toolbox/jobs.ts') => engineFaults(new Map([[file, text]]));

test.each([
  'jobs?.toSorted(byName)',
  'await Array.fromAsync(pages)',
  'Uint8Array.fromBase64(text)',
  'bytes.toHex()',
  'const id = crypto.randomUUID();',
  "fetch('https://example.com', { body: Buffer.from(text) })",
  '  await using tag = openTag();',
  'RegExp.escape(text)',
  'const letters = /[a-z]+/gv;',
  "new RegExp(text, 'v')",
  "new Date('02/18/2026')",
  'new Intl.ListFormat()',
  'duration.toHuman()',
])('%s is refused, except in tests and browser forms', (line) => {
  expect(faultsOf(`\n${line}`)).toEqual([expect.stringContaining('src/toolbox/jobs.ts:2:')]);
  expect([...faultsOf(line, 'src/a.test.ts'), ...faultsOf(line, 'src/platform/a/index.web.ts')]).toEqual([]);
});

// Near misses: a function of one's own without the dot, an ISO date, and a use inside a comment.
test.each([
  "import { digest } from 'expo-crypto';",
  'toBase64(new ArrayBuffer(4))',
  "new Date('2026-02-18')",
  'new Intl.NumberFormat()',
  '[...jobs].sort(); // phones have no jobs.toSorted()',
])('%s passes', (line) => expect(faultsOf(line)).toEqual([]));
