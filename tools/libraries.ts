// No check compiles native code, so libraries keep to the versions that Expo is tested with.
import { readFileSync } from 'node:fs';

type Versions = Record<string, string>;

/** Each holds for just this pair of versions: when either moves, the check asks again. */
type Exceptions = Record<string, { ours: string; expos: string; why: string }>;

const exceptions: Exceptions = {
  'expo-camera': { ours: '58.0.14', expos: '~58.0.15', why: 'the registry has nothing newer' },
  'jest-expo': { ours: '58.0.16', expos: '~58.0.17', why: 'the registry has nothing newer' },
  react: { ours: '19.3.1', expos: '19.3.0', why: 'one patch ahead, and without native code' },
  'react-dom': { ours: '19.3.1', expos: '19.3.0', why: 'in no app for a phone' },
};

/** Expo names a version exactly, from a patch on (~), or from a minor version on (^). */
function fits(version: string, range: string) {
  const lowest = range.replace(/^[~^]/, '');
  const fixedParts = range.startsWith('~') || range.startsWith('^0.') ? 2 : range.startsWith('^') ? 1 : 3;
  const start = (text: string) => text.split('.', fixedParts).join('.');
  return start(version) === start(lowest) && version.localeCompare(lowest, 'en', { numeric: true }) >= 0;
}

export const libraryFaults = (ours: Versions, expos: Versions, allowed: Exceptions) =>
  Object.entries(ours).flatMap(([name, version]) => {
    const [range, exception] = [expos[name], allowed[name]];
    if (!range || fits(version, range)) return exception ? `${name} needs no exception in tools/libraries.ts` : [];
    const isAllowed = exception?.ours === version && exception.expos === range;
    return isAllowed ? [] : `${name} is at ${version}, but Expo is tested with ${range}`;
  });

export function installedLibraryFaults() {
  const read = (file: string) => JSON.parse(readFileSync(file, 'utf8'));
  const { dependencies, devDependencies } = read('package.json');
  const expos = read('node_modules/expo/bundledNativeModules.json');
  return libraryFaults({ ...dependencies, ...devDependencies }, expos, exceptions);
}
