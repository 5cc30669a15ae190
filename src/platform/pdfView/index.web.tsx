import { useEffect, useRef, useState } from 'react';
import type { PdfViewProps } from './types';

async function pdfAt(address: string, signal: AbortSignal) {
  const answer = await fetch(address, { signal });
  const document = await answer.blob();
  const isPdf = (await document.slice(0, 5).text()) === '%PDF-' && (await document.slice(-32).text()).includes('%%EOF');
  if (!answer.ok || !isPdf) throw new Error('Not a whole PDF document');
  return new Blob([document], { type: 'application/pdf' });
}

/** The viewer shows its dark ground around the pages, and alone for a moment before it has drawn the first one. */
const darkEdge = 4;
/** Not every viewer says that it has loaded, and some do long before there is a page. */
const firstPageDelay = 1000;

/** A PDF document in the browser's own viewer, which opens links by itself. */
export function PdfView({ address, onProgress, onLoad, onFail }: PdfViewProps) {
  const [document, setDocument] = useState<string>();
  const newest = useRef({ onFail, onLoad, onProgress });
  newest.current = { onFail, onLoad, onProgress };

  useEffect(() => {
    const request = new AbortController();
    let held: string | undefined;
    let firstPage: ReturnType<typeof setTimeout>;
    pdfAt(address, request.signal).then(
      (blob) => {
        if (request.signal.aborted) return;
        newest.current.onProgress();
        held = URL.createObjectURL(blob);
        setDocument(held);
        firstPage = setTimeout(() => newest.current.onLoad(), firstPageDelay);
      },
      () => {
        if (!request.signal.aborted) newest.current.onFail();
      },
    );
    return () => {
      request.abort();
      clearTimeout(firstPage);
      if (held) URL.revokeObjectURL(held);
    };
  }, [address]);

  if (!document) return null;
  const size = `calc(100% + ${2 * darkEdge}px)`;
  return (
    <div style={{ flex: 1, overflow: 'hidden' }}>
      <iframe
        data-testid="pdfView"
        title={address}
        src={`${document}#toolbar=0&navpanes=0&view=FitH`}
        style={{ border: 0, margin: -darkEdge, width: size, height: size }}
      />
    </div>
  );
}
