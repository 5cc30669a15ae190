// Who may import whom. `npm run check` runs this over `src/`; it reads imports of types too.
import { globSync, readFileSync } from 'node:fs';
import { posix } from 'node:path';

/**
 * Each house from its roof down. A part imports only what stands on a lower line of its house; the parts of one line
 * don't import each other. "*" stands for the files at the top of the house that no line names.
 */
const houses: Record<string, string[][]> = {
  src: [
    ['app'],
    ['toolbox'],
    ['connected', 'shop'],
    ['account'],
    ['equipment', 'thermostat'],
    ['catalog'],
    ['server'],
    ['core'],
    ['ui'],
    ['platform'],
    ['shared'],
  ],
  'src/equipment': [['*'], ['installer'], ['diagnostics'], ['boardRoad'], ['nfc', 'bluetooth'], ['board'], ['bytes']],
  'src/thermostat': [['setup'], ['link', 'model'], ['*']],
  'src/connected': [['screens'], ['dashboard', 'configuration', 'monitoring'], ['*']],
};

/** Libraries that reach the phone's facilities. Those that only draw serve the browser too, and may be used anywhere. */
const nativeLibrary =
  /^(expo-(?!font$)|lottie-|@logrocket\/|@react-native-(async-storage|community|firebase)\/|react-native-(ble-manager|blob-util|nfc-manager|pdf|webview)($|\/))/;

const isTest = (file: string) => /\.test\.tsx?$/.test(file);
const isBrowserForm = (file: string) => /^src\/platform\/.*\.web\.tsx?$/.test(file);

/** The source texts of a project, by their paths. */
export type Sources = Map<string, string>;
type Import = { name: string; file?: string; isType: boolean };

function importsOf(file: string, sources: Sources): Import[] {
  const statements = /(?:^(?:import|export) (type )?(?:[^;'=]*? from )?|\b(?:require|import)\()'([^']+)'/gm;
  return [...(sources.get(file) ?? '').matchAll(statements)].map(([, type, name = '']) => {
    const isType = type !== undefined;
    if (!/^(\.|@\/)/.test(name)) return { name, isType };
    const path = name.startsWith('@/') ? `src/${name.slice(2)}` : posix.join(posix.dirname(file), name);
    const found = ['.ts', '.tsx', '/index.ts', '/index.tsx'].map((end) => path + end).find((it) => sources.has(it));
    return { name, file: found ?? path, isType };
  });
}

function placeIn(house: string, file: string) {
  const floors = houses[house] ?? [];
  const [first = '', ...rest] = file.slice(house.length + 1).split('/');
  const name = first.replace(/\..*/, '');
  const part = rest.length || floors.flat().includes(name) ? name : '*';
  return { part, floor: floors.findIndex((line) => line.includes(part)) };
}

const housesOf = (file: string) => Object.keys(houses).filter((house) => file.startsWith(`${house}/`));

function faultOf(file: string, { name, file: target }: Import) {
  if (!target) {
    const isAllowed = !nativeLibrary.test(name) || file.startsWith('src/platform/');
    return isAllowed ? undefined : 'only src/platform may use native libraries';
  }
  // A test puts the pieces together as the app does: with a whole store, against simulated devices.
  if (isTest(file) && !target.startsWith('src/')) return undefined;
  if (target.startsWith('simulator/')) {
    return isBrowserForm(file) ? undefined : 'only the browser forms in src/platform may use the simulator';
  }
  const leavesArea = placeIn('src', file).part !== placeIn('src', target).part;
  if (leavesArea !== name.startsWith('@/')) return 'imports that leave an area begin with @/, the others are relative';
  if (isTest(file)) return undefined;
  for (const house of housesOf(file).filter((it) => housesOf(target).includes(it))) {
    const [from, to] = [placeIn(house, file), placeIn(house, target)];
    if (from.part !== to.part && to.floor <= from.floor) return `${to.part} doesn't stand below ${from.part}`;
  }
  return undefined;
}

function circlesIn(graph: Map<string, Import[]>) {
  const circles: string[] = [];
  const done = new Set<string>();
  const visit = (file: string, way: string[]) => {
    if (way.includes(file)) circles.push(`a circle: ${[...way.slice(way.indexOf(file)), file].join(' → ')}`);
    if (way.includes(file) || done.has(file)) return;
    for (const next of graph.get(file) ?? []) if (next.file) visit(next.file, [...way, file]);
    done.add(file);
  };
  for (const file of graph.keys()) visit(file, []);
  return circles;
}

/** What describes bytes is pure: the simulated devices use the very same files, in a browser and in plain Node. */
function impureFiles(graph: Map<string, Import[]>) {
  const used = new Set([...graph.keys()].filter((file) => file.startsWith('simulator/devices/') && !isTest(file)));
  const faults: string[] = [];
  for (const file of used) {
    for (const { name, file: target } of (graph.get(file) ?? []).filter(({ isType }) => !isType)) {
      const isImpure = target
        ? /^src\/(platform\/(?!buildConfiguration)|ui\/|core\/store\/)/.test(target)
        : /^(react|expo)/.test(name);
      if (isImpure && file.startsWith('src/')) faults.push(`${file}: '${name}': what simulated devices use is pure`);
      else if (target && !isImpure) used.add(target);
    }
  }
  return faults;
}

export function importFaults(sources: Sources) {
  const graph = new Map([...sources.keys()].map((file) => [file, importsOf(file, sources)]));
  const faults = [...graph]
    .filter(([file]) => file.startsWith('src/'))
    .flatMap(([file, imports]) => [
      ...housesOf(file).flatMap((house) => (placeIn(house, file).floor < 0 ? `${file}: has no floor in ${house}` : [])),
      ...imports.flatMap((it) => {
        const fault = faultOf(file, it);
        return fault ? `${file}: '${it.name}': ${fault}` : [];
      }),
    ]);
  return [...faults, ...circlesIn(graph), ...impureFiles(graph)];
}

export function projectSources(): Sources {
  const files = globSync('{src,simulator}/**/*.{ts,tsx}').map((file) => file.replaceAll('\\', '/'));
  return new Map(files.map((file) => [file, readFileSync(file, 'utf8')]));
}
