import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { sortArrayByKey } from '@/ui/helpers/sortArrayByKey';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { FaultLine } from './FaultLine';
import type { FaultCountRow } from './faultRows';

type Column = 'code' | 'count';

/** How often each fault has happened, sorted by a tap on a column's head. */
export function FaultCounts({ items }: { items: FaultCountRow[] }) {
  const [sorted, setSorted] = useState({ from: [] as FaultCountRow[], rows: items, by: 'code', isAscending: false });

  /** Each sort runs the other way round than the one before. */
  const sortBy = (by: Column, rows = sorted.rows) =>
    setSorted({
      from: items,
      rows: sortArrayByKey([...rows], by, !sorted.isAscending),
      by,
      isAscending: !sorted.isAscending,
    });

  if (items.length > 0 && sorted.from !== items) sortBy('code', items);

  const head = (column: Column, label: string) => (
    <Pressable
      style={[styles.head, column === 'count' && styles.countHead]}
      testID="Fault_Sort_Button"
      accessibilityRole="button"
      accessibilityLabel={t('nfc.a11y.faultSortLabel')}
      accessibilityHint={t('nfc.a11y.faultSortHint')}
      onPress={() => sortBy(column)}
    >
      <Text size="h5" face="medium" color="secondaryDark" style={sorted.by === column && styles.sortedLabel}>
        {label}
      </Text>
      {sorted.by === column && (
        <Icon name={sorted.isAscending ? 'arrow-up' : 'arrow-down'} size={16} color={colors.primaryText} />
      )}
    </Pressable>
  );

  return (
    <>
      <View style={styles.heads}>
        {head('code', t('nfc.faultCounts.fault'))}
        {head('count', t('nfc.faultCounts.count'))}
      </View>
      {sorted.rows.map((row) => (
        <FaultLine key={row.code} {...row} />
      ))}
    </>
  );
}

const { colors } = theme;

const styles = StyleSheet.create({
  heads: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    borderTopWidth: 1,
    borderTopColor: colors.grey[200],
  },
  head: { minWidth: 82, height: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  countHead: { justifyContent: 'center' },
  sortedLabel: { color: colors.primaryText },
});
