import { config, getAppName } from '../../app/configuration/config';
import { constants } from '../../app/constants';
import { routeConfig } from '../../app/navigation/homeRoute';
import { AccountRoutes } from '../../app/navigation/routes';
import { dispatch, getState } from '../../app/store/storeAccess';
import { setBrands } from '../../server/user/userSlice';
import { hasAnsweredFavoriteStore } from '../stores/favoriteStore';

/** Lets somebody in without an account, with all brands of the build. Gives the name of the screen to open next. */
export function enterAsGuest() {
  const isKnown = hasAnsweredFavoriteStore(getState());
  // These guests choose their brands themselves.
  if (getAppName() === constants.BRANDS.ZUL && !isKnown) return AccountRoutes.BrandPreferencesOnboarding;
  dispatch(setBrands(config.BRANDS.map(({ value }) => value)));
  return isKnown ? routeConfig : AccountRoutes.FavoriteStoreOnboarding;
}
