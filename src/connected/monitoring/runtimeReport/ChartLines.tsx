/*
 * Draws one chart as SVG: a labelled grid, the axes and a stepped line for each series. The
 * horizontal scale is handed in, while the vertical one is worked out here from the minutes and
 * the height. Grid, labels and lines all go through these two scales, which keeps them aligned.
 */
import { Fragment, memo } from 'react';
import Svg, { Line, Path, Text } from 'react-native-svg';
import { theme } from '@/ui/theme/theme';
import { stepPath, type TimeScale, valueRange, valueScale } from './chartScale';
import { axisLabel, BOTTOM_PADDING, gridColor, TOP_PADDING } from './chartStyle';
import { timeText } from './reportWindow';
import type { Minute } from './series';
import { type ReportKind, rangedSeries, type SeriesFlags, toldSeries } from './seriesBoxes';

export type ChartContent = {
  minutes: Minute[];
  time: TimeScale;
  kind: ReportKind;
  systemType: string;
  flags: SeriesFlags;
  /** " °F" or " °C", or "°" when nobody knows. Values are never converted. */
  temperatureUnit: string;
};

const { black } = theme.colors;
/**
 * The least room in points that a time label needs before some of them are skipped.
 */
const labelWidth = 52;

export const unitOf = (kind: ReportKind, temperatureUnit: string) => (kind === 'humidity' ? '%' : temperatureUnit);

/** Axes and lines. The finger's cursor lies above them and doesn't draw them again. */
export const ChartLines = memo((props: ChartContent & { height: number }) => {
  const { minutes, time, kind, systemType, flags, height } = props;
  const fields = rangedSeries(kind, flags).map(({ field }) => field);
  const values = valueScale(valueRange(minutes, fields), height);
  // Series of another kind would be drawn against a scale that wasn't made for them, so they are
  // dropped here.
  const drawn = toldSeries(kind, systemType, flags).filter((series) => series.kind === kind);
  // An eighth of the width between these two is taken as the gap between ticks when labels are
  // thinned out. At 320 points the gap is 40, less than 52, so every second tick is labelled; at
  // 200 it is 25, and every fourth is.
  const { left, right } = time;
  // The y of the time axis. SVG counts y downwards, so the padding below it holds the two label
  // lines, 18 and 30 points further down.
  const base = height - BOTTOM_PADDING;
  // A screen that couldn't be turned has no room for nine dates.
  const labelEvery = [1, 2, 4].find((each) => ((right - left) / 8) * each >= labelWidth) ?? 8;

  return (
    <Svg width={time.width} height={height}>
      {values.ticks.map((value) => (
        <Fragment key={value}>
          <Path d={`M${left} ${values.y(value)}H${right}`} stroke={gridColor} />
          <Path d={`M${left} ${values.y(value)}h-5`} stroke={black} />
          <Text {...axisLabel} x={left - 9} y={values.y(value) + 3.5} textAnchor="end">
            {`${value}${unitOf(kind, props.temperatureUnit)}`}
          </Text>
        </Fragment>
      ))}
      {time.ticks.map((at, index) => (
        <Fragment key={index}>
          {index > 0 && <Line x1={time.x(at)} x2={time.x(at)} y1={TOP_PADDING} y2={base} stroke={gridColor} />}
          <Path d={`M${time.x(at)} ${base}v5`} stroke={black} />
          {index % labelEvery === 0 &&
            ['MM/dd/yy', 'hh:mm a'].map((pattern, line) => (
              <Text key={pattern} {...axisLabel} x={time.x(at)} y={base + 18 + 12 * line} textAnchor="middle">
                {timeText(at, pattern)}
              </Text>
            ))}
        </Fragment>
      ))}
      <Path d={`M${left} ${TOP_PADDING}V${base}H${right}`} stroke={black} fill="none" />
      {drawn.map(({ field, color }) => (
        <Path
          key={field}
          testID={`line ${field}`}
          d={stepPath(minutes, field, time.x, values.y)}
          stroke={color}
          strokeWidth={2}
          strokeLinejoin="round"
          fill="none"
        />
      ))}
    </Svg>
  );
});
