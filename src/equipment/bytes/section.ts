/**
 * A block of equipment memory as a table: each field with its offset and the way it is stored. The one table reads a
 * block, changes it, gives its type, and fills the memory of the simulated devices.
 *
 *   const airflow = section({ coolingCfm: { at: 4, as: uint16 } });
 *   type Airflow = Decoded<typeof airflow>;
 *   airflow.decode(bytes).coolingCfm;
 *   airflow.patch(bytes, { coolingCfm: 800 });
 */
import { ascArray, type Bytes, toAscArray, toUnsignBytes, unsign4Byte } from './codecs';

export type Codec<T> = {
  size: number;
  /** Takes exactly `size` bytes. */
  read: (bytes: Bytes) => T;
  /** Gets the bytes that stand there now, so that a value can leave gaps as they are. */
  write: (value: T, now: Bytes) => Bytes;
};

const unsigned = (size: number): Codec<number> => ({
  size,
  read: unsign4Byte,
  write: (value) => toUnsignBytes(value, size),
});

export const uint8 = unsigned(1);
export const uint16 = unsigned(2);
export const uint24 = unsigned(3);
export const uint32 = unsigned(4);

const signed = (size: number): Codec<number> => {
  const range = 256 ** size;
  return {
    size,
    read: (bytes) => {
      const value = unsign4Byte(bytes);
      return value < range / 2 ? value : value - range;
    },
    write: (value) => toUnsignBytes((value + range) % range, size),
  };
};

export const int8 = signed(1);
export const int16 = signed(2);

/** A whole number of steps: `scaled(int16, 1 / 16)` has four binary places. */
export const scaled = (codec: Codec<number>, step: number): Codec<number> => ({
  size: codec.size,
  read: (bytes) => codec.read(bytes) * step,
  write: (value, now) => codec.write(Math.round(value / step), now),
});

export const ascii = (size: number): Codec<string> => ({
  size,
  read: ascArray,
  write: (text) => toAscArray(text, size),
});

export const list = <T>(codec: Codec<T>, length: number): Codec<T[]> => {
  const slices = (bytes: Bytes) =>
    Array.from({ length }, (_, index) => bytes.slice(index * codec.size, (index + 1) * codec.size));
  return {
    size: codec.size * length,
    read: (bytes) => slices(bytes).map(codec.read),
    write: (values, now) =>
      slices(now).flatMap((slice, index) => {
        const value = values[index];
        return value === undefined ? slice : codec.write(value, slice);
      }),
  };
};

// biome-ignore lint/suspicious/noExplicitAny: each field has a type of its own, which `Values` finds again
type Fields = Record<string, { at: number; as: Codec<any> }>;
type Values<F extends Fields> = { [Name in keyof F]: F[Name]['as'] extends Codec<infer T> ? T : never };

export type Decoded<S> = S extends { decode: (bytes: Bytes) => infer T } ? T : never;

/** Whether a section as read begins with this image. The filler behind it doesn't count. */
export const holds = (section: Bytes | undefined, image: Bytes) => image.every((byte, at) => byte === section?.[at]);

/** A section can itself be the `as` of a field. */
export function section<const F extends Fields>(fields: F) {
  const size = Math.max(...Object.values(fields).map(({ at, as }) => at + as.size));

  /** Memory that ends early reads as zeros. */
  function decode(bytes: Bytes) {
    const whole = bytes.length < size ? [...bytes, ...Array<number>(size - bytes.length).fill(0)] : bytes;
    return Object.fromEntries(
      Object.entries(fields).map(([name, { at, as }]) => [name, as.read(whole.slice(at, at + as.size))]),
    ) as Values<F>;
  }

  /** A copy with new values. Every byte without one stays as it is. */
  function patch(bytes: Bytes, values: Partial<Values<F>>) {
    const copy = [...bytes];
    for (const [name, value] of Object.entries(values)) {
      const field = fields[name];
      if (!field || value === undefined) continue;
      const { at, as } = field;
      if (at + as.size > bytes.length) throw new RangeError(`${name} lies behind the end of the block`);
      copy.splice(at, as.size, ...as.write(value, copy.slice(at, at + as.size)));
    }
    return copy;
  }

  return {
    fields,
    size,
    decode,
    patch,
    read: decode,
    write: (values: Partial<Values<F>>, now: Bytes) => patch(now, values),
  };
}
