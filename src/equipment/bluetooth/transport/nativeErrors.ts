/** Every rule about the errors of the native module. Its codes are texts, most of them decimal. */

const codeOf = (error: unknown, radix: 10 | 16) =>
  Number.parseInt(String((error as { code?: unknown } | undefined)?.code), radix);

/** Milliseconds after which a failed exchange is worth another try; nothing when it isn't. */
export function retryWait(error: unknown) {
  if (codeOf(error, 16) === 0x11) return 1000;
  return [12, 22, 38].includes(codeOf(error, 10)) ? 3000 : undefined;
}

/** Of a keep-alive read. */
export const isIncompatible = (error: unknown) => codeOf(error, 10) === 8;

/** Of the first read after a module's restart: it is worth another try. */
export const isStillStarting = (error: unknown) => [0x08, 0x16, 0x26].includes(codeOf(error, 16));

/** Of an activation: the module has its name all the same. */
export const isInstalledAnyway = (error: unknown) => codeOf(error, 10) === 8;

/** Of a credential sync: a new key wouldn't help. */
export const isSyncRefused = (error: unknown) =>
  String((error as { message?: unknown } | undefined)?.message ?? '').includes('4');
