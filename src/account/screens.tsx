import { MainStack, type ScreenGroup } from '@/core/navigation/mainStack';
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

const nothing = () => null;
const onItsOwn = { headerShown: false, orientation: 'portrait_up' } as const;

export function AccountStackScreens({ navigation }: ScreenGroup) {
  const standard = screenOptions(navigation);
  const document = onboardingScreenOptions();
  const signUp = { title: t('screens.createAnAccount'), ...createAccountScreenOptions() };

  const registrations = [
    {
      name: Routes.BrandPreferencesOnboarding,
      component: BrandPreferencesOnboarding,
      options: { title: t('screens.brandPreference'), ...onItsOwn },
    },
    {
      name: Routes.FavoriteStoreOnboarding,
      component: FavoriteStoreOnboarding,
      options: { title: t('screens.favoriteStore'), ...onItsOwn, gestureEnabled: false },
    },
    { name: Routes.Welcome, component: Welcome, options: onItsOwn },
    { name: Routes.SignIn, component: SignIn, options: { ...onItsOwn, gestureEnabled: false } },
    {
      name: Routes.CreateAccountSplash,
      component: CreateAccountSplash,
      options: { ...signUp, headerLeft: nothing, headerBackVisible: false },
    },
    { name: Routes.CreateAccount, component: CreateAccount, options: signUp },
    { name: Routes.CreateAccountEmailVerification, component: EmailVerification, options: signUp },
    { name: Routes.CreateAccountCompanyInfo, component: CreateAccountCompanyInfo, options: signUp },
    { name: Routes.CreateAccountAndLogin, component: CreateAccountAndLogin, options: signUp },
    {
      name: Routes.DeleteAccount,
      component: DeleteAccount,
      options: { title: t('screens.deleteAccount'), ...standard },
    },
    {
      name: Routes.BrandPreferences,
      component: BrandPreferences,
      options: { title: t('screens.brandPreference'), ...standard },
    },
    {
      name: Routes.StoreLocator,
      component: EditFavoriteStoreScreen,
      options: { title: t('screens.storeLocator'), ...standard },
    },
    {
      name: Routes.PrivacyPolicy,
      component: PrivacyPolicy,
      options: { title: t('screens.privacyPolicy'), ...document },
    },
    {
      name: Routes.LicenseAgreement,
      component: LicenseAgreement,
      options: { title: t('screens.licenseAgreement'), ...document },
    },
    {
      name: Routes.TermsAndConditions,
      component: TermsAndConditions,
      options: { ...signUp, title: t('screens.termsAndConditions'), headerRight: nothing },
    },
  ];
  return registrations.map((screen) => <MainStack.Screen key={screen.name} {...screen} />);
}
