/** A new PDF with its two faces. The library loads only now: it would double the time that the servers need to start. */
export async function newPdf(title: string) {
  const { PDFDocument, rgb, StandardFonts } = await import('@cantoo/pdf-lib');
  const document = await PDFDocument.create();
  document.setTitle(title);
  return {
    document,
    regular: await document.embedFont(StandardFonts.Helvetica),
    bold: await document.embedFont(StandardFonts.HelveticaBold),
    dark: rgb(0.11, 0.13, 0.16),
    white: rgb(1, 1, 1),
  };
}
