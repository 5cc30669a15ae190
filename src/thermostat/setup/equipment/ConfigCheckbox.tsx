/*
 * Draws one card with a check box whose frame and label weight follow `checked`, and leaves the
 * ticking itself to the parent through `handleOnPress`.
 */
import { StyleSheet, View } from 'react-native';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { theme } from '@/ui/theme/theme';
import { answerCard } from '../OptionCards';

type Props = { label: string; checked: boolean; disabled: boolean; handleOnPress: () => void };

/** A check box as large as its card. */
export const ConfigCheckbox = ({ handleOnPress, ...box }: Props) => (
  <View testID="configCheck" style={[answerCard.card, box.checked && answerCard.chosen]}>
    <Checkbox
      {...box}
      onPress={handleOnPress}
      controlStyle={styles.control}
      labelStyle={[styles.label, box.checked ? fonts.bold : fonts.medium]}
    />
  </View>
);

/**
 * The component above reads these constants only when it renders, by which time the whole module
 * has been evaluated.
 */
const { colors, fonts, typography } = theme;

const styles = StyleSheet.create({
  control: { minHeight: 58, paddingHorizontal: 16 },
  label: { fontSize: typography.h4.fontSize, color: colors.primaryText },
});
