type SetPoint = number | string | null | undefined;

/** The largest delta between heating and cooling: the distance of the two set points, held within its own limits. */
export function validateSetPointDelta(heatTo: SetPoint, coolTo: SetPoint, min: number, max: number) {
  const distance = Math.abs((Number(coolTo) || 0) - (Number(heatTo) || 0));
  return distance < min ? min : Math.min(distance, max);
}
