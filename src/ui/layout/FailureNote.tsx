/*
 * Shows an icon, a message and a retry button inside an Announcement, which also reads the message
 * out when the note appears or its text changes, but not at each redraw.
 */
import { StyleSheet } from 'react-native';
import { Button, ButtonType, SizeProps } from '../buttons/Button';
import { Icon } from '../Icon';
import { kitText } from '../kitTexts';
import { Text } from '../Text';
import { theme } from '../theme/theme';
import { Announcement } from './Announcement';

/** Stands where something would be that couldn't be loaded, and lets the user try again. */
export function FailureNote({ message, onRetry }: { message?: string; onRetry: () => void }) {
  // Trimmed once here, so that the shown and the spoken text are the same. Only an absent message
  // gets the general title.
  const text = (message ?? kitText('global.errorMessage.title')).trim();
  return (
    <Announcement text={text} style={styles.note}>
      <Icon name="Error" size={40} color={theme.colors.red} />
      <Text size="h4" face="medium" align="center" leading="paragraph">
        {text}
      </Text>
      <Button
        label={kitText('modals.buttonLabel.retry')}
        type={ButtonType.secondary}
        size={SizeProps.small}
        onPress={onRetry}
      />
    </Announcement>
  );
}

const styles = StyleSheet.create({
  note: { alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
});
