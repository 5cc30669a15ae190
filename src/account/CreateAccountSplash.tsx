import { Image, StyleSheet, View } from 'react-native';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { AccountRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { Button } from '@/ui/buttons/Button';
import { ActionPanel } from '@/ui/layout/ActionPanel';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { brandPictures } from './onboarding/brandPictures';

/** What the sign-up is good for, before its first step. */
export const CreateAccountSplash = ({ navigation }: ScreenProps) => (
  <View style={styles.page}>
    <View style={styles.content}>
      <Image source={brandPictures.createAccountIllustration} style={styles.picture} />
      <Text size="h2" face="bold" align="center">
        {t('auth.createAccountSplash.screenOneTitle')}
      </Text>
      {/* The lines of this text are longer than a phone is wide. */}
      <Text size="h4" color="secondaryDark" align="center" leading="paragraph" style={styles.text}>
        {t('auth.createAccountSplash.screenOneDescription').replaceAll('\n', ' ')}
      </Text>
    </View>
    <ActionPanel>
      <Button
        label={t('auth.createAccountSplash.begin')}
        testID="Begin"
        fullWidth
        onPress={() => {
          logAnalyticsEvent(eventNames.createAccountBegin);
          navigation.navigate(AccountRoutes.CreateAccount);
        }}
      />
    </ActionPanel>
  </View>
);

const { colors } = theme;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  picture: { width: 300, height: 220, flexShrink: 1, marginBottom: 8, resizeMode: 'contain' },
  text: { maxWidth: 480 },
});
