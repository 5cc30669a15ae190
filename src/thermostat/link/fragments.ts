/**
 * A message travels as fragments, the same way in both directions. Byte 0 of each holds its kind in the high four bits
 * and its sequence number in the low four. There is no checksum, and nothing ties a reply to its request.
 */

/** The kinds that open a message go on with its length, low byte first. */
const kinds = {
  single: { bits: 0x00, opens: true, closes: true },
  first: { bits: 0x30, opens: true, closes: false },
  middle: { bits: 0x20, opens: false, closes: false },
  last: { bits: 0x10, opens: false, closes: true },
};
type Kind = (typeof kinds)[keyof typeof kinds];

const headerSize = (kind: Kind) => (kind.opens ? 3 : 1);
/** What the radio keeps of the MTU for itself. */
const radioOverhead = 7;
/** Only the opening fragment grows with the MTU. */
const laterPieceSize = 19;

/** After 15 comes 1, never 0. */
const after = (sequence: number) => (sequence % 15) + 1;

/** The fragments of a message, in sending order. */
export function cut(message: number[], mtu: number) {
  const openingSize = mtu - radioOverhead - headerSize(kinds.first);
  const fragments: number[][] = [];
  for (let from = 0, sequence = 1; from < message.length; sequence = after(sequence)) {
    const to = from + (from === 0 ? openingSize : laterPieceSize);
    const [closing, going] = from === 0 ? [kinds.single, kinds.first] : [kinds.last, kinds.middle];
    const kind = to >= message.length ? closing : going;
    const length = kind.opens ? [message.length & 0xff, (message.length >> 8) & 0xff] : [];
    fragments.push([kind.bits | sequence, ...length, ...message.slice(from, to)]);
    from = to;
  }
  return fragments;
}

/** What a fragment says of itself; nothing when it is too short for that. Only opening ones name a `messageLength`. */
export function readFragment(fragment: number[]) {
  const [first, low = 0, high = 0] = fragment;
  if (first === undefined) return undefined;
  const kind = Object.values(kinds).find(({ bits }) => bits === (first & 0xf0));
  if (kind && fragment.length < headerSize(kind)) return undefined;
  return {
    sequence: first & 0x0f,
    messageLength: kind?.opens ? low | (high << 8) : undefined,
    isLast: kind?.closes ?? false,
    piece: kind ? fragment.slice(headerSize(kind)) : [],
  };
}

/** What two bytes can name. */
const longestMessage = 0xffff;

/**
 * Collects messages: the function takes each fragment, and gives a message with its last one. A fragment out of
 * sequence is dropped. The message is what has arrived, whatever length its header names. One that outgrows every
 * header is given as it is: its end would never come.
 */
export function collector() {
  let message: number[] = [];
  let lastSequence = 0;
  return (bytes: number[]) => {
    const fragment = readFragment(bytes);
    if (fragment?.sequence !== after(lastSequence)) return undefined;
    lastSequence = fragment.sequence;
    if (fragment.messageLength !== undefined) message = [];
    message.push(...fragment.piece);
    if (!fragment.isLast && message.length <= longestMessage) return undefined;
    const whole = message;
    [message, lastSequence] = [[], 0];
    return whole;
  };
}

/** Messages are ASCII: one byte for each character. */
export const bytesOfText = (text: string) => Array.from(text, (character) => character.charCodeAt(0));

export const textOfBytes = (bytes: Iterable<number>) => Array.from(bytes, (byte) => String.fromCharCode(byte)).join('');
