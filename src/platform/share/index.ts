import { Directory, File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';
import type { FetchForSharing, ShareFile } from './types';

export const shareFile: ShareFile = (path, title, mimeType) =>
  shareAsync(new File(Paths.document, path).uri, { dialogTitle: title, mimeType });

export const fetchForSharing: FetchForSharing = async (address, { extension, ...options }) => {
  const folder = new Directory(Paths.cache, 'shared');
  if (folder.exists) folder.delete();
  folder.create();
  // Android's downloads take no address with blanks.
  const file = await File.downloadFileAsync(new URL(address).href, folder, options);
  // Android ends the name of each file whose type the server doesn't know so, and no app would open it: up to version 14
  // in place of the right ending, later behind it.
  if (extension && file.extension === '.bin') {
    const name = file.name.slice(0, -'.bin'.length);
    file.rename(name.endsWith(extension) ? name : name + extension);
  }
  return () => shareAsync(file.uri);
};
