/** Looks up a text that a thermostat or the cloud has reported. It may be any text, "constructor" too, or none. */
export const entryOf = <Entry>(table: Readonly<Record<string, Entry>>, key: string | null | undefined) =>
  key && Object.hasOwn(table, key) ? table[key] : undefined;
