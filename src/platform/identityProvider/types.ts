/** The parts of a password sign-in that a phone and a browser do differently. */
export type IdentityProvider = {
  /** Sends the authorize request and gives the address that the provider redirects to, without going there. */
  authorize(url: string): Promise<string>;
  randomBytes(count: number): Uint8Array;
  sha256(bytes: Uint8Array): Promise<Uint8Array>;
};
