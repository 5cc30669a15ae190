import { useEffect, useState } from 'react';
import { canShow, PageView } from '@/platform/pageView';
import type { PageViewProps } from '@/platform/pageView/types';
import { PdfView } from '@/platform/pdfView';
import type { PdfViewProps } from '@/platform/pdfView/types';
import { shareAddress } from '@/platform/share';

/** Asks for a document, and ends the request once the head of the answer tells how to show it. */
async function askKind(address: string, signal: AbortSignal) {
  const request = new AbortController();
  const end = () => request.abort();
  signal.addEventListener('abort', end);
  const { ok, status, headers, url } = await fetch(address, { signal: request.signal });
  end();
  if (!ok) throw new Error(`The document was answered with ${status}`);
  if (canShow(headers)) return 'page';
  const isPdf = headers.get('content-type')?.includes('/pdf') || /\.pdf$/i.test(new URL(url).pathname);
  return isPdf ? 'pdf' : 'file';
}

/**
 * A document whose type may be missing or wrong: its answer tells what it is. What no view can show goes to another app
 * as a file, never by its address, which may hold a token.
 */
export function DocumentByAnswer({ address, onPressLink, ...page }: PageViewProps & PdfViewProps) {
  const [kind, setKind] = useState<'page' | 'pdf' | 'file'>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked and handed over once, not at each redraw
  useEffect(() => {
    const { onProgress, onLoad, onFail } = page;
    const leaving = new AbortController();
    const { signal } = leaving;
    const open = async () => {
      const found = await askKind(address, signal);
      if (signal.aborted) return;
      onProgress();
      setKind(found);
      if (found === 'file') await shareAddress(address, { signal, onProgress, onFetched: onLoad });
    };
    open().catch(() => signal.aborted || onFail());
    return () => leaving.abort();
  }, [address]);

  if (kind === 'page') return <PageView address={address} {...page} />;
  if (kind === 'pdf') return <PdfView address={address} onPressLink={onPressLink} {...page} />;
  return null;
}
