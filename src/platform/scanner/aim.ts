type Area = { origin: { x: number; y: number }; size: { width: number; height: number } };

export type Aimed = { text: string; distance: number; at: number };

/**
 * Milliseconds after which a code that isn't reported again has left the picture. The camera's library holds back the
 * same report for 500, and then waits for the next picture.
 */
export const memory = 1000;

/**
 * Which code the camera is aimed at. Labels carry several close together, and each is reported on its own, so the one
 * nearest to the middle is kept until another comes nearer or it has left the picture. `reach` is how far from the middle
 * a code may lie, in points.
 */
export function aim(
  before: Aimed | undefined,
  text: string,
  area: Area,
  view: Area['size'],
  reach: number,
  now: number,
) {
  const beside = (start: number, length: number, middle: number) =>
    Math.max(start - middle, middle - start - length, 0);
  // Some kinds of code come without a place; the whole picture was searched for them.
  const isPlaced = area.size.width > 0 || area.size.height > 0;
  const distance = isPlaced
    ? Math.hypot(
        beside(area.origin.x, area.size.width, view.width / 2),
        beside(area.origin.y, area.size.height, view.height / 2),
      )
    : reach;
  const isFree = !before || before.text === text || now - before.at > memory || distance < before.distance;
  return distance <= reach && isFree ? { text, distance, at: now } : before;
}
