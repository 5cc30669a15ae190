/*
 * Gives onboarding questions a page with a background picture and a heading block.
 * `OnboardingPage` lays its children over the picture, and `Question` shows title and description,
 * with a skip button if there is something to call.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

/** The ground of the questions that a new user is asked. */
export function OnboardingPage({ hasHeader = false, children }: { hasHeader?: boolean; children: ReactNode }) {
  // Without a header the page itself has to keep its content below the status bar. With one, the
  // padding is 0, or the gap would be there twice.
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { paddingTop: hasHeader ? 0 : top }]}>
      <Image source={require('@/shared/assets/images/common/onboardingBackground.png')} style={styles.ground} />
      {children}
    </View>
  );
}

/**
 * Leaving out `onSkip` makes a question that can't be skipped: the button isn't rendered at all.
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

const { colors } = theme;

/**
 * `ground` is positioned absolutely, so it takes no room from the children. `minHeight` keeps the
 * title row equally high with and without the skip button.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  ground: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', resizeMode: 'cover' },
  question: { gap: 4, marginBottom: 8 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 48, gap: 8 },
  /** Its letters end where the cards below do. */
  skip: { marginRight: -8 },
  title: { flexShrink: 1 },
});
