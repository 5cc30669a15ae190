/*
 * Draws the chart's lines in a box that measures itself, and a cursor with a tooltip while a
 * finger is down. The outer view takes the touches and keeps the finger's place in state. The
 * cursor turns that place into the nearest minute through the time scale that comes with the
 * chart's content, then lists the readings of that minute.
 */
import { useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { type ChartContent, ChartLines, unitOf } from './ChartLines';
import { BOTTOM_PADDING, TOP_PADDING } from './chartStyle';
import { timeText } from './reportWindow';
import { valueAt } from './series';
import { toldSeries } from './seriesBoxes';

type Finger = { x: number; y: number };

/** Temperatures or humidities over time, in all the room that is left. A finger on it reads the nearest values. */
export function RuntimeReportGraph(content: ChartContent) {
  // Zero until the first layout. The lines wait for a real height.
  const [height, setHeight] = useState(0);
  // Undefined while no finger is down, which takes the cursor away.
  const [finger, setFinger] = useState<Finger>();
  const follow = ({ nativeEvent }: GestureResponderEvent) =>
    setFinger({ x: nativeEvent.locationX, y: nativeEvent.locationY });
  const lift = () => setFinger(undefined);

  return (
    <View
      style={styles.chart}
      testID="reportChart"
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={follow}
      onResponderMove={follow}
      onResponderRelease={lift}
      onResponderTerminate={lift}
    >
      <View style={styles.drawing}>
        {height > 0 && <ChartLines {...content} height={height} />}
        {finger && <Cursor {...content} finger={finger} height={height} />}
      </View>
    </View>
  );
}

/**
 * Used for the style and for placing the tooltip, so both must change together. With the cursor at
 * x = 100 the tooltip starts at 100 - 76 - 24 = 0; any further left, it moves to the cursor's
 * right.
 */
const tooltipWidth = 76;
const lineHeight = 15;

function Cursor({ minutes, time, finger, height, ...content }: ChartContent & { finger: Finger; height: number }) {
  // The reduce below has no initial value and would throw on an empty list.
  if (minutes.length === 0) return null;
  const distance = (at: number) => Math.abs(time.x(at) - finger.x);
  // Measured in pixels across, whatever the finger's height. On a tie the earlier minute stays.
  const nearest = minutes.reduce((best, each) => (distance(each.at) < distance(best.at) ? each : best));
  const told = toldSeries(content.kind, content.systemType, content.flags);

  const x = time.x(nearest.at);
  // Two lines for date and time and one for each series; the 8 are the padding (2 × 3) and the
  // border (2 × 1). Four series give 6 × 15 + 8 = 98.
  const tooltipHeight = (told.length + 2) * lineHeight + 8;
  // The tooltip's middle lies 80 above the finger, as far as the chart allows. With 98 of tooltip
  // in a height of 300, a finger at 200 gives 71, and one at 100 gives -29, which becomes 0.
  const top = Math.max(0, Math.min(finger.y - 80 - tooltipHeight / 2, height - tooltipHeight));
  // Beside the cursor: the chart is too low to keep it above the finger.
  const left = x - tooltipWidth - 24 < 0 ? x + 24 : x - tooltipWidth - 24;

  return (
    <>
      <View style={[styles.cursor, { left: x }]} />
      <View style={[styles.tooltip, { left, top }]} testID="tooltip">
        <Text size="p" color="black" align="center" style={{ lineHeight }}>
          {timeText(nearest.at, 'MM/dd/yy\nhh:mm a')}
        </Text>
        {told.map(({ field, kind, color }) => {
          // A missing reading still fills its line, so the height worked out above holds.
          const value = valueAt(nearest, field);
          return (
            <Text key={field} size="p" face="bold" align="center" style={{ color, lineHeight }}>
              {value === undefined
                ? t('orbis.runtimeReport.noValue')
                : `${Math.round(value)}${unitOf(kind, content.temperatureUnit)}`}
            </Text>
          );
        })}
      </View>
    </>
  );
}

const { primary, white } = theme.colors;

const styles = StyleSheet.create({
  chart: { flex: 1 },
  /** Takes no touches, so that the finger's place is always measured from the chart's corner. */
  drawing: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  cursor: { position: 'absolute', top: TOP_PADDING, bottom: BOTTOM_PADDING, width: 1, backgroundColor: primary },
  tooltip: {
    position: 'absolute',
    width: tooltipWidth,
    paddingVertical: 3,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: primary,
    backgroundColor: white,
  },
});
