import { useAppSelector } from '@/core/store/hooks';
import { getOrbisRefreshSelector } from '@/server/connectedSystems/selectors';
import { refreshSystem } from './refreshSystem';

/** All buttons and bars share one refresh. `success` stays for five seconds. */
export const useRefreshSystem = () => ({ ...useAppSelector(getOrbisRefreshSelector), handleRefresh: refreshSystem });
