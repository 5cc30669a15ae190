/*
 * Lets the user pick brands in two settings, a step of the onboarding and a later edit, both built
 * on the same form. Either way the sent brands go to the store through setBrands, and only then
 * does the screen move on. The two differ in the brands chosen at first and in where they lead.
 */
import { config } from '@/core/configuration/config';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { goHome } from '@/core/navigation/navigate';
import { AccountRoutes } from '@/core/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { getUserBrandsSelector, setBrands } from '@/server/user/userSlice';
import { BrandPreferencesForm } from './onboarding/BrandPreferencesForm';
import { Question } from './onboarding/Question';

const allBrands = config.BRANDS.map(({ value }) => value);

export function BrandPreferencesOnboarding({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  // Serves both sending and skipping. Skipping passes allBrands, so it overwrites the stored
  // choice with every configured brand instead of leaving it untouched.
  const goOn = (brands: string[]) => {
    dispatch(setBrands(brands));
    navigation.navigate(AccountRoutes.FavoriteStoreOnboarding);
  };

  return (
    <BrandPreferencesForm
      isHeaderless
      heading={
        <Question
          title={t('onboarding.brandPreferences.title')}
          description={t('onboarding.brandPreferences.description')}
          onSkip={() => goOn(allBrands)}
        />
      }
      chosen={allBrands}
      submitButtonLabel={t('onboarding.brandPreferences.submitButtonLabel')}
      onSendForm={goOn}
    />
  );
}

export function BrandPreferences() {
  const dispatch = useAppDispatch();
  // Starts from the stored choice, whereas the onboarding starts with all brands chosen, whatever
  // the store holds.
  const chosen = useAppSelector(getUserBrandsSelector);

  return (
    <BrandPreferencesForm
      heading={<Question title={t('brandPreferencesEdit.title')} description={t('brandPreferencesEdit.description')} />}
      chosen={chosen}
      submitButtonLabel={t('brandPreferencesEdit.submitButtonLabel')}
      onSendForm={(brands) => {
        dispatch(setBrands(brands));
        goHome();
      }}
    />
  );
}
