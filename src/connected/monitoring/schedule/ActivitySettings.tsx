/*
 * Draws a table of the heat, cool and fan settings, with a row for each activity and a last row
 * for the hold. The list of columns drives both the headings and the cells, so the two can't get
 * out of step. Settings are looked up by name, and a value that isn't filled shows as a dash.
 */
import { StyleSheet, View } from 'react-native';
import { constants } from '@/core/constants';
import { t } from '@/core/texts/i18n';
import { Text } from '@/ui/Text';
import { testConstants } from '@/ui/testConstants';
import { theme } from '@/ui/theme/theme';
import { capitalizeWords, isFilled } from '../reading/wording';
import { Block } from './Block';
import type { Zone } from './zoneSchedule';

/**
 * The first names the hold's row, the second the activity whose settings fill it.
 */
const { HOLD_ACTIVITY, MANUAL_ACTIVITY } = constants;
/**
 * Read once, when the module loads, as are the headings below. The leading space parts the number
 * from its unit.
 */
const degrees = ` ${t('orbis.customerDetails.tempUnit')}`;

/**
 * `field` is both the key of a column and the property read from an activity's setting, so a new
 * column needs a property of that name.
 */
const columns = [
  { field: 'heat', heading: t('orbis.systemCondition.Heat'), color: 'red', unit: degrees },
  { field: 'cool', heading: t('orbis.systemCondition.Cool'), color: 'blue', unit: degrees },
  { field: 'fan', heading: t('orbis.systemCondition.ConstantFan'), color: 'secondaryDark', unit: '' },
] as const;

type Props = { distinctActivities: string[]; activitySettings: Zone['activities']; isHeld: boolean };

export function ActivitySettings({ distinctActivities, activitySettings, isHeld }: Props) {
  // The names must match exactly, and the first match counts. Without any settings it gives
  // undefined.
  const settingOf = (activity: string) => activitySettings?.find(({ name }) => name === activity);
  // The hold's row is there even when nothing is held, but then without a setting. So the rows are
  // never empty, and the block's isEmpty has to look at the activities instead.
  const rows = [
    ...distinctActivities.map((name) => ({ name, setting: settingOf(name) })),
    { name: HOLD_ACTIVITY, setting: isHeld ? settingOf(MANUAL_ACTIVITY) : undefined },
  ];

  return (
    <Block
      title={t('orbis.systemCondition.ActivitySettings')}
      testID={testConstants.ACTIVITY_SETTINGS}
      isEmpty={!distinctActivities.length}
    >
      <View>
        <View style={styles.row}>
          <View style={styles.cell} />
          {columns.map(({ field, heading, color }) => (
            <Text key={field} size="p" face="bold" color={color} align="center" style={styles.cell}>
              {heading}
            </Text>
          ))}
        </View>
        {rows.map(({ name, setting }, index) => (
          <View key={index} style={[styles.row, index % 2 === 0 && styles.shaded]} testID={`setting ${name}`}>
            <Text size="h5" style={styles.cell}>
              {capitalizeWords(name)}
            </Text>
            {columns.map(({ field, color, unit }) => (
              <Text key={field} size="h5" face="medium" color={color} align="center" tabular style={styles.cell}>
                {isFilled(setting?.[field]) ? `${setting?.[field]}${unit}` : '-'}
              </Text>
            ))}
          </View>
        ))}
      </View>
    </Block>
  );
}

/**
 * Every cell takes an equal share, and the empty one in the heading row stands above the names, so
 * that headings and values meet.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: 8, borderRadius: 4 },
  shaded: { backgroundColor: theme.colors.grey[100] },
  cell: { flex: 1 },
});
