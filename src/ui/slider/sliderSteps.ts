/** How the stepped slider turns positions into values and back. Positions run along the track from its lower end. */

/** An arithmetic list from start to end, in either direction. */
export function createArray(start: number, end: number, step: number) {
  if (step === 0) return [];
  const direction = start > end ? -1 : 1;
  const count = Math.floor(Math.abs((start - end) / step) + 1);
  return Array.from({ length: count }, (_, index) => start + index * Math.abs(step) * direction);
}

/** Index of the value nearest to x in an ascending list, the higher one in a tie; -1 when there is none. */
export function closest(values: readonly number[], x: number | undefined) {
  const last = values.length - 1;
  if (x === undefined || Number.isNaN(x) || last < 0) return -1;
  const above = values.findIndex((value) => value >= x);
  if (above === 0) return 0;
  if (above < 0) return last;
  return (values[above] as number) - x <= x - (values[above - 1] as number) ? above : above - 1;
}

/** A missing value stands at the far end. */
export function valueToPosition(value: number | undefined, values: readonly number[], length: number) {
  const last = values.length - 1;
  const index = closest(values, value);
  return (length * (index < 0 ? last : index)) / last;
}

export function positionToValue(position: number, values: readonly number[], length: number) {
  if (position < 0 || position > length) return undefined;
  return values[Math.round(((values.length - 1) * position) / length)];
}

/**
 * How far each label stands below its value's place on the track. On small screens the steps are closer together than
 * the labels are high, so neighbours move apart. There is one text for each value, an empty one for no label.
 */
export function labelOffsets(labels: readonly string[], length: number) {
  const stepLength = length / (labels.length - 1 || 1);
  const placed = labels.flatMap((label, index) =>
    label ? [{ index, at: index * stepLength, half: label.includes('\n') ? 14 : 11 }] : [],
  );
  let free = Number.POSITIVE_INFINITY;
  for (const label of [...placed].reverse()) {
    label.at = Math.min(label.at, free - label.half);
    free = label.at - label.half;
  }
  // The lowest label never leaves the track.
  free = -(placed[0]?.half ?? 0);
  for (const label of placed) {
    label.at = Math.max(label.at, free + label.half);
    free = label.at + label.half;
  }
  return new Map(placed.map(({ index, at }) => [index, index * stepLength - at]));
}

/** Where the band lies that marks a range of values. One that holds a single value is narrow and ends at that value. */
export function calculateBlueRegion(sectionValues: readonly number[], values: readonly number[], length: number) {
  const [low = 0, high = 0] = sectionValues;
  const min = values[0] ?? 0;
  const stepLength = (length - 6) / (values.length - 1);
  const offset = high >= min ? low - min : 0;
  return high === low
    ? { start: 3 + stepLength * (offset - 0.4), width: 0.4 * stepLength }
    : { start: 3 + stepLength * offset, width: stepLength * (high - low) };
}
