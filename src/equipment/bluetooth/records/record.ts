import type { Bytes } from '../../bytes/codecs';
import { int16, scaled, section } from '../../bytes/section';

export const fixed12_4 = scaled(int16, 1 / 16);
export const fixed8_8 = scaled(int16, 1 / 256);

/**
 * One block of one of a board's tables. Call it with a payload to decode that; `encode` goes the other way. Only the
 * fields that the payload reaches are there: an older board refuses a block, or ends it early. `size` is needed only
 * where the block is longer than its last known field.
 */
export function record<const F extends Parameters<typeof section>[0]>(fields: F, size?: number) {
  const layout = section(fields);
  type Values = ReturnType<typeof layout.decode>;
  const empty = Array<number>(size ?? layout.size).fill(0);

  function reachedFields(payload: Bytes) {
    const values = layout.decode(payload);
    const reached = Object.entries(fields).filter(([, { at, as }]) => at + as.size <= payload.length);
    return Object.fromEntries(reached.map(([name]) => [name, values[name]])) as Partial<Values>;
  }

  return Object.assign(reachedFields, {
    size: empty.length,
    encode: (values: Partial<Values>) => layout.patch(empty, values),
    /** All fields, for bytes that are known to hold them. */
    decode: layout.decode,
  });
}

/** Cuts a list of records apart. The last stretch may be shorter. */
export const stretches = (bytes: Bytes, size: number) =>
  Array.from({ length: Math.ceil(bytes.length / size) }, (_, index) => bytes.slice(index * size, (index + 1) * size));
