/*
 * Offers sign-in, entry as a guest and sign-up. The two latter first run `endOldSession`, so that
 * they don't start on top of another user's data; signing in goes straight to its screen. The
 * upper part shows the brand's logo if `brandPictures` has one and a full picture otherwise, and
 * the lower panel holds the buttons.
 */
import { Image, StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { getAppName } from '@/core/configuration/config';
import { constants } from '@/core/constants';
import { routeConfig } from '@/core/navigation/homeRoute';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { finishAt } from '@/core/navigation/navigate';
import { AccountRoutes } from '@/core/navigation/routes';
import { getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { useAuth } from '@/server/signIn/useAuth';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { screenDimensions } from '@/ui/helpers/screenDimensions';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { useHardwareBack } from '@/ui/useHardwareBack';
import { brandPictures } from './onboarding/brandPictures';
import { enterAsGuest } from './onboarding/guestEntry';

/** The door of the app for everybody who isn't signed in. */
export function Welcome({ navigation }: ScreenProps) {
  const { logout } = useAuth();
  const { bottom } = useSafeAreaInsets();
  // The handler answers true and does nothing else, which in React Native's `BackHandler` means
  // that the press is dealt with.
  useHardwareBack(() => true);

  /** Whoever came here past the fingerprint prompt still holds the session of the last user. */
  const endOldSession = async () => {
    // Read at the moment of the press, not while rendering. Without user details there is no
    // session to end, and the callers go on at once.
    if (!getState().user.userDetails) return;
    await logout();
    // Both callers navigate on from here, so they start from a fresh welcome screen after a
    // logout.
    finishAt(AccountRoutes.Welcome);
  };

  const signIn = () => {
    logAnalyticsEvent(eventNames.signIn);
    navigation.navigate(AccountRoutes.SignIn, { isFromDealerSelection: false });
  };
  const continueAsGuest = async () => {
    logAnalyticsEvent(eventNames.continueAsGuest);
    // Has to be awaited: the guest entry should begin only when the old user is logged out.
    await endOldSession();
    const next = enterAsGuest();
    // `enterAsGuest` names the next stop. If that is `routeConfig` itself, compared by identity,
    // nothing is left to ask and `finishAt` ends the way in; any other route is simply opened.
    if (next === routeConfig) finishAt();
    else navigation.navigate(next);
  };
  const createAccount = async () => {
    logAnalyticsEvent(eventNames.createAccount);
    await endOldSession();
    navigation.navigate(AccountRoutes.CreateAccountSplash);
  };

  // The panel keeps clear of the system's bar at the bottom but has at least 16 below the buttons:
  // an inset of 34 gives 34, an inset of 0 gives 16.
  return (
    <View style={styles.page}>
      <StatusBar barStyle="dark-content" />
      {brandPictures.logo ? <Logo /> : <Picture />}
      <View style={[styles.panel, { paddingBottom: Math.max(bottom, 16) }]}>
        <View style={styles.ways}>
          <Button label={t('auth.welcome.signInButton')} testID="signInTestId" fullWidth onPress={signIn} />
          <Button
            label={t('auth.welcome.continueAsGuestButton')}
            testID="signInAsGuestTestId"
            type={ButtonType.secondary}
            fullWidth
            onPress={continueAsGuest}
          />
          <Button
            label={t('auth.welcome.createAccountButton')}
            testID={t('auth.welcome.createAccountButton')}
            type={ButtonType.text}
            fontSize={16}
            onPress={createAccount}
          />
        </View>
      </View>
    </View>
  );
}

function Logo() {
  // Width and height count in units of `theme.spacing` and are multiplied by it below. A brand
  // that gives no size of its own gets the one from the constants.
  const { logo, width = constants.LOGO.WIDTH, height = constants.LOGO.HEIGHT } = brandPictures;
  const isDaxo = getAppName() === constants.BRANDS.DAXO;
  return (
    <View style={[styles.brand, styles.planes]}>
      <Image source={logo} style={{ width: width * theme.spacing, height: height * theme.spacing }} />
      <Text size="h2" face="medium" color="secondaryDark" style={styles.title}>
        {isDaxo ? t('auth.welcome.mobileTechnician') : t('auth.welcome.wrenchlyTitle')}
      </Text>
    </View>
  );
}

/**
 * Worked out once, when the module loads: a width of 600 counts as a tablet, 599 doesn't. It must
 * stand above `styles`, which already needs it for the aspect ratio.
 */
const isTablet = screenDimensions.screenWidth >= 600;

/**
 * Both `require` calls are written out because the bundler can only resolve literal paths.
 */
const Picture = () => (
  <View style={styles.brand}>
    <Image
      source={
        isTablet
          ? require('@/shared/assets/images/zul/welcomeTablet.png')
          : require('@/shared/assets/images/zul/welcome.png')
      }
      style={styles.picture}
    />
  </View>
);

const { colors, spacing } = theme;

/**
 * In `picture` the ratio sets the height from the width: on a phone 390 wide it is 644 high. In an
 * area 600 high the lowest 44 are hidden by the `overflow` of `brand`; in one 700 high `minHeight`
 * makes it fill the area, and `cover` crops the sides.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  brand: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  planes: {
    backgroundImage: `linear-gradient(330deg, ${colors.primaryLight[400]} 17.5%, ${colors.primaryLight[500]} 17.5% 37.5%, ${colors.white} 37.5%)`,
  },
  title: { marginTop: 12 },
  /** On a short screen the lower end is cut off: the name stands at the top. */
  picture: {
    position: 'absolute',
    top: 0,
    width: '100%',
    minHeight: '100%',
    aspectRatio: isTablet ? 834 / 994 : 390 / 644,
    resizeMode: 'cover',
  },
  panel: {
    minHeight: 25 * spacing,
    paddingTop: 16,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: colors.grey[200],
    backgroundColor: colors.white,
  },
  ways: { ...theme.columnStyle, gap: 12 },
});
