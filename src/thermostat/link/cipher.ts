/** Twofish in ECB mode, as the thermostat speaks it. Keys and enciphered values are Base64 texts. */
import { decrypt, encrypt, makeSession } from 'twofish-ts';
import { bytesOfText, textOfBytes } from './fragments';

export type Padding = 'zeros' | 'pkcs7';

const blockSize = 16;

export const toBase64 = (bytes: Uint8Array) => btoa(textOfBytes(bytes));
export const fromBase64 = (text: string) => Uint8Array.from(bytesOfText(atob(text)));
export const toUtf8 = (text: string) => new TextEncoder().encode(text);
export const fromUtf8 = (bytes: Uint8Array) => new TextDecoder().decode(bytes);

function eachBlock(transform: typeof encrypt, from: Uint8Array, key: string) {
  const keyBytes = fromBase64(key);
  // The library would fill up any key, even an empty one.
  if (![16, 24, 32].includes(keyBytes.length)) throw new Error('The key does not suit the cipher');
  const session = makeSession(keyBytes);
  const to = new Uint8Array(from.length);
  for (let at = 0; at < from.length; at += blockSize) transform(from, at, to, at, session);
  return to;
}

export function encipher(plain: Uint8Array, key: string, padding: Padding) {
  const missing = blockSize - (plain.length % blockSize);
  const filling = padding === 'pkcs7' ? Array(missing).fill(missing) : Array(missing % blockSize).fill(0);
  return toBase64(eachBlock(encrypt, Uint8Array.from([...plain, ...filling]), key));
}

/** Throws when the padding shows that the key or the value is wrong. */
export function decipher(enciphered: string, key: string, padding: Padding) {
  const padded = eachBlock(decrypt, fromBase64(enciphered), key);
  if (padding === 'zeros') return padded.slice(0, padded.findLastIndex((byte) => byte !== 0) + 1);
  const count = padded[padded.length - 1] ?? 0;
  if (count < 1 || count > blockSize || padded.slice(-count).some((byte) => byte !== count)) {
    throw new Error('The value does not decipher');
  }
  return padded.slice(0, -count);
}
