/*
 * Runs importFaults over tiny projects made of paths and texts, with no disk involved. The table
 * covers single files that break one rule; the two tests after it need several files, since
 * circles and impure files show only along a chain of imports.
 */
import { importFaults } from './floors';

/**
 * The imported files needn't be in the record: a target that isn't found keeps its path without an
 * ending, which is enough to place it.
 */
const faultsOf = (files: Record<string, string>) => importFaults(new Map(Object.entries(files)));

test.each([
  ['upwards', 'src/core/a.ts', "import { b } from '@/server/b';", "server doesn't stand below core"],
  ['a type, upwards', 'src/ui/a.ts', "import type { B } from '@/core/b';", "core doesn't stand below ui"],
  ['sideways', 'src/shop/a.ts', "import {\n  b,\n} from '@/connected/b';", "connected doesn't stand below shop"],
  ['between the radios', 'src/equipment/nfc/a.ts', "export { b } from '../bluetooth/b';", "bluetooth doesn't stand"],
  ['by a late require', 'src/equipment/board/a.ts', "const b = () => require('../boardRoad');", "boardRoad doesn't"],
  ['climbing out of an area', 'src/shop/a.ts', "import { b } from '../ui/b';", 'begin with @/'],
  ['a native library in the kit', 'src/ui/a.ts', "import Nfc from 'react-native-nfc-manager';", 'native libraries'],
  ['a native library in a slice', 'src/shop/aSlice.ts', "import 'expo-camera';", 'native libraries'],
  ['the simulator in a phone form', 'src/platform/a/index.ts', "import '../../../simulator/b';", 'the simulator'],
  ['a folder that the table lacks', 'src/utils/a.ts', '', 'has no floor'],
])('is a fault: %s', (_, file, text, words) => {
  // Just one fault may come out, so each row breaks a single rule and keeps the others.
  expect(faultsOf({ [file]: text })).toEqual([expect.stringContaining(words)]);
});

// Both files are in one area, so no floor is broken. The circle is told once, from the file that
// the walk began with.
test('a circle of types is a fault', () => {
  const files = { 'src/ui/a.ts': "import type { B } from './b';", 'src/ui/b.ts': "import { a } from './a';" };
  expect(faultsOf(files)).toEqual(['a circle: src/ui/a.ts → src/ui/b.ts → src/ui/a.ts']);
});

// The fault is laid on the file with the impure import, not on the device that leads there. Core
// does stand below equipment, so purity is the only rule broken.
test('a file that a simulated device uses may not reach the store, however far round', () => {
  const files = {
    'simulator/devices/board.ts': "import { a } from '@/equipment/board/a';",
    'src/equipment/board/a.ts': "import { b } from '../bytes/b';",
    'src/equipment/bytes/b.ts': "import { getState } from '@/core/store/storeAccess';",
  };
  expect(faultsOf(files)).toEqual([expect.stringMatching(/^src\/equipment\/bytes\/b\.ts.*pure/)]);
});
