import { File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';
import type { ShareFile } from './types';

export const shareFile: ShareFile = (path, title, mimeType) =>
  shareAsync(new File(Paths.document, path).uri, { dialogTitle: title, mimeType });
