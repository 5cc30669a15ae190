/*
 * Lists the account screens for the main stack, each entry tying a route name to a component and
 * its header options. Three sets of options are built first and spread into the entries that share
 * them. In a spread the later key wins, so the place of a title before or after the set decides
 * which one shows.
 */
import { type ScreenGroup, stackScreen } from '@/core/navigation/mainStack';
import { AccountRoutes as Routes } from '@/core/navigation/routes';
import { createAccountScreenOptions, onboardingScreenOptions, screenOptions } from '@/core/navigation/screenOptions';
import { t } from '@/core/texts/i18n';
import { BrandPreferences, BrandPreferencesOnboarding } from './BrandPreferencesScreens';
import { LicenseAgreement, PrivacyPolicy } from './ConsentScreens';
import { CreateAccount } from './CreateAccount';
import { CreateAccountAndLogin } from './CreateAccountAndLogin';
import { CreateAccountCompanyInfo } from './CreateAccountCompanyInfo';
import { CreateAccountSplash } from './CreateAccountSplash';
import { DeleteAccount } from './DeleteAccount';
import { EditFavoriteStoreScreen } from './EditFavoriteStoreScreen';
import { EmailVerification } from './EmailVerification';
import { FavoriteStoreOnboarding } from './FavoriteStoreOnboarding';
import { SignIn } from './signIn/SignIn';
import { TermsAndConditions } from './TermsAndConditions';
import { Welcome } from './Welcome';

/**
 * Fills a header slot with nothing. Leaving the slot out instead would keep whatever the spread
 * set puts there.
 */
const nothing = () => null;
/**
 * The const assertion keeps 'portrait_up' a literal type; as a plain string it would not fit the
 * orientation option.
 */
const onItsOwn = { headerShown: false, orientation: 'portrait_up' } as const;

export function AccountStackScreens({ navigation }: ScreenGroup) {
  const standard = screenOptions(navigation);
  const document = onboardingScreenOptions();
  // The shared title comes first here. Terms and conditions spreads this set and names its own
  // title afterwards, which therefore replaces the shared one.
  const signUp = { title: t('screens.createAnAccount'), ...createAccountScreenOptions() };

  // Sign-in decides its options from the route's params: coming from the dealer selection it has a
  // titled header, otherwise no header and no swipe back. The SignIn screen tells its Page the
  // same through isHeaderless, so the two conditions have to change together.
  return [
    stackScreen(Routes.BrandPreferencesOnboarding, () => BrandPreferencesOnboarding, {
      title: t('screens.brandPreference'),
      ...onItsOwn,
    }),
    stackScreen(Routes.FavoriteStoreOnboarding, () => FavoriteStoreOnboarding, {
      title: t('screens.favoriteStore'),
      ...onItsOwn,
      gestureEnabled: false,
    }),
    stackScreen(Routes.Welcome, () => Welcome, onItsOwn),
    stackScreen(
      Routes.SignIn,
      () => SignIn,
      ({ route }) =>
        route.params?.isFromDealerSelection
          ? { title: t('screens.dealerSelection'), ...standard }
          : { ...onItsOwn, gestureEnabled: false },
    ),
    stackScreen(Routes.CreateAccountSplash, () => CreateAccountSplash, {
      ...signUp,
      headerLeft: nothing,
      headerBackVisible: false,
    }),
    stackScreen(Routes.CreateAccount, () => CreateAccount, signUp),
    stackScreen(Routes.CreateAccountEmailVerification, () => EmailVerification, signUp),
    stackScreen(Routes.CreateAccountCompanyInfo, () => CreateAccountCompanyInfo, signUp),
    stackScreen(Routes.CreateAccountAndLogin, () => CreateAccountAndLogin, signUp),
    stackScreen(Routes.DeleteAccount, () => DeleteAccount, { title: t('screens.deleteAccount'), ...standard }),
    stackScreen(Routes.BrandPreferences, () => BrandPreferences, { title: t('screens.brandPreference'), ...standard }),
    stackScreen(Routes.StoreLocator, () => EditFavoriteStoreScreen, { title: t('screens.storeLocator'), ...standard }),
    stackScreen(Routes.PrivacyPolicy, () => PrivacyPolicy, { title: t('screens.privacyPolicy'), ...document }),
    stackScreen(Routes.LicenseAgreement, () => LicenseAgreement, { title: t('screens.licenseAgreement'), ...document }),
    stackScreen(Routes.TermsAndConditions, () => TermsAndConditions, {
      ...signUp,
      title: t('screens.termsAndConditions'),
      headerRight: nothing,
    }),
  ];
}
