import { config, getAppName } from '@/core/configuration/config';
import { constants } from '@/core/constants';
import { routeConfig } from '@/core/navigation/homeRoute';
import { AccountRoutes } from '@/core/navigation/routes';
import { dispatch, getState } from '@/core/store/storeAccess';
import { hasAnsweredFavoriteStore } from '@/server/user/favoriteStore';
import { setBrands } from '@/server/user/userSlice';

/** Lets somebody in without an account, with all brands of the build. Gives the name of the screen to open next. */
export function enterAsGuest() {
  const isKnown = hasAnsweredFavoriteStore(getState());
  // These guests choose their brands themselves.
  if (getAppName() === constants.BRANDS.ZUL && !isKnown) return AccountRoutes.BrandPreferencesOnboarding;
  dispatch(setBrands(config.BRANDS.map(({ value }) => value)));
  return isKnown ? routeConfig : AccountRoutes.FavoriteStoreOnboarding;
}
