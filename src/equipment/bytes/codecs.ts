/**
 * Conversions between the bytes that equipment gives and takes and the numbers and texts of the app.
 * Numbers are big-endian and unsigned unless a function says otherwise; texts are ASCII, padded with zero bytes.
 */
import { DateTime } from 'luxon';

/** Whole numbers from 0 to 255. */
export type Bytes = readonly number[];

// Numbers from equipment

export const unsign1Byte = (byte: number) => byte & 0xff;

/** Takes hexadecimal texts of one byte as well. */
export function unsign2Byte(first: number | string, second: number | string) {
  const value = (byte: number | string) => (typeof byte === 'string' ? Number.parseInt(byte, 16) : byte);
  return value(first) * 256 + value(second);
}

/** Three bytes or four: the equipment's counters have three. */
export const unsign4Byte = (bytes: Bytes) => bytes.reduce((value, byte) => value * 256 + byte, 0);

const signedWord = (bytes: Bytes) => {
  const word = unsign4Byte(bytes);
  return word < 0x8000 ? word : word - 0x10000;
};

/** Signed, because winter air is colder than 0 °F. */
export const fixedDecimal2Byte124 = (bytes: Bytes) => signedWord(bytes) / 16;

/** Signed like the 12.4 words. */
export const fixedDecimal2Byte88 = (bytes: Bytes) => signedWord(bytes) / 256;

const words = (bytes: Bytes) =>
  Array.from({ length: Math.floor(bytes.length / 2) }, (_, index) => bytes.slice(index * 2, index * 2 + 2));

/** One value for each slot of the board's fault list. Empty slots stay, so that ids and counts match by position. */
export const faultIdsAndCounts = (bytes: Bytes) => words(bytes).map(unsign4Byte);

/** Deluxe boards count each fault in a single byte. */
export const deluxeTierFaultIdsAndCounts = (bytes: Bytes) => bytes.map(unsign1Byte);

/** Degrees Fahrenheit, rounded to what a screen shows. */
export const ratAndSatTemperatures = (bytes: Bytes) =>
  words(bytes).map((word) => Math.round(fixedDecimal2Byte124(word) * 10) / 10);

/**
 * A time by an equipment's own clock, which counts years from 2000; nothing when that clock was never set. It is given in
 * UTC, where no hour is missing: the clock knows nothing of the phone's summer time.
 */
export function equipmentTime(year: number, month: number, day: number, hour: number, minute: number, second = 0) {
  const time = DateTime.utc(2000 + year, month, day, hour, minute, second);
  // luxon takes 24:00 as well, which no clock shows.
  return time.isValid && hour < 24 ? time : undefined;
}

export type TimedFaultEntry = { faultId: number; faultTime: string };

/** A recent fault of a deluxe board: its id in two bytes, then year, month, day, hour, minute and second. */
export function faultIDWithTimeStamps(bytes: Bytes): TimedFaultEntry {
  const [high = 0, low = 0, year = 0, month = 0, day = 0, hour = 0, minute = 0, second = 0] = bytes;
  const time = equipmentTime(year, month, day, hour, minute, second);
  return {
    faultId: unsign2Byte(high, low),
    faultTime: time?.toLocaleString({ dateStyle: 'short', timeStyle: 'short' }) ?? '',
  };
}

// Texts

export const ascArray = (bytes: Bytes) => String.fromCharCode(...bytes.filter((byte) => byte !== 0));

/** Exactly `width` bytes. What ASCII doesn't have becomes a question mark. */
export const toAscArray = (text: string, width: number) =>
  Array.from({ length: width }, (_, index) => {
    const code = index < text.length ? text.charCodeAt(index) : 0;
    return code < 128 ? code : 63;
  });

// Numbers to equipment

export const toUnsignBytes = (value: number, width: number) =>
  Array.from({ length: width }, (_, index) => Math.floor(value / 256 ** (width - 1 - index)) % 256);

export const splitToBytes = (value: number) => toUnsignBytes(value, 2);

// Hexadecimal, binary and Base64 texts

/** The board's NFC password is made of these digits: their lower case matters there. */
export const decimalToHex = (value: number, width: number) => value.toString(16).padStart(width, '0');

export const bytesToHex = (bytes: Bytes) => bytes.map((byte) => decimalToHex(byte, 2)).join('');

/** Two digits for each byte; nothing for an empty text. */
export const hexToByteArray = (hex: string | undefined) => (hex ? (hex.match(/../g) ?? undefined) : undefined);

export const decimalToBinary = (value: number) => [...value.toString(2)].map(Number);

export const binaryToDecimal = (digits: string) => Number.parseInt(digits, 2);

export const convertBase64ToUint8Array = (base64: string | undefined) =>
  base64 ? Array.from(atob(base64), (character) => character.charCodeAt(0)) : undefined;

export const convertBase64ToByteArray = (base64: string | undefined) =>
  convertBase64ToUint8Array(base64)?.map((byte) => decimalToHex(byte, 2));
