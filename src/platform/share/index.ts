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
  // So Android ends the name of each file whose type the server doesn't know, and no app would open it.
  if (extension && file.extension === '.bin') file.rename(file.name.replace(/\.bin$/, extension));
  return () => shareAsync(file.uri);
};
