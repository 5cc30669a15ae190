import { useEffect, useRef, useState } from 'react';
import { publicAddress, simulatedAddress } from '../exampleSites.web';
import { isShown } from './shownAnswers';
import type { CanShow, PageViewProps } from './types';

/** A browser downloads what Android does. */
export const canShow: CanShow = (headers) => isShown(headers, false);

/** A frame doesn't tell whether its page was found, so the page is asked for once before. */
async function isThere(address: string, signal: AbortSignal) {
  try {
    return (await fetch(address, { signal })).ok;
  } catch {
    // Another host lets its page be shown, but not read.
    return fetch(address, { signal, mode: 'no-cors' }).then(
      () => true,
      () => false,
    );
  }
}

/** A web page in a frame. What its links lead to can be asked about only on pages of the app's own host. */
export function PageView({ address, onFail, onLoad, onProgress, ...questions }: PageViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [isFound, setIsFound] = useState(false);
  const newest = useRef({ onFail, onProgress, ...questions });
  newest.current = { onFail, onProgress, ...questions };

  useEffect(() => {
    const request = new AbortController();
    setIsFound(false);
    isThere(address, request.signal).then((found) => {
      if (request.signal.aborted) return;
      newest.current.onProgress();
      if (found) setIsFound(true);
      else newest.current.onFail();
    });
    return () => request.abort();
  }, [address]);

  const followLinks = () => {
    const page = frame.current?.contentDocument;
    // Most browsers fit a picture to their window, but not to a frame. Firefox does, and a click enlarges it.
    const picture = page?.contentType.startsWith('image/') && page.images[0];
    if (picture && picture.width > picture.ownerDocument.body.clientWidth) picture.style.maxWidth = '100%';
    page?.addEventListener('click', (event) => {
      const link = (event.target as Element).closest<HTMLAnchorElement>('a[href]');
      if (link && !newest.current.onShouldStartLoadWithRequest({ url: publicAddress(link.href) }))
        event.preventDefault();
    });
    newest.current.onNavigationStateChange?.({ url: publicAddress(page?.location.href ?? address) });
    onLoad();
  };

  return (
    isFound && (
      <iframe
        ref={frame}
        data-testid="webView"
        title={address}
        src={simulatedAddress(address)}
        onLoad={followLinks}
        style={{ border: 0, flex: 1, width: '100%', height: '100%' }}
      />
    )
  );
}
