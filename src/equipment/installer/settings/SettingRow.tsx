/*
 * Draws one setting as a pressable card with its title, its value and, for a heating airflow, a
 * line for each stage. The parent passes finished texts and flags; the row only picks colors from
 * them and hands its id back when pressed. A colored strip at the left edge marks staged or
 * out-of-range values.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import type { HeatAirflowOption } from '../../board/maps/recipe';
import { SettingValue } from './SettingValue';
import { heatAirflowStages } from './settingLabels';

type Props = {
  id: string;
  /**
   * Used only for the testID, so it follows the position in the list and not the setting.
   */
  index: number;
  title: string;
  value: string;
  /** Staged, not yet written. */
  isChanged: boolean;
  /** Outside the range that the equipment allows. */
  isWarning: boolean;
  /** The airflows behind a heating airflow option. */
  heatAirflow?: HeatAirflowOption;
  /**
   * Takes the id so that one function can serve many rows. The memo compares props by identity, so
   * a new function on each render of the parent would redraw the row every time.
   */
  onPress: (id: string) => void;
};

/** One installer setting. It draws itself again only when something on it changes. */
export const SettingRow = memo(function SettingRow(props: Props) {
  const { id, index, title, value, isChanged, isWarning, heatAirflow, onPress } = props;
  // A warning outranks a staged change, so a staged value out of range is red. Without a mark the
  // strip has no color.
  const mark = isWarning ? 'red' : isChanged ? 'changed' : undefined;
  // Stages with 0 CFM are left out: high 1200, intermediate 0 and low 800 give two lines. Rows
  // without a heating airflow get none.
  const stages = heatAirflowStages(heatAirflow).map(([name, cfm]) => [
    name,
    `${cfm} ${t('nfc.heatingAirflow.cfmUNIT')}`,
  ]);
  return (
    <Pressable
      testID={`settings_item_${index}`}
      accessibilityRole="button"
      accessibilityLabel={`${t('nfc.a11y.settingLabel')}: ${title}, ${[value, ...stages.flat()].join(' ')}`}
      accessibilityHint={t('nfc.a11y.settingHint')}
      onPress={() => onPress(id)}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <View style={[styles.edge, { backgroundColor: mark && colors[mark] }]} />
      <View style={styles.content}>
        <View style={styles.line}>
          <Text size="h4" color={isWarning ? 'red' : 'primaryText'} leading="label" style={styles.title}>
            {title}
          </Text>
          <SettingValue color={mark} align="right" style={[styles.value, value.length > 12 && styles.long]}>
            {value}
          </SettingValue>
        </View>
        {stages.map(([name, cfm]) => (
          <View key={name} style={styles.line}>
            <Text size="p" color="secondaryDark" tabular>
              {name}
            </Text>
            <Text size="p" color="secondaryDark" tabular>
              {cfm}
            </Text>
          </View>
        ))}
      </View>
      <Icon name="chevron-right" color={isWarning ? colors.red : colors.grey[300]} />
    </Pressable>
  );
});

/**
 * The component above reads these only when it renders, after the module has loaded, but the
 * styles below need them at once.
 */
const { colors, typography } = theme;

/**
 * A value may take at most 55% of its line and doesn't shrink, so a long title gives way. Texts of
 * more than 12 characters, such as a choice's label, get the smaller h5 size.
 */
const styles = StyleSheet.create({
  card: {
    ...theme.cardStyle,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingLeft: 16,
    paddingRight: 12,
    paddingVertical: 10,
    overflow: 'hidden',
  },
  pressed: { backgroundColor: colors.grey[110] },
  edge: { position: 'absolute', left: 0, top: 0, bottom: 0, width: 4 },
  content: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  title: { flexShrink: 1 },

  value: { flexShrink: 0, maxWidth: '55%' },
  long: { fontSize: typography.h5.fontSize },
});
