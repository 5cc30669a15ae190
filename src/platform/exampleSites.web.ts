/**
 * Outside sites have made-up addresses in a browser: https://www.example.com/… and others of that domain. The simulated
 * servers hold their pages, those of "www" below `/sites/www/`.
 */
const here = globalThis.location?.origin ?? '';

/** Where the simulated servers, which are those of this page unless told otherwise, hold what lies at an address. */
export const simulatedAddress = (address: string, servers = here) =>
  address.replace(/^https:\/\/(\w+)\.example\.com(?=\/|$)/, `${servers}/sites/$1`);

/** The way back. */
export const publicAddress = (address: string) =>
  address.replace(new RegExp(`^${here}/sites/(\\w+)/`), 'https://$1.example.com/');
