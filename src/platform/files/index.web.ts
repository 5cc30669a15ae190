/*
 * Imitates the phone's files with a single entry of the browser's local storage, a JSON object
 * from path to Base64. Each change reads the whole object and stores it again without waiting in
 * between, so two changes in this page can't overwrite each other.
 */
import { benchAction, benchSwitch } from '../bench.web';
import type { Files } from './types';

/** How the phone's storage behaves: as it should, with no room left, or giving nothing back. */
export const disk = benchSwitch<'fine' | 'full' | 'unreadable'>('disk', 'fine');

const storageKey = 'files';

/** Content of every file in Base64, by path. */
const stored = (): Record<string, string> => JSON.parse(localStorage.getItem(storageKey) ?? '{}');
const store = (content: Record<string, string>) => localStorage.setItem(storageKey, JSON.stringify(content));

/**
 * Makes "/firmware/image.bin" and "firmware/image.bin" the same key.
 */
const tidy = (path: string) => path.replace(/^\/+|\/+$/g, '');

async function readBytes(path: string) {
  const content = stored()[tidy(path)];
  if (disk.get() === 'unreadable' || content === undefined) throw new Error(`No file can be read at "${path}"`);
  // `atob` gives one character per byte, so each character's code is the byte itself.
  return Uint8Array.from(atob(content), (character) => character.charCodeAt(0));
}

export const files: Files = {
  async write(path, content) {
    if (disk.get() === 'full') throw new Error('No space left on the device');
    const bytes = typeof content === 'string' ? new TextEncoder().encode(content) : content;
    // `btoa` takes no character above 255, so text goes through its bytes: "é" becomes 195 and
    // 169.
    const characters = Array.from(bytes, (byte) => String.fromCharCode(byte));
    store({ ...stored(), [tidy(path)]: btoa(characters.join('')) });
  },
  readBytes,
  readText: async (path) => new TextDecoder().decode(await readBytes(path)),
  async list(folder) {
    const start = `${tidy(folder)}/`;
    return Object.keys(stored())
      .filter((path) => path.startsWith(start))
      .map((path) => path.slice(start.length))
      .filter((name) => !name.includes('/'));
  },
  async rename(path, newPath) {
    // The old key is taken out before the new one is set, so renaming a file to its own path keeps
    // it.
    const { [tidy(path)]: content, ...others } = stored();
    if (content === undefined) throw new Error(`There is no file at "${path}"`);
    store({ ...others, [tidy(newPath)]: content });
  },
  async remove(path) {
    const { [tidy(path)]: _removed, ...others } = stored();
    store(others);
  },
};

benchAction('writeFile', files.write);
