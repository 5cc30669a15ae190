/** One minute of a report, as the server tells it. */
export type RuntimeSummaryRecord = Record<string, unknown>;

/** `at` is the start of the record's minute. */
export type Minute = { at: number; record: RuntimeSummaryRecord };

export const minute = 60_000;
const mostPoints = 300;

/** Without the records whose time can't be read. */
export function readMinutes(records: RuntimeSummaryRecord[]) {
  const { parse } = Date;
  const { floor } = Math;
  const minutes: Minute[] = [];
  for (const record of records) {
    const at = typeof record?.dateTime === 'string' && parse(record.dateTime);
    if (at) minutes.push({ at: floor(at / minute) * minute, record });
  }
  return minutes;
}

/** Of neighbours in the same minute the first counts. A single record makes no chart. */
export const oncePerMinute = (minutes: Minute[]) =>
  minutes.length < 2 ? [] : minutes.filter(({ at }, index) => at !== minutes[index - 1]?.at);

/** The minutes that the lines are drawn through: every second, fourth, eighth … until they are few enough. */
export function sampleData(minutes: Minute[]) {
  let stride = 1;
  while (minutes.length > stride * mostPoints) stride *= 2;
  return oncePerMinute(minutes.filter((_, index) => index % stride === 0));
}

export function valueAt({ record }: Minute, field: string) {
  const value = record[field];
  return typeof value === 'number' ? value : undefined;
}
