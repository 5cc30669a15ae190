/*
 * Lays out the controls of a report in one wrapping row: two chips for the edges of the window, a
 * legend for humidity, the checkboxes and at most one note. It keeps no state of its own. Taps go
 * out through the two callbacks, and what shows changes when the caller passes new props.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { TouchArea } from '@/ui/buttons/TouchArea';
import { Icon } from '@/ui/Icon';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { Announcement } from '@/ui/layout/Announcement';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { type Edge, type ReportWindow, timeText } from './reportWindow';
import { minute } from './series';
import { measuredTemperatures, type ReportKind, type SeriesFlags, seriesBoxes } from './seriesBoxes';

const { colors } = theme;

type Props = {
  window: ReportWindow;
  kind: ReportKind;
  systemType: string;
  flags: SeriesFlags;
  /** The last minute that the thermostat has told of. */
  lastDate?: number;
  /**
   * Outranks the warning about an early end, and turns the note's icon and text red.
   */
  hasFailed: boolean;
  onPick: (edge: Edge) => void;
  /**
   * Receives the complete set of flags with one of them changed, so the caller can replace its set
   * with it.
   */
  onFlags: (flags: SeriesFlags) => void;
};

/** What stands above the charts: the window, a box for each series, and what is missing. */
export function ReportControls({ window, kind, systemType, flags, lastDate, hasFailed, onPick, onFlags }: Props) {
  const chip = (edge: Edge) => (
    <Pressable accessibilityRole="button" testID={`report ${edge}`} style={styles.chip} onPress={() => onPick(edge)}>
      <TouchArea />
      <Text size="p" face="medium" color="primary" tabular>
        {timeText(window[edge])}
      </Text>
    </Pressable>
  );
  // The last minute covers the time up to its own end, so one minute is allowed for. With a window
  // that ends at 12:00, a last date of 11:59 is complete and 11:58 gives the warning. An unknown
  // last date gives none.
  const endsEarly = lastDate !== undefined && lastDate + minute < window.end;
  // Becomes false when the data reaches the end, and the note is then left out altogether.
  const warning = endsEarly && t('orbis.runtimeReport.dateWarning', { date: timeText(lastDate) });
  const note = hasFailed ? t('orbis.runtimeReport.error') : warning;

  return (
    <View style={styles.controls}>
      <View style={styles.group}>
        {chip('start')}
        <Text size="p">-</Text>
        {chip('end')}
      </View>
      {kind === 'humidity' &&
        measuredTemperatures.map(({ legend, color }) => (
          <View key={legend} style={styles.group}>
            <View style={[styles.legend, { backgroundColor: color }]} />
            <Text size="p" color="secondaryDark">
              {t(legend)}
            </Text>
          </View>
        ))}
      {seriesBoxes(kind, systemType, flags).map(({ series, ...box }) => (
        <Checkbox
          {...box}
          key={series.flag}
          label={t('shortLabel' in series ? series.shortLabel : series.label)}
          onPress={(checked) => onFlags({ ...flags, [series.flag]: checked })}
          controlStyle={styles.group}
          checkboxStyle={box.checked && { backgroundColor: series.color, borderColor: series.color }}
          labelStyle={styles.boxLabel}
        />
      ))}
      {note && (
        <Announcement text={note} style={[styles.group, styles.note]}>
          <Icon name="alert" size={16} color={hasFailed ? colors.red : colors.circleOrange} />
          <Text size="p" color={hasFailed ? 'red' : 'secondaryDark'} style={styles.note}>
            {note}
          </Text>
        </Announcement>
      )}
    </View>
  );
}

/**
 * The note style is put on both the announcement and the text inside it. Both have to shrink,
 * because React Native doesn't shrink items by default and a long note would run out of the row
 * instead of wrapping.
 */
const styles = StyleSheet.create({
  controls: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 14, rowGap: 6, padding: 8 },
  group: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  chip: {
    height: 30,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: 15,
    backgroundColor: colors.grey[110],
  },
  legend: { width: 12, height: 4, borderRadius: 2 },
  boxLabel: { fontSize: theme.typography.p.fontSize },
  note: { flexShrink: 1 },
});
