import { StyleSheet } from 'react-native';
import { eventNames } from '../app/analytics/eventNames';
import { logAnalyticsEvent } from '../app/analytics/events';
import { getAppName } from '../app/configuration/config';
import { constants } from '../app/constants';
import type { ScreenProps } from '../app/navigation/mainStack';
import { finishAt } from '../app/navigation/navigate';
import { AccountRoutes } from '../app/navigation/routes';
import { useAppDispatch, useAppSelector } from '../app/store/hooks';
import { t } from '../app/texts/i18n';
import type { DistributorLocation } from '../server/rest/storeLocatorApi';
import { useAuth } from '../server/signIn/useAuth';
import { setFavoriteStore, setOnboarded } from '../server/user/userSlice';
import { Button, ButtonType } from '../ui/buttons/Button';
import { ActionPanel } from '../ui/layout/ActionPanel';
import { OnboardingPage, Question } from './onboarding/OnboardingPage';
import { getFavoriteKey, getFavoriteStore } from './stores/favoriteStore';
import { StoreLocator } from './stores/StoreLocator';

/** The last question before home. An answer, also a skipped one, ends the onboarding. */
export function FavoriteStoreOnboarding({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const favoriteKey = useAppSelector(getFavoriteKey);
  const favorite = useAppSelector(getFavoriteStore);
  const isUser = useAuth().isloggedIn();

  const finish = () => {
    dispatch(setOnboarded());
    finishAt();
  };
  const skip = () => {
    logAnalyticsEvent(eventNames.skip);
    dispatch(setFavoriteStore({ username: favoriteKey, favStoreData: {} as DistributorLocation }));
    finish();
  };
  const goBack = () => {
    logAnalyticsEvent(eventNames.goBack);
    const isZul = getAppName() === constants.BRANDS.ZUL;
    navigation.navigate(isZul ? AccountRoutes.BrandPreferencesOnboarding : AccountRoutes.Welcome);
  };

  return (
    <OnboardingPage>
      <StoreLocator
        isOnboarding
        heading={
          <Question
            title={t('onboarding.favoriteStore.title')}
            description={t('onboarding.favoriteStore.description')}
            onSkip={skip}
          />
        }
      />
      <ActionPanel>
        {!isUser && (
          <Button
            label={t('onboarding.favoriteStore.goBack')}
            testID="GoBackBtn"
            type={ButtonType.secondary}
            style={styles.button}
            onPress={goBack}
          />
        )}
        <Button
          label={t('onboarding.favoriteStore.continue')}
          testID="ContinueBtn"
          disabled={!favorite}
          style={styles.button}
          onPress={() => {
            logAnalyticsEvent(eventNames.continue);
            finish();
          }}
        />
      </ActionPanel>
    </OnboardingPage>
  );
}

const styles = StyleSheet.create({ button: { flex: 1 } });
