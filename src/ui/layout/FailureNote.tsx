import { StyleSheet, View } from 'react-native';
import { Button, ButtonType, SizeProps } from '../buttons/Button';
import { Icon } from '../Icon';
import { kitText } from '../kitTexts';
import { Text } from '../Text';
import { theme } from '../theme/theme';

/** Stands where something would be that couldn't be loaded, and lets the user try again. */
export const FailureNote = ({ message, onRetry }: { message?: string; onRetry: () => void }) => (
  <View style={styles.note} accessibilityRole="alert">
    <Icon name="Error" size={40} color={theme.colors.red} />
    <Text size="h4" face="medium" align="center" leading="paragraph">
      {(message ?? kitText('global.errorMessage.title')).trim()}
    </Text>
    <Button
      label={kitText('modals.buttonLabel.retry')}
      type={ButtonType.secondary}
      size={SizeProps.small}
      onPress={onRetry}
    />
  </View>
);

const styles = StyleSheet.create({
  note: { alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
});
