/**
 * What the phone frame's address asks for: `brand`, `features` and `version`. They stand there because the app reads
 * them while its modules load.
 */
export const frameAddress = new URLSearchParams(globalThis.location?.search);
