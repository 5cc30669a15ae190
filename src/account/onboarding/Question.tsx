/*
 * Draws the heading of an onboarding question: a title, a description below it and, on request, a
 * button to skip.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { Text } from '@/ui/Text';

/**
 * `onSkip` both handles the press and decides whether the button exists.
 */
type QuestionProps = { title: string; description: string; onSkip?: () => void };

export const Question = ({ title, description, onSkip }: QuestionProps) => (
  <View style={styles.question}>
    <View style={styles.row}>
      <Text size="h2" face="bold" style={styles.title}>
        {title}
      </Text>
      {onSkip && (
        <Button
          label={t('onboarding.skip')}
          testID={t('onboarding.skip')}
          type={ButtonType.text}
          fontSize={16}
          style={styles.skip}
          onPress={onSkip}
        />
      )}
    </View>
    <Text size="h4" color="secondaryDark" leading="paragraph">
      {description}
    </Text>
  </View>
);

/**
 * `flexShrink` lets a long title wrap instead of pushing the skip button out of the row, and
 * `minHeight` gives the row the same least height when there is no button.
 */
const styles = StyleSheet.create({
  question: { gap: 4, marginBottom: 8 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 48, gap: 8 },
  /** Its letters end where the cards below do. */
  skip: { marginRight: -8 },
  title: { flexShrink: 1 },
});
