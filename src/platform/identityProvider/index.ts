import { CryptoDigestAlgorithm, digest, getRandomValues } from 'expo-crypto';
import type { IdentityProvider } from './types';

// The redirect leads to the app's own scheme: it is read, not followed. No cookie of the provider stays on the phone.
export const authorize: IdentityProvider['authorize'] = async (url) => {
  // A phone would wait for a silent provider for ever.
  const signal = AbortSignal.timeout(60_000);
  const answer = await fetch(url, { redirect: 'manual', credentials: 'omit', signal });
  return answer.headers.get('location') ?? '';
};

// In a debug build the library's `getRandomBytes` may give numbers that can be guessed.
export const randomBytes: IdentityProvider['randomBytes'] = (count) => getRandomValues(new Uint8Array(count));

export const sha256: IdentityProvider['sha256'] = async (bytes) =>
  new Uint8Array(await digest(CryptoDigestAlgorithm.SHA256, Uint8Array.from(bytes)));
