import { Directory, File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';
import type { ShareAddress, ShareFile } from './types';

export const shareFile: ShareFile = (path, title, mimeType) =>
  shareAsync(new File(Paths.document, path).uri, { dialogTitle: title, mimeType });

export const shareAddress: ShareAddress = async (address, { signal, onProgress, onFetched }) => {
  const folder = new Directory(Paths.cache, 'shared');
  const clear = () => {
    if (folder.exists) folder.delete();
  };
  clear(); // An app that was killed has left its last one.
  folder.create();
  signal.addEventListener('abort', clear);
  // Android's downloads take no address with blanks.
  const file = await File.downloadFileAsync(new URL(address).href, folder, { signal, onProgress });
  if (signal.aborted) return;
  onFetched();
  await shareAsync(file.uri);
};
