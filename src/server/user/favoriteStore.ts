/** Whose favourite store is which. Each user has one, and all guests of a phone share one. */
import type { RootState } from '@/core/store/rootState';
import { t } from '@/core/texts/i18n';
import type { DistributorLocation } from '../rest/distributorLocation';

/** The name under which the user state keeps the favourite store of whoever uses the app now. */
export const getFavoriteKey = ({ user }: RootState) => user.userDetails?.userId || t('auth.createAccount.guestLogin');

const getEntry = (state: RootState): Partial<DistributorLocation> | undefined =>
  state.user.favoriteStore[getFavoriteKey(state)];

/** Whether the favourite store was asked for before. Whoever skipped the question has an empty entry. */
export const hasAnsweredFavoriteStore = (state: RootState) => getEntry(state) !== undefined;

export function getFavoriteStore(state: RootState) {
  const entry = getEntry(state);
  return entry?.companyId ? (entry as DistributorLocation) : undefined;
}
