import { useEffect, useState } from 'react';
import { canShow, PageView } from '@/platform/pageView';
import type { PageViewProps } from '@/platform/pageView/types';
import { PdfView } from '@/platform/pdfView';
import type { PdfViewProps } from '@/platform/pdfView/types';
import { fetchForSharing } from '@/platform/share';
import { HandedOver } from './HandedOver';

/** Asks for a document, and ends the request once the head of the answer tells how to show it. */
async function askKind(address: string, signal: AbortSignal) {
  const request = new AbortController();
  const end = () => request.abort();
  signal.addEventListener('abort', end);
  const { ok, status, headers, url } = await fetch(address, { signal: request.signal });
  end();
  if (!ok) throw new Error(`The document was answered with ${status}`);
  // The name that the server gives, or else the address, ends in it.
  const names = `${headers.get('content-disposition') ?? ''};${new URL(url).pathname}`;
  const extension = /\.\w+(?="?\s*(;|$))/.exec(names)?.[0];
  if (canShow(headers)) return { kind: 'page' } as const;
  const isPdf = headers.get('content-type')?.includes('/pdf') || extension?.toLowerCase() === '.pdf';
  return { kind: isPdf ? 'pdf' : 'file', extension } as const;
}

/**
 * A document whose type may be missing or wrong: its answer tells what it is. What no view can show goes to another app
 * as a file, never by its address, which may hold a token.
 */
export function DocumentByAnswer({ address, onPressLink, ...page }: PageViewProps & PdfViewProps) {
  const [shown, setShown] = useState<{ kind: 'page' | 'pdf' } | { kind: 'file'; share: () => Promise<void> }>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked and handed over once, not at each redraw
  useEffect(() => {
    const { onProgress, onLoad, onFail } = page;
    const leaving = new AbortController();
    const { signal } = leaving;
    const open = async () => {
      const { kind, extension } = await askKind(address, signal);
      if (signal.aborted) return;
      onProgress();
      if (kind !== 'file') return setShown({ kind });
      const share = await fetchForSharing(address, { signal, onProgress, extension });
      if (signal.aborted) return;
      setShown({ kind, share });
      onLoad();
      await share();
    };
    open().catch(() => signal.aborted || onFail());
    return () => leaving.abort();
  }, [address]);

  switch (shown?.kind) {
    case 'page':
      return <PageView address={address} {...page} />;
    case 'pdf':
      return <PdfView address={address} onPressLink={onPressLink} {...page} />;
    case 'file':
      return <HandedOver open={shown.share} />;
  }
}
