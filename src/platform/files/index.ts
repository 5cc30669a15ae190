/*
 * Keeps files in the app's document folder, resolving each path against it. Writing replaces the
 * whole file and then checks its size.
 */
import { Directory, File, Paths } from 'expo-file-system';
import type { Files } from './types';

const at = (path: string) => new File(Paths.document, path);

export const files: Files = {
  async write(path, content) {
    const file = at(path);
    // Encoded first because the size is compared in bytes: "é" is one character but two bytes.
    const bytes = typeof content === 'string' ? new TextEncoder().encode(content) : content;
    file.create({ intermediates: true, overwrite: true });
    await file.write(bytes);
    // Android writes what there is room for, and reports no failure.
    if (file.size !== bytes.length) throw new Error(`There was no room for all of "${path}"`);
  },
  readText: (path) => at(path).text(),
  readBytes: (path) => at(path).bytes(),
  async list(folder) {
    const directory = new Directory(Paths.document, folder);
    // A folder that was never made counts as empty.
    if (!directory.exists) return [];
    return directory
      .list()
      .filter((entry) => entry instanceof File)
      .map((file) => file.name);
  },
  rename: (path, newPath) => at(path).move(at(newPath), { overwrite: true }),
  async remove(path) {
    const file = at(path);
    // The check lets a file be removed twice without an error.
    if (file.exists) file.delete();
  },
};
