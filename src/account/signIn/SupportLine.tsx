import { StyleSheet } from 'react-native';
import { dial } from '@/platform/outsideLinks';
import { Text } from '@/ui/Text';
import { supportPhone } from '../supportPhone';

type Props = { text: string; onCall?: () => void; testID: string };

/** A sentence that ends in the support's phone number; a tap on the number dials it. */
export const SupportLine = ({ text, onCall, testID }: Props) => (
  <Text size="h4" color="secondaryDark" align="center" leading="paragraph" style={styles.support}>
    {text}{' '}
    <Text
      role="link"
      onPress={() => {
        onCall?.();
        void dial(supportPhone.digits);
      }}
      face="medium"
      color="primary"
      testID={testID}
    >
      {supportPhone.short}
    </Text>
  </Text>
);

const styles = StyleSheet.create({
  support: { marginTop: 4 },
});
