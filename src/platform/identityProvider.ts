import { CryptoDigestAlgorithm, digest, getRandomBytes } from 'expo-crypto';
import type { IdentityProvider } from './identityProvider.types';

// The redirect leads to the app's own scheme: it is read, not followed. No cookie of the provider stays on the phone.
export const authorize: IdentityProvider['authorize'] = async (url) => {
  const answer = await fetch(url, { redirect: 'manual', credentials: 'omit' });
  return answer.headers.get('location') ?? '';
};

export const randomBytes: IdentityProvider['randomBytes'] = getRandomBytes;

export const sha256: IdentityProvider['sha256'] = async (bytes) =>
  new Uint8Array(await digest(CryptoDigestAlgorithm.SHA256, Uint8Array.from(bytes)));
