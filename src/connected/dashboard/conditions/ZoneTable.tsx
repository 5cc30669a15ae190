/*
 * Lays out the zones as a table, with a head row and then a row for each zone, its name on the
 * left. Head and cells are drawn from the same list of columns, which keeps each value under its
 * own label. `Reading` judges the cells one by one, so an implausible value in one zone leaves the
 * others as they are.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import type { WallControlInfoRecord } from '@/server/connectedSystems/equipmentQueries';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { Reading } from './Reading';
import { type Ranges, zoneReadingsOf } from './readings';

/** Set points and temperature of each zone. */
export function ZoneTable({ info, ranges, degrees }: { info: WallControlInfoRecord; ranges: Ranges; degrees: string }) {
  // If the system only cools, `heatTo` drops out and `actual` and `coolTo` remain; if it only
  // heats, `coolTo` drops out. In any other mode there are three columns.
  const columns = zoneReadingsOf(info);
  return (
    <View style={styles.table} testID="zoneTable">
      <View style={styles.row}>
        <Text size="h5" face="medium" color="secondaryDark" style={styles.name}>
          {t('orbis.customerDetails.zone')}
        </Text>
        {columns.map(({ label }) => (
          <View key={label} style={styles.cell}>
            <Text size="h5" face="medium" color="secondaryDark">
              {t(`orbis.customerDetails.${label}`)}
            </Text>
          </View>
        ))}
      </View>
      {info.zones?.map((zone, index) => (
        <View key={index} style={[styles.row, index % 2 === 1 && styles.tinted]}>
          <Text size="h5" style={styles.name}>
            {zone.name}
          </Text>
          {columns.map(({ field, range, color }) => (
            <View key={field} style={styles.cell}>
              <Reading value={zone[field]} range={ranges[range]} unit={degrees} color={color} />
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

/**
 * Rows are laid out independently, so the cells need a fixed width to line up; the name takes what
 * is left. The table's margin of -8 cancels the rows' padding of 8: texts stay flush with the rest
 * of the card while the tint reaches further out.
 */
const styles = StyleSheet.create({
  table: { marginHorizontal: -8 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 36, paddingHorizontal: 8, borderRadius: 4 },
  tinted: { backgroundColor: theme.colors.grey[100] },
  name: { flex: 1 },
  cell: { width: 68, alignItems: 'flex-end' },
});
