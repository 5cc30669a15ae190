/*
 * Asks for a favorite store and then leaves the onboarding. `StoreLocator` gets no callback from
 * here: the choice is read from the app's store, and the continue button opens once `favorite` is
 * there. Continuing only moves on, while skipping first records an entry without store data. Both
 * end in `finishAt`, whereas going back opens an earlier screen.
 */
import { StatusBar, StyleSheet } from 'react-native';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { getAppName } from '@/core/configuration/config';
import { constants } from '@/core/constants';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { finishAt } from '@/core/navigation/navigate';
import { AccountRoutes } from '@/core/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import type { DistributorLocation } from '@/server/rest/distributorLocation';
import { useAuth } from '@/server/signIn/useAuth';
import { getFavoriteKey, getFavoriteStore } from '@/server/user/favoriteStore';
import { setFavoriteStore } from '@/server/user/userSlice';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { Page } from '@/ui/layout/Page';
import { OnboardingGround } from './onboarding/OnboardingGround';
import { Question } from './onboarding/Question';
import { StoreLocator } from './stores/StoreLocator';

/** The last question before home. An answer, also a skipped one, ends the onboarding. */
export function FavoriteStoreOnboarding({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  // The key under which the skipped answer is filed.
  const favoriteKey = useAppSelector(getFavoriteKey);
  const favorite = useAppSelector(getFavoriteStore);
  // Decides whether the back button is shown; a signed-in user gets only the continue button.
  const isUser = useAuth().isloggedIn();

  const skip = () => {
    logAnalyticsEvent(eventNames.skip);
    // The empty object is cast to a location, so code that reads this entry can't count on any
    // field being filled. It is dispatched before `finishAt`, so the answer is recorded by the
    // time the onboarding ends.
    dispatch(setFavoriteStore({ username: favoriteKey, favStoreData: {} as DistributorLocation }));
    finishAt();
  };
  const goBack = () => {
    logAnalyticsEvent(eventNames.goBack);
    // Only this brand has the question about brands before this one; for the others the way back
    // leads straight to the welcome screen.
    const isZul = getAppName() === constants.BRANDS.ZUL;
    navigation.navigate(isZul ? AccountRoutes.BrandPreferencesOnboarding : AccountRoutes.Welcome);
  };

  return (
    <Page
      ground={<OnboardingGround />}
      layout="bare"
      isHeaderless
      actions={
        <>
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
              // Nothing is saved here, because the button is disabled until the store already
              // holds a favorite.
              logAnalyticsEvent(eventNames.continue);
              finishAt();
            }}
          />
        </>
      }
    >
      <StatusBar barStyle="dark-content" />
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
    </Page>
  );
}

/**
 * Two buttons share the row equally, and a single one fills it.
 */
const styles = StyleSheet.create({ button: { flex: 1 } });
