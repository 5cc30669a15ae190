/** Where a time and a value lie in a chart. */
import { BOTTOM_PADDING, LEFT_PADDING, RIGHT_PADDING, TOP_PADDING, VALUES_PADDING } from './chartStyle';
import type { ReportWindow } from './reportWindow';
import { type Minute, valueAt } from './series';

export type TimeScale = ReturnType<typeof timeScale>;

/** Both charts span the chosen window. */
export function timeScale({ start, end }: ReportWindow, width: number) {
  const [left, right] = [LEFT_PADDING, width - RIGHT_PADDING];
  return {
    width,
    left,
    right,
    ticks: Array.from({ length: 9 }, (_, index) => start + ((end - start) * index) / 8),
    x: (at: number) => left + (right - left) * Math.min(1, Math.max(0, (at - start) / (end - start))),
  };
}

/** The whole numbers between which these fields lie. Rounded inwards, a line at 20.5 °C would leave the chart. */
export function valueRange(minutes: Minute[], fields: string[]) {
  const values = fields.flatMap((field) => minutes.flatMap((each) => valueAt(each, field) ?? []));
  if (values.length === 0) return { min: 0, max: 100 };
  const [min, max] = [Math.min(...values), Math.max(...values)];
  if (min === max) return { min: Math.round(min - 10), max: Math.round(max + 10) };
  return { min: Math.floor(min), max: Math.ceil(max) };
}

export function valueScale({ min, max }: { min: number; max: number }, height: number) {
  const [top, bottom] = [TOP_PADDING + VALUES_PADDING, height - BOTTOM_PADDING - VALUES_PADDING];
  const mostSteps = Math.max(3, (bottom - top) / 20);
  const step = [1, 2, 5, 10, 20, 50].find((each) => (max - min) / each <= mostSteps) ?? Math.ceil((max - min) / 3);
  const first = Math.ceil(min / step) * step;
  return {
    ticks: Array.from({ length: Math.floor((max - first) / step) + 1 }, (_, index) => first + index * step),
    y: (value: number) => bottom - ((bottom - top) * (value - min)) / (max - min),
  };
}

/** A value holds until the next record. A record without one breaks the line. */
export function stepPath(minutes: Minute[], field: string, x: TimeScale['x'], y: (value: number) => number) {
  let path = '';
  let isDrawing = false;
  for (const each of minutes) {
    const value = valueAt(each, field);
    if (value !== undefined) {
      const [across, down] = [x(each.at).toFixed(1), y(value).toFixed(1)];
      path += isDrawing ? `H${across}V${down}` : `M${across} ${down}`;
    }
    isDrawing = value !== undefined;
  }
  return path;
}
