/** A record field by field: labels at the left, values at the right. */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { capitalizeWords } from './wording';

/**
 * `objectKey` is the field looked up in the record and also the row's React key, so it may occur
 * only once in a list.
 */
export type KeyListItem = { label: string; objectKey: string; showPercentage?: boolean };

/**
 * The position serves as the key, since the two headings never change places and their texts might
 * be equal.
 */
export const ColumnHeadings = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.headings}>
    {[label, value].map((text, column) => (
      <Text key={column} size="h5" face="bold" color="secondaryDark">
        {text}
      </Text>
    ))}
  </View>
);

/**
 * `value` is a finished text; the row itself changes nothing but its capitals. The `icon` stands
 * between label and value.
 */
type RowProps = { label: string; value: string; keepsCase?: boolean; icon?: ReactNode };

/** Switches are coloured, and stay in small letters where `keepsCase` is set. */
export const LabelValueRow = ({ label, value, keepsCase, icon }: RowProps) => (
  <View style={styles.row} testID={`row ${label}`}>
    <Text size="h5" color="secondaryDark" style={styles.label}>
      {label}
    </Text>
    {icon}
    <Text size="h5" face="medium" align="right" tabular color={colorOf(value)} style={styles.value}>
      {keepsCase ? value : capitalizeWords(value)}
    </Text>
  </View>
);

/**
 * It is given the value before its capitals are changed and compares exactly: "on" is shown as
 * "On" in green, while a value that arrives as "ON" keeps the plain colour.
 */
function colorOf(value: string) {
  if (value === 'on') return 'greenOn';
  return value === 'off' ? 'redOff' : 'primaryText';
}

/**
 * Null and undefined become an empty text, but 0 stays "0" because `??` lets it through. With
 * `showPercentage`, 45 gives "45%" and 0 gives "0%", while null gives nothing rather than a bare
 * "%".
 */
export const valueText = (value: unknown, { showPercentage }: KeyListItem) => {
  const text = String(value ?? '');
  return text && showPercentage ? `${text}%` : text;
};

/**
 * The record may hold more than the list names; the list alone decides what is shown and in which
 * order.
 */
type Props = {
  itemList: KeyListItem[];
  itemValue: Record<string, unknown>;
  subheadingLabel: string;
  subheadingValue: string;
};

/** Only fields that hold a text get a row. */
export const StatusInfoCard = ({ itemList, itemValue, subheadingLabel, subheadingValue }: Props) => (
  <View>
    <ColumnHeadings label={subheadingLabel} value={subheadingValue} />
    {itemList.map((item) => {
      const value = itemValue[item.objectKey];
      // A number or a boolean gets no row, so a field has to arrive as a string to be seen: "0" is
      // shown, 0 is not.
      if (typeof value !== 'string' || !value) return null;
      return <LabelValueRow key={item.objectKey} label={item.label} value={valueText(value, item)} />;
    })}
  </View>
);

/**
 * The label takes the free width, and the limit on the value leaves it some room beside a long
 * text.
 */
const styles = StyleSheet.create({
  headings: { flexDirection: 'row', justifyContent: 'space-between', gap: 12, paddingBottom: 8 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 10,
    borderTopWidth: 1,
    borderTopColor: theme.colors.grey[110],
  },
  label: { flex: 1 },
  value: { maxWidth: '70%' },
});
