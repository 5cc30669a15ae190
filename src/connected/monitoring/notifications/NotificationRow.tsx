/*
 * One notification is drawn as a badge with a coloured dot, and below it the code, the message and
 * the time. The type is compared with the translated names of the known kinds, and the match gives
 * the dot its colour and the badge its test ID. What matches none of them is treated as a
 * reminder.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import type { NotificationRecord } from '@/server/connectedSystems/customerQueries';
import { Text } from '@/ui/Text';
import { testConstants } from '@/ui/testConstants';
import { theme } from '@/ui/theme/theme';
import { timestampText } from '../reading/wording';

const { colors } = theme;

/**
 * These names are translated once, when the module loads, and the comparison is exact: a type that
 * differs from them even in its capitals counts as no match.
 */
const kinds = [
  { type: t('notification.urgent'), color: colors.red, testID: testConstants.URGENT_NOTIFICATION },
  { type: t('notification.routine'), color: colors.yellow, testID: testConstants.ROUTINE_NOTIFICATION },
  { type: t('notification.confirmation'), color: colors.green, testID: testConstants.CONFIRMATION_NOTIFICATION },
];
/**
 * It has no `type` because it is never searched for, only fallen back on.
 */
const reminder = { color: colors.grey[300], testID: testConstants.REMINDER_NOTIFICATION };

export function NotificationRow({ type, code, message, dateTime }: NotificationRecord) {
  // A null or empty type gets the grey dot and the reminder's label. An unfamiliar type gets the
  // grey dot as well, but keeps its own name, in capitals, as the label.
  const { color, testID } = kinds.find((kind) => kind.type === type) ?? reminder;
  return (
    <View style={styles.block} testID="notification">
      <View style={styles.badge} testID={testID}>
        <View style={[styles.dot, { backgroundColor: color }]} />
        <Text size="p" face="bold">
          {type?.toUpperCase() || t('notification.reminder')}
        </Text>
      </View>
      <View style={styles.columns}>
        <Text size="h4" face="bold" leading="paragraph" tabular style={styles.code}>
          {code}
        </Text>
        <View style={styles.message}>
          <Text size="h4" leading="paragraph">
            {message}
          </Text>
          <Text size="p" color="secondaryDark">
            {timestampText(dateTime)}
          </Text>
        </View>
      </View>
    </View>
  );
}

/**
 * `alignSelf` keeps the badge as narrow as its content. The code's minimum width lets the messages
 * of several rows begin at the same place while the codes are short, and `flex` makes a long
 * message wrap beside its code.
 */
const styles = StyleSheet.create({
  block: { gap: 8, paddingTop: 12, borderTopWidth: 1, borderTopColor: colors.grey[200] },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    height: 24,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: colors.grey[110],
  },
  dot: { width: 8, height: 8, borderRadius: 4 },
  columns: { flexDirection: 'row', gap: 12 },
  code: { minWidth: 32 },
  message: { flex: 1, gap: 4 },
});
