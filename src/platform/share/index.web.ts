/*
 * Lists shared files on the bench with their size and a link to the content. Both ways of sharing,
 * from the app's files and from an address, end in `noteShared`.
 */
import { noteLeaving } from '../bench.web';
import { files } from '../files/index.web';
import type { FetchForSharing, ShareFile } from './types';

const noteShared = (title: string, content: Blob, ...more: string[]) => {
  // Rounded up: 1025 bytes show as 2 kB.
  const note = [`${Math.ceil(content.size / 1024)} kB`, ...more].join(', ');
  noteLeaving('Shared files', title, { note, link: URL.createObjectURL(content) });
};

export const shareFile: ShareFile = async (path, title, mimeType) => {
  const bytes = await files.readBytes(path);
  const note: string[] = [];
  if (mimeType === 'application/pdf') {
    // The PDF library is loaded only once a PDF is shared.
    const { PDFDocument } = await import('@cantoo/pdf-lib');
    const pages = (await PDFDocument.load(bytes)).getPageCount();
    note.push(pages === 1 ? '1 page' : `${pages} pages`);
  }
  noteShared(title, new Blob([bytes as BlobPart], { type: mimeType }), ...note);
};

export const fetchForSharing: FetchForSharing = async (address, { signal }) => {
  const answer = await fetch(address, { signal });
  // `fetch` resolves for an error status as well, so it is turned into a failure here.
  if (!answer.ok) throw new Error(`The file was answered with ${answer.status}`);
  const content = await answer.blob();
  // The content is kept, so offering it again needs no second download. The last part of the path
  // becomes the title.
  return async () => noteShared(new URL(address).pathname.split('/').at(-1) ?? '', content);
};
