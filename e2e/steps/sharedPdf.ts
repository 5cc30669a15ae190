import { decodePDFRawStream, PDFArray, PDFDocument, PDFName, type PDFRawStream } from '@cantoo/pdf-lib';
import type { Phone } from '../../tools/phone.ts';

/** What is printed in the PDF that was shared last, line after line. */
export async function textOfSharedPdf({ page, left }: Phone) {
  const [shared] = await left('Shared files');
  if (!shared) throw new Error('No file was shared');
  const { link } = shared.detail as { link: string };
  const bytes = await page.evaluate(async (blob) => new Uint8Array(await (await fetch(blob)).arrayBuffer()), link);
  const pdf = await PDFDocument.load(bytes);
  const drawing = pdf.getPages().flatMap(({ node }) => {
    const streams = node.lookup(PDFName.Contents, PDFArray).asArray();
    return streams.map((stream) =>
      Buffer.from(decodePDFRawStream(pdf.context.lookup(stream) as PDFRawStream).decode()),
    );
  });
  // A text in a standard font is drawn by "<its bytes in hex> Tj".
  const lines = [...drawing.join('\n').matchAll(/<([\da-f]*)> Tj/gi)];
  return lines.map(([, hex = '']) => Buffer.from(hex, 'hex').toString('latin1')).join('\n');
}
