import { noteLeaving } from '../bench.web';
import { files } from '../files/index.web';
import type { ShareFile } from './types';

export const shareFile: ShareFile = async (path, title, mimeType) => {
  const bytes = await files.readBytes(path);
  const note = [`${Math.ceil(bytes.length / 1024)} kB`];
  if (mimeType === 'application/pdf') {
    const { PDFDocument } = await import('@cantoo/pdf-lib');
    const pages = (await PDFDocument.load(bytes)).getPageCount();
    note.push(pages === 1 ? '1 page' : `${pages} pages`);
  }
  const link = URL.createObjectURL(new Blob([bytes as BlobPart], { type: mimeType }));
  noteLeaving('Shared files', title, { note: note.join(', '), link });
};
