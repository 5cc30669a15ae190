/*
 * Draws the lanes below one another on the time scale that is passed in. Runs are strokes along
 * the middle of their lane, and get thinner the more lanes there are.
 */
import { Fragment } from 'react';
import Svg, { Path, Text } from 'react-native-svg';
import { t } from '@/core/texts/i18n';
import { screenDimensions } from '@/ui/helpers/screenDimensions';
import { theme } from '@/ui/theme/theme';
import type { TimeScale } from './chartScale';
import { axisLabel, gridColor } from './chartStyle';
import type { Lane } from './stageLanes';

const { colors } = theme;

/**
 * Whatever is neither the fan nor starts with "cool" takes the heating colour, including any lane
 * name added later.
 */
function colorOf({ name }: Lane) {
  if (name === 'fan') return colors.grey[350];
  return name.startsWith('cool') ? colors.cooling : colors.heating;
}

/** One lane for each stage of the equipment, with a bar wherever it ran. */
export function EquipmentGraph({ lanes, time }: { lanes: Lane[]; time: TimeScale }) {
  // The lanes share a fifth of the screen's width, but none gets lower than its label's font size.
  // At 400 points, five lanes would get 16 each.
  const laneHeight = Math.max((0.2 * screenDimensions.screenWidth) / lanes.length, axisLabel.fontSize);
  const height = laneHeight * lanes.length;

  return (
    <Svg width={time.width} height={height + 1} testID="laneChart">
      {lanes.map((lane, index) => {
        // The half point keeps the one-point line of the first lane from being cut off at the
        // upper edge.
        const top = index * laneHeight + 0.5;
        const middle = top + laneHeight / 2;
        // The shortest run is still half a point wide.
        const bars = lane.runs.map(
          ({ from, to }) =>
            `M${time.x(from).toFixed(1)} ${middle}h${Math.max(0.5, time.x(to) - time.x(from)).toFixed(1)}`,
        );
        return (
          <Fragment key={lane.name}>
            <Path d={`M${time.left} ${top}H${time.right}`} stroke={gridColor} />
            <Text {...axisLabel} x={time.left - 9} y={middle + 3.5} textAnchor="end">
              {t(`orbis.equipmentReport.${lane.name}`)}
            </Text>
            <Path d={bars.join('')} stroke={colorOf(lane)} strokeWidth={48 / lanes.length} />
          </Fragment>
        );
      })}
      <Path d={`M${time.left} 0V${height}H${time.right}`} stroke={colors.grey[300]} fill="none" />
    </Svg>
  );
}
