import { DateTime } from 'luxon';
import * as bytes from './codecs';
import { crc16 } from './crc16';
import { ascii, int8, list, scaled, section, uint8, uint16, uint24 } from './section';

test.each([
  ['a word of numbers', bytes.unsign2Byte(1, 2), 258],
  ['a word of hexadecimal texts', bytes.unsign2Byte('02', '0a'), 522],
  ['a counter of three bytes', bytes.unsign4Byte([1, 0, 0]), 65536],
  ['four bytes above the signed range', bytes.unsign4Byte([255, 0, 0, 1]), 4278190081],
  ['a temperature', bytes.fixedDecimal2Byte124([4, 136]), 72.5],
  ['a winter temperature', bytes.fixedDecimal2Byte124([0xff, 0x60]), -10],
  ['an 8.8 value', bytes.fixedDecimal2Byte88([5, 128]), 5.5],
  ['fault ids with an empty slot', bytes.faultIdsAndCounts([1, 2, 0, 0]), [258, 0]],
  ['temperatures as they are shown', bytes.ratAndSatTemperatures([4, 129, 0, 0]), [72.1, 0]],
  ['a padded text', bytes.ascArray([65, 66, 0, 0]), 'AB'],
  ['an empty text field', bytes.ascArray([0, 0, 0]), ''],
  ['a short text to memory', bytes.toAscArray('AB', 4), [65, 66, 0, 0]],
  ['a long text to memory', bytes.toAscArray('ABCDE', 3), [65, 66, 67]],
  ['a letter that ASCII lacks', bytes.toAscArray('é', 1), [63]],
  ['a number in four bytes', bytes.toUnsignBytes(1000, 4), [0, 0, 3, 232]],
  ['a number cut to one byte', bytes.toUnsignBytes(1000, 1), [232]],
  ['bytes as hexadecimal', bytes.bytesToHex([5, 171]), '05ab'],
  ['hexadecimal in pieces', bytes.hexToByteArray('05ab'), ['05', 'ab']],
  ['no hexadecimal', bytes.hexToByteArray(''), undefined],
  ['a padded hexadecimal number', bytes.decimalToHex(18, 4), '0012'],
  ['binary digits', bytes.decimalToBinary(13), [1, 1, 0, 1]],
  ['a binary number', bytes.binaryToDecimal('101'), 5],
  ['Base64 as texts', bytes.convertBase64ToByteArray('AJU='), ['00', '95']],
  ['Base64 as numbers', bytes.convertBase64ToUint8Array('AJU='), [0, 149]],
  ['no Base64', bytes.convertBase64ToUint8Array(undefined), undefined],
  ['the published check value of the CRC', crc16(bytes.toAscArray('123456789', 9)), 0xbb3d],
])('%s', (_, given, expected) => expect(given).toEqual(expected));

const asRegion = { dateStyle: 'short', timeStyle: 'short' } as const;

test.each([
  ['a real date', [0x01, 0x4b, 26, 12, 21, 6, 42, 10], DateTime.utc(2026, 12, 21, 6, 42).toLocaleString(asRegion)],
  ['a clock that was never set', [0x01, 0x4b, 0, 0, 0, 0, 0, 0], ''],
  ['the 31st of February', [0x01, 0x4b, 26, 2, 31, 6, 42, 10], ''],
])('a fault with %s', (_, record, faultTime) => {
  expect(bytes.faultIDWithTimeStamps(record)).toEqual({ faultId: 331, faultTime });
});

describe('a block of bytes as a table', () => {
  const everySecond = section({ a: { at: 0, as: uint8 }, b: { at: 2, as: uint8 } });
  const block = section({
    odd: { at: 0, as: everySecond },
    even: { at: 1, as: everySecond },
    trim: { at: 4, as: scaled(int8, 0.5) },
    counts: { at: 5, as: list(uint16, 2) },
    name: { at: 9, as: ascii(3) },
    hours: { at: 12, as: uint24 },
  });
  const image = [1, 2, 3, 4, 0xfd, 0, 9, 1, 0, 65, 66, 0, 0, 1, 0];

  test('decodes, and writes back the same bytes', () => {
    const decoded = block.decode(image);
    expect(decoded).toEqual({
      odd: { a: 1, b: 3 },
      even: { a: 2, b: 4 },
      trim: -1.5,
      counts: [9, 256],
      name: 'AB',
      hours: 256,
    });
    expect(block.patch(Array(15).fill(0), decoded)).toEqual(image);
  });

  test('changes nothing but what is given', () => {
    expect(block.patch(image, { odd: { a: 7, b: 8 }, counts: [5] })).toEqual(image.with(0, 7).with(2, 8).with(6, 5));
  });

  test('reads zeros behind the end, and refuses to write there', () => {
    expect(block.decode(image.slice(0, 13)).hours).toBe(0);
    expect(() => block.patch(image.slice(0, 13), { hours: 1 })).toThrow(RangeError);
  });
});
