import { Directory, File, Paths } from 'expo-file-system';
import type { Files } from './types';

const at = (path: string) => new File(Paths.document, path);

export const files: Files = {
  async write(path, content) {
    const file = at(path);
    file.create({ intermediates: true, overwrite: true });
    await file.write(content);
  },
  readText: (path) => at(path).text(),
  readBytes: (path) => at(path).bytes(),
  async list(folder) {
    const directory = new Directory(Paths.document, folder);
    if (!directory.exists) return [];
    return directory
      .list()
      .filter((entry) => entry instanceof File)
      .map((file) => file.name);
  },
  rename: (path, newPath) => at(path).move(at(newPath), { overwrite: true }),
  async remove(path) {
    const file = at(path);
    if (file.exists) file.delete();
  },
};
