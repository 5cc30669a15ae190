/*
 * Keeps a help button in view at the foot of the sign-in screen and slides the ways to get help up
 * from below it. It has no state: the parent holds isOpen, and a press merely asks for the change
 * through onToggle. The movement is a style transition that starts when the new value is rendered.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { css, cubicBezier } from 'react-native-reanimated';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { coverTaps, hidden } from '@/ui/dialogs/DialogLayer';
import { screenDimensions } from '@/ui/helpers/screenDimensions';
import { useLowerEdge } from '@/ui/layout/lowerEdge';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { supportPhone } from '../supportPhone';
import type { ActionSheetType } from './SignInHelpSheet';
import { SupportLine } from './SupportLine';

type Props = { isOpen: boolean; onToggle: () => void; onHelp: (kind: ActionSheetType) => void };

/** What always shows: the button that opens the rest. */
export const footerTop = 64;
/** Beside what stands on this screen. On a tablet it keeps the fields as wide as a hand. */
export const sideSpace = Math.max(24, (screenDimensions.screenWidth - 480) / 2);
/**
 * Both the height of the hidden part and the distance of the slide, so the two can't drift apart.
 * It is a fixed number, not measured, so whatever is added to the drawer has to fit into it.
 */
const drawerHeight = 30 * theme.spacing;

/** Slides up from the lower edge: forgotten password, locked account, the support line. */
export function SignInHelpFooter({ isOpen, onToggle, onHelp }: Props) {
  const bottom = useLowerEdge();

  // The box hangs below the screen by the drawer's height and rises by the same amount. If spacing
  // were 8 and the lower edge 34, it would be 64 + 34 + 240 = 338 high: closed, 98 of it shows;
  // open, all of it. The margin above the ways keeps the button clear of the lower edge. While
  // closed, the ways also get the hidden props, since lying off the screen doesn't by itself hide
  // them from a screen reader.
  return (
    <Animated.View
      style={[
        styles.footer,
        { bottom: -drawerHeight, transform: [{ translateY: isOpen ? -drawerHeight : 0 }] },
        animations.sliding,
      ]}
    >
      <Pressable
        role="button"
        aria-expanded={isOpen}
        onPress={() => {
          // Counts closing as well as opening.
          logAnalyticsEvent(eventNames.help);
          coverTaps();
          onToggle();
        }}
        style={styles.top}
        testID="showHelpButton"
      >
        <View style={styles.handle} />
        <Text size="h5" color="primary" style={styles.question}>
          {t('auth.signIn.needHelpButton')}
        </Text>
      </Pressable>
      <View style={[styles.ways, { marginTop: bottom }]} {...(!isOpen && hidden)}>
        {(['forgotPassword', 'unlockAccount'] as const).map((kind) => (
          <Button
            key={kind}
            label={t(`auth.signIn.${kind}Button`)}
            type={ButtonType.secondary}
            fullWidth
            onPress={() => {
              // One word serves as event name, text key, test ID and kind of sheet. A further
              // entry in the list needs its counterpart in each of these.
              logAnalyticsEvent(eventNames[kind]);
              onHelp(kind);
            }}
            testID={`${kind}Button`}
          />
        ))}
        <SupportLine
          text={t('auth.signIn.needHelpText')}
          onCall={() => logAnalyticsEvent(eventNames.phoneClick, { phoneNo: supportPhone.digits })}
          testID="callTestId"
        />
      </View>
    </Animated.View>
  );
}

const { colors } = theme;

/**
 * Only the transform changes between open and closed, so it is the one property to animate.
 */
const animations = css.create({
  sliding: {
    transitionProperty: 'transform',
    transitionDuration: 200,
    transitionTimingFunction: cubicBezier(0.4, 0, 0.2, 1),
  },
});

/**
 * On a screen 820 wide sideSpace is (820 - 480) / 2 = 170, which leaves the buttons 480. At 390
 * the sum is negative and the minimum of 24 holds.
 */
const styles = StyleSheet.create({
  footer: {
    position: 'absolute',
    left: 0,
    right: 0,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colors.white,
    boxShadow: '0 -4px 16px rgba(0, 0, 0, 0.12)',
  },
  top: { alignItems: 'center', height: footerTop, paddingTop: 8 },
  handle: { width: 40, height: 4, borderRadius: 2, backgroundColor: colors.grey[250] },
  question: { marginTop: 12 },
  ways: { height: drawerHeight, gap: 12, paddingHorizontal: sideSpace, paddingTop: 8 },
});
