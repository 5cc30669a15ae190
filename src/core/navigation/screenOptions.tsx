/** The headers of the app. Each screen registration joins one of these sets with its own title. */
import type { DrawerNavigationProp } from '@react-navigation/drawer';
import { HeaderBackButton } from '@react-navigation/elements';
import { type ParamListBase, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Image, Keyboard, Platform, StyleSheet, View } from 'react-native';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { IconButton } from '@/ui/buttons/IconButton';
import { screenDimensions } from '@/ui/helpers/screenDimensions';
import { theme } from '@/ui/theme/theme';
import { eventNames } from '../analytics/eventNames';
import { logAnalyticsEvent } from '../analytics/events';
import { featureConstants, isFeatureIncluded } from '../configuration/features';
import { t } from '../texts/i18n';
import { cancelSignUp, goBack, navigate } from './navigate';
import { ShopMarloRoutes } from './routes';

type DrawerHandle = DrawerNavigationProp<ParamListBase>;

const { colors, fonts, typography } = theme;
const headerTitle = { ...typography.h3, ...fonts.medium };

const hasCart = isFeatureIncluded(featureConstants.SHOP_MARLO);

/**
 * For titles that a header doesn't measure: on phones those that are drawn by the app, in a browser each one. There they
 * move to the middle of the room that is left.
 */
export const clearOfCart =
  hasCart && (Platform.OS === 'web' ? { marginRight: 40 } : { maxWidth: screenDimensions.screenWidth - 176 });

/** An iPhone draws this arrow by itself. */
const backIcon = Platform.OS === 'ios' ? undefined : require('@/shared/assets/images/common/back.png');
const headerBackIcon = backIcon && ({ type: 'image', source: backIcon } as const);

const parentMenu = { testID: 'ParentMenu', accessibilityLabel: 'ParentMenu', accessibilityHint: 'ParentMenu' };

const uprightWithoutSwipe: NativeStackNavigationOptions = {
  headerBackButtonDisplayMode: 'minimal',
  headerBackIcon,
  gestureEnabled: false,
  orientation: 'portrait_up',
  headerTitleAlign: 'center',
};

/**
 * White clock and battery for a dark header. On an iPhone each screen decides, and they are black unless it does. On
 * Android the screens' own `StatusBar` elements do this, and the drawer could no longer hide the bar.
 */
const lightStatusBar: NativeStackNavigationOptions = Platform.OS === 'ios' ? { statusBarStyle: 'light' } : {};

/** The header of nearly every screen: dark, with the menu button. */
export const screenOptions = (navigation: DrawerHandle): NativeStackNavigationOptions => ({
  ...uprightWithoutSwipe,
  ...lightStatusBar,
  headerStyle: { backgroundColor: colors.grey[500] },
  headerShadowVisible: false,
  headerTitleStyle: { ...headerTitle, ...clearOfCart, color: colors.white },
  headerTintColor: colors.white,
  headerRight: () => (
    <View style={styles.menu} {...parentMenu}>
      {hasCart && (
        <IconButton
          icon="Cart"
          color={colors.white}
          label={t('screens.cartDetails')}
          onPress={() => {
            Keyboard.dismiss();
            navigate(ShopMarloRoutes.CartDetails);
          }}
        />
      )}
      <IconButton
        icon="menu"
        color={colors.white}
        size={28}
        label="headerConfig"
        hint="headerConfig"
        onPress={() => {
          Keyboard.dismiss();
          navigation.openDrawer();
        }}
      />
    </View>
  ),
});

/** Privacy policy and licence agreement: nothing to press but the page's own buttons. */
export const onboardingScreenOptions = (): NativeStackNavigationOptions => ({
  ...uprightWithoutSwipe,
  headerStyle: { backgroundColor: colors.grey[100] },
  headerTitleStyle: { ...headerTitle, color: colors.grey[500] },
  headerTintColor: colors.grey[500],
  headerLeft: () => null,
  headerBackVisible: false, // phones would draw an arrow of their own
});

/** The steps of account creation and the terms, with Cancel on the right. */
export const createAccountScreenOptions = (): NativeStackNavigationOptions => ({
  headerBackButtonDisplayMode: 'minimal',
  orientation: 'portrait_up',
  headerTitleAlign: 'center',
  headerStyle: { backgroundColor: colors.white },
  headerTitleStyle: { ...typography.p, ...fonts.bold, color: colors.grey[500] },
  headerLeft: () => <GoBackButton />,
  headerRight: () => (
    <Button
      label={t('auth.createAccountSplash.cancel')}
      testID={t('auth.createAccountSplash.cancel')}
      type={ButtonType.secondary}
      size={SizeProps.small}
      style={styles.cancel}
      contentStyle={styles.cancelContent}
      onPress={() => {
        logAnalyticsEvent(eventNames.createAccountCancel);
        cancelSignUp();
      }}
    />
  ),
});

/** The shop's cart, which is closed rather than left. */
export const shopMarloOptions = (): NativeStackNavigationOptions => ({
  title: '',
  ...lightStatusBar,
  headerBackIcon,
  headerStyle: { backgroundColor: colors.grey[500] },
  headerShadowVisible: false,
  headerTintColor: colors.white,
  headerRight: () => (
    <View style={styles.menu} {...parentMenu}>
      <IconButton
        icon="close"
        color={colors.white}
        size={25}
        label="Close"
        hint="Close the screen"
        onPress={() => {
          Keyboard.dismiss();
          goBack();
        }}
      />
    </View>
  ),
});

type GoBackButtonProps = {
  /** Takes the place of going back, for screens that ask first. The arrow is then white, for a dark header. */
  onPress?: () => void;
};

export function GoBackButton({ onPress }: GoBackButtonProps) {
  const navigation = useNavigation();
  return (
    <HeaderBackButton
      displayMode="minimal"
      backImage={
        backIcon && (({ tintColor }) => <Image source={backIcon} tintColor={tintColor as string} style={styles.back} />)
      }
      tintColor={onPress ? colors.white : colors.primary}
      // The arrow acts a frame late. A second tap before that would close the next screen too.
      onPress={() => navigation.isFocused() && (onPress ?? goBack)()}
      style={styles.backArea}
    />
  );
}

/** For a button at the right end of a header. The phones' own headers keep a margin of their own. */
export const headerEdge = { marginRight: Platform.OS === 'web' ? 4 : -20 };

const styles = StyleSheet.create({
  menu: { flexDirection: 'row', alignItems: 'center', ...headerEdge },
  back: { width: 24, height: 24, margin: 3 },
  backArea: { minWidth: 44, minHeight: 44 },
  cancel: { width: 80, marginRight: 8 },
  cancelContent: { height: 26 },
});
