import type { IdentityProvider } from './types';

// A browser hides where a redirect leads, so the simulated provider tells it as JSON.
export const authorize: IdentityProvider['authorize'] = async (url) => {
  const answer = await fetch(url, { headers: { accept: 'application/json' }, credentials: 'omit' });
  return (await answer.json()).location ?? '';
};

export const randomBytes: IdentityProvider['randomBytes'] = (count) => crypto.getRandomValues(new Uint8Array(count));

export const sha256: IdentityProvider['sha256'] = async (bytes) =>
  new Uint8Array(await crypto.subtle.digest('SHA-256', Uint8Array.from(bytes)));
