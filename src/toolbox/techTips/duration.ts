/** Seconds in each part of a duration as the video platform writes it: P1DT2H3M4S. */
const parts = /P(?:(\d+)Y)?(?:(\d+)M)?(?:(\d+)W)?(?:(\d+)D)?T?(?:(\d+)H)?(?:(\d+)M)?(?:(\d+)S)?/i;
const weights = [31_536_000, 2_592_000, 604_800, 86_400, 3600, 60, 1];

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "PT4M13S" is 04:13. A text that isn't a duration gives an empty one. */
export function parseDuration(duration: string | undefined) {
  const found = parts.exec(duration ?? '');
  if (!found) return '';
  const total = weights.reduce((sum, weight, index) => sum + weight * Number(found[index + 1] ?? 0), 0);
  const minutesAndSeconds = `${twoDigits(Math.floor((total % 3600) / 60))}:${twoDigits(total % 60)}`;
  return total >= 3600 ? `${Math.floor(total / 3600)}:${minutesAndSeconds}` : minutesAndSeconds;
}
