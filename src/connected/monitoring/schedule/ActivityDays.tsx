/*
 * Draws a line for each activity with seven round marks, one for each day of the week, highlighted
 * where the activity runs. Screen readers get each line as a single element that names the
 * activity and its days in full, instead of the short marks.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Text } from '@/ui/Text';
import { testConstants } from '@/ui/testConstants';
import { theme } from '@/ui/theme/theme';
import { capitalizeWords } from '../reading/wording';
import { Block } from './Block';
import { type ActivityRow, weekDays } from './zoneSchedule';

/**
 * The last part of each day's translation key: Monday is read from orbis.systemCondition.mo. The
 * names on the left must match those in weekDays.
 */
const marks = {
  Sunday: 'su',
  Monday: 'mo',
  Tuesday: 'tu',
  Wednesday: 'we',
  Thursday: 'th',
  Friday: 'fr',
  Saturday: 'sa',
} as const;

/** Its lines stand in the order of those under "Activity Status". */
export const ActivityDays = ({ activityDays }: { activityDays: ActivityRow[] }) => (
  <Block
    title={t('orbis.systemCondition.ActivityDays')}
    testID={testConstants.ACTIVITY_DAYS}
    isEmpty={!activityDays.length}
  >
    {activityDays.map(({ activity, time, days }) => (
      <View key={`${activity} ${time}`} style={styles.line} accessible aria-label={`${activity}: ${days.join(', ')}`}>
        <Text size="h5" style={styles.name}>
          {capitalizeWords(activity)}
        </Text>
        {weekDays.map((day) => {
          // Compares full day names, so `days` must spell them as weekDays does.
          const runs = days.includes(day);
          return (
            <View key={day} style={[styles.mark, runs && styles.runs]}>
              <Text size="p" face={runs ? 'bold' : 'regular'} color={runs ? 'primaryText' : 'tertiaryText'}>
                {t(`orbis.systemCondition.${marks[day]}`)}
              </Text>
            </View>
          );
        })}
      </View>
    ))}
  </Block>
);

/**
 * A radius of half the width makes the marks circles. Seven marks and seven gaps take 7 × 28 + 7 ×
 * 4 = 224, and the name gets the rest.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flex: 1 },
  mark: {
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.colors.grey[100],
  },
  runs: { backgroundColor: theme.colors.primaryLightGreen },
});
