import { StyleSheet } from 'react-native';
import { constants } from '@/core/constants';
import { t } from '@/core/texts/i18n';
import { dial } from '@/platform/outsideLinks';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

type Props = { text: string; onCall?: () => void; testID: string };

/** A sentence that ends in the support's phone number; a tap on the number dials it. */
export const SupportLine = ({ text, onCall, testID }: Props) => (
  <Text style={styles.support}>
    {text}{' '}
    <Text
      role="link"
      onPress={() => {
        onCall?.();
        void dial(String(constants.HELP_PHONE_NO));
      }}
      style={styles.phone}
      testID={testID}
    >
      {t('auth.signIn.needHelpPhoneNo')}
    </Text>
  </Text>
);

const { colors, fonts, typography } = theme;

const styles = StyleSheet.create({
  support: { ...typography.h4, lineHeight: 22, marginTop: 4, color: colors.secondaryDark, textAlign: 'center' },
  phone: { ...typography.medium, ...fonts.medium, color: colors.primary },
});
