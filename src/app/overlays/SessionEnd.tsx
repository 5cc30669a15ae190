import { useEffect } from 'react';
import { constants } from '@/core/constants';
import { useAppSelector } from '@/core/store/hooks';
import { auth } from '@/server/signIn/useAuth';

/** Notices a session that ends by itself, at its date or because the provider says so. Draws nothing. */
export function SessionEnd() {
  const expiry = useAppSelector(({ user }) => user.refreshTokenExpire);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new date may have passed already
  useEffect(() => {
    const look = () => void auth.endExpiredSession();
    look();
    const timer = setInterval(look, constants.ONE_MINUTE_IN_MILLIS);
    return () => clearInterval(timer);
  }, [expiry]);

  return null;
}
