import { useCallback, useEffect, useState } from 'react';
import { checkTokenExpiryAndRefreshTokens } from '@/server/tokens/idToken';
import { isPublic, streamAddress } from './documentAddress';

type Access = { state: 'asking' | 'signedOut' | 'failed' } | { state: 'open'; address: string };

/**
 * Where a document can be read from. One that isn't public needs a token, which may have expired since the document was
 * saved: a fresh one is asked for at each opening and each further try.
 */
export function useShownAddress(type: string | undefined, address: string) {
  const isOpenToAll = isPublic(type, address);
  const [access, setAccess] = useState<Access>({ state: 'asking' });

  const ask = useCallback(async () => {
    setAccess({ state: 'asking' });
    try {
      const token = await checkTokenExpiryAndRefreshTokens();
      setAccess(token ? { state: 'open', address: streamAddress(address, token) } : { state: 'signedOut' });
    } catch {
      setAccess({ state: 'failed' });
    }
  }, [address]);

  useEffect(() => {
    if (!isOpenToAll) ask();
  }, [isOpenToAll, ask]);

  return { access: isOpenToAll ? ({ state: 'open', address } satisfies Access) : access, ask };
}
