/*
 * Reads the stored file and lists it on the bench with its size, an object URL and, for a PDF, its
 * page count. If reading or parsing fails, the promise rejects and nothing is listed.
 */
import { PDFDocument } from '@cantoo/pdf-lib';
import { noteLeaving } from './bench.web';
import { files } from './files.web';
import type { ShareFile } from './share.types';

export const shareFile: ShareFile = async (path, title, mimeType) => {
  const bytes = await files.readBytes(path);
  const pages = mimeType === 'application/pdf' ? (await PDFDocument.load(bytes)).getPageCount() : undefined;
  const address = URL.createObjectURL(new Blob([bytes as BlobPart], { type: mimeType }));
  noteLeaving('shared files', title, { size: bytes.length, pages, address });
};
