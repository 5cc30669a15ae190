import { StyleSheet } from 'react-native';
import { constants } from '@/core/constants';
import { t } from '@/core/texts/i18n';
import { dial } from '@/platform/outsideLinks';
import { Text } from '@/ui/Text';

type Props = { text: string; onCall?: () => void; testID: string };

/** A sentence that ends in the support's phone number; a tap on the number dials it. */
export const SupportLine = ({ text, onCall, testID }: Props) => (
  <Text size="h4" color="secondaryDark" align="center" leading="paragraph" style={styles.support}>
    {text}{' '}
    <Text
      role="link"
      onPress={() => {
        onCall?.();
        void dial(String(constants.HELP_PHONE_NO));
      }}
      face="medium"
      color="primary"
      testID={testID}
    >
      {t('auth.signIn.needHelpPhoneNo')}
    </Text>
  </Text>
);

const styles = StyleSheet.create({
  support: { marginTop: 4 },
});
