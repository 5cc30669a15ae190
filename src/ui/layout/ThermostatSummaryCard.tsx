/*
 * Frames its children as a card with a header row and a dividing line. The header holds up to
 * three parts, a ticked title, a configuration block and a button, and each is left out when its
 * props are missing or empty. The line is drawn even if the header has no parts. The card keeps no
 * state.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, ButtonType, SizeProps } from '../buttons/Button';
import { Icon } from '../Icon';
import { kitText } from '../kitTexts';
import { Text } from '../Text';
import { theme } from '../theme/theme';

type Props = {
  /**
   * Also names the whole group for screen readers, besides being its visible heading.
   */
  title?: string;
  /** Stands under the heading "Configuration". */
  configurationHeader?: string;
  /** There is a button only with both its label and its action. */
  btnTitle?: string;
  handleBtnClick?: () => void;
  children?: ReactNode;
};

/** A card of `SummaryItem`s. */
export const ThermostatSummaryCard = ({ title, configurationHeader, btnTitle, handleBtnClick, children }: Props) => (
  <View role="group" aria-label={title} style={styles.card}>
    <View style={styles.header}>
      {title ? (
        <View style={styles.title}>
          <Icon name="check" size={20} />
          <Text role="heading" size="h4" face="bold" leading="label" style={styles.words}>
            {title}
          </Text>
        </View>
      ) : null}
      {configurationHeader ? (
        <View style={styles.configuration}>
          <Text role="heading" size="h4" face="bold">
            {kitText('configuration.title')}
          </Text>
          <Text size="h5" color="secondaryDark">
            {configurationHeader}
          </Text>
        </View>
      ) : null}
      {btnTitle && handleBtnClick ? (
        <Button label={btnTitle} type={ButtonType.secondary} size={SizeProps.small} onPress={handleBtnClick} />
      ) : null}
    </View>
    <View style={styles.divider} />
    {children}
  </View>
);

/**
 * May stand below the component, which reads `styles` only when it renders, but must stay above
 * `StyleSheet.create`, which uses these values as the module loads.
 */
const { cardStyle, colors, spacing } = theme;

/**
 * The title and the configuration block may shrink, so long words wrap within the row instead of
 * pushing the button out of the card. `words` needs its own `flexShrink` because it sits in a
 * nested row.
 */
const styles = StyleSheet.create({
  card: { ...cardStyle, paddingHorizontal: 16, paddingVertical: 12 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing },
  title: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: spacing },
  words: { flexShrink: 1 },
  configuration: { flexShrink: 1, gap: spacing },
  divider: { height: 1, marginVertical: spacing, backgroundColor: colors.grey[200] },
});
