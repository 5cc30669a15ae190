/*
 * Introduces the sign-up with a picture, a title and a short text. Its one button logs the start
 * and opens the first step. Nothing is stored or requested here.
 */
import { Image, StyleSheet } from 'react-native';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { AccountRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { Button } from '@/ui/buttons/Button';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { brandPictures } from './onboarding/brandPictures';

/** What the sign-up is good for, before its first step. */
export const CreateAccountSplash = ({ navigation }: ScreenProps) => (
  <Page
    layout="fixed"
    contentStyle={styles.content}
    actions={
      <Button
        label={t('auth.createAccountSplash.begin')}
        testID="Begin"
        fullWidth
        onPress={() => {
          // Logged on the press, not on opening the screen, so the event counts users who really
          // begin.
          logAnalyticsEvent(eventNames.createAccountBegin);
          navigation.navigate(AccountRoutes.CreateAccount);
        }}
      />
    }
  >
    <Image source={brandPictures.createAccountIllustration} style={styles.picture} />
    <Text size="h2" face="bold" align="center">
      {t('auth.createAccountSplash.screenOneTitle')}
    </Text>
    {/* The lines of this text are longer than a phone is wide. */}
    <Text size="h4" color="secondaryDark" align="center" leading="paragraph" style={styles.text}>
      {t('auth.createAccountSplash.screenOneDescription').replaceAll('\n', ' ')}
    </Text>
  </Page>
);

/**
 * The picture may shrink below its 220 points where height is short, and 'contain' then keeps its
 * proportions instead of cropping it. The limit of 480 keeps the lines of the text from growing
 * too long on wide screens.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  picture: { width: 300, height: 220, flexShrink: 1, marginBottom: 8, resizeMode: 'contain' },
  text: { maxWidth: 480 },
});
