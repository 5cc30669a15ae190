/**
 * The NFC chip of a control board. It answers the same frames as the real one, byte for byte: two sectors of 256 pages,
 * four bytes a page, with a password in front of every write.
 */

const ack = [0x0a];
const nak = [0x00];
const bytesPerPage = 4;

export type TagChip = {
  /** Hexadecimal text, as a phone reports it. */
  id: string;
  /** Both sectors. The board's own processor reads and changes them as well. */
  sectors: [number[], number[]];
  /** A phone comes near: the chip wakes up locked, in sector 0. */
  touch: () => void;
  /** The answer to a frame; nothing where the chip keeps silent. */
  exchange: (frame: number[]) => number[] | undefined;
};

export function tagChip(id: string, password: number[]): TagChip {
  const sectors: TagChip['sectors'] = [Array(1024).fill(0), Array(1024).fill(0)];
  let sector = 0;
  let isUnlocked = false;
  let awaitsSector = false;

  function exchange(frame: number[]) {
    const [command, first = 0, last = 0, ...rest] = frame;
    if (awaitsSector) {
      awaitsSector = false;
      if (frame.length !== 4 || (command ?? 2) > 1) return nak;
      sector = command ?? 0;
      return undefined;
    }
    const memory = sectors[sector] ?? [];
    switch (command) {
      case 0x1b:
        isUnlocked = frame.length === 5 && frame.slice(1).every((byte, index) => byte === password[index]);
        return isUnlocked ? [0, 0] : nak;
      case 0x3a:
        if (frame.length !== 3 || last < first) return nak;
        return memory.slice(first * bytesPerPage, (last + 1) * bytesPerPage);
      case 0xa2:
        if (frame.length !== 6 || !isUnlocked) return nak;
        memory.splice(first * bytesPerPage, bytesPerPage, last, ...rest);
        return ack;
      case 0xc2:
        awaitsSector = first === 0xff;
        return awaitsSector ? ack : nak;
      default:
        return nak;
    }
  }

  return {
    id,
    sectors,
    touch: () => {
      sector = 0;
      isUnlocked = false;
      awaitsSector = false;
    },
    exchange,
  };
}
