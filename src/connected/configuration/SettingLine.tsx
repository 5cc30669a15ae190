/*
 * Draws one setting as a row of label, value and optional button, and exports the column styles
 * that the table's title row shares. The row changes nothing itself: a press hands its name and
 * zone to onOpen. The value decides colour and warning icon, while the text is what is shown.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import type { SettingAddress } from './configurationState';
import { implausible, type SettingRow } from './settingRows';

type Props = Omit<SettingRow, 'options'> & {
  /** The word on its button, if it has one. */
  button: 'edit' | 'view' | undefined;
  /**
   * Has to be the same function from one drawing to the next, or memo would draw the rows again
   * each time.
   */
  onOpen: (address: SettingAddress) => void;
};

/**
 * Compares with the translated words, so a value gets the on or off colour only if it is already
 * in the displayed language. Anything else, a number for example, gets the plain text colour.
 */
function colorOf(value: string) {
  if (value === t('configuration.on')) return 'greenOn';
  return value === t('configuration.off') ? 'redOff' : 'primaryText';
}

/** One of up to sixty rows. It takes only plain values, so that it is drawn again only when it has changed itself. */
export const SettingLine = memo(({ name, zoneId, label, value, text, button, onOpen }: Props) => (
  <View role="group" aria-label={label} style={[columns.row, styles.line]}>
    <Text size="h5" leading="label" style={columns.label}>
      {label}
    </Text>
    {value === implausible && <Icon name="Warning" size={16} color={theme.colors.red} />}
    <Text size="h5" face="medium" leading="label" align="right" color={colorOf(value)} tabular style={styles.value}>
      {text}
    </Text>
    <View style={columns.button}>
      {button && (
        <Button
          label={t(`configuration.${button}`).toUpperCase()}
          type={ButtonType.secondary}
          size={SizeProps.small}
          fullWidth
          contentStyle={styles.button}
          onPress={() => onOpen({ name, zoneId })}
        />
      )}
    </View>
  </View>
));

/**
 * The button column keeps its 60 points even in a row without a button, so the values stay in line
 * down the table.
 */
export const columns = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flex: 1 },
  button: { width: 60, marginLeft: 4 },
});

const styles = StyleSheet.create({
  line: { minHeight: 48, paddingVertical: 6, borderTopWidth: 1, borderTopColor: theme.colors.grey[110] },
  value: { maxWidth: '35%' },
  button: { paddingHorizontal: 0 },
});
