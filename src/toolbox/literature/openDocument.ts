import { constants } from '@/core/constants';
import { navigate } from '@/core/navigation/navigate';
import { LiteratureDocsTipsRoutes } from '@/core/navigation/routes';
import { dispatch } from '@/core/store/storeAccess';
import type { LiteratureDocument } from '@/server/rest/documentsApi';
import { addLiteratureHistoryItem, type LiteratureHistoryItem } from './literatureHistorySlice';

/** What follows the last dot of an address, without its query. */
export function fileExtension(url: string) {
  const [path = ''] = url.split(/[?#]/);
  const dot = path.lastIndexOf('.');
  return dot > 0 ? path.slice(dot + 1) : '';
}

/** A document of a search as the list of recent documents keeps it. */
export const asHistoryItem = (document: LiteratureDocument): LiteratureHistoryItem => ({
  title: document.title,
  printDate: String(document.printDate ?? ''),
  category: document.subtype?.join(', ') ?? '',
  fileType: document.fileExtension ?? '',
  url: document.url,
});

export function openDocument({ title, url, fileType }: LiteratureHistoryItem) {
  navigate(LiteratureDocsTipsRoutes.AssetViewerScreen, {
    fileExtension: fileType || fileExtension(url),
    assetUrl: url,
    screenTitle: title,
    type: constants.ASSET_TYPE.LITERATURE,
  });
}

/** Opens a document that a search has found, and remembers it. */
export function openDocumentUtil(document: LiteratureDocument) {
  const item = asHistoryItem(document);
  openDocument(item);
  dispatch(addLiteratureHistoryItem(item));
}
