/**
 * Makes sure of what screens rely on in an answer. Some answers are made from XML: there a list of one can't be told
 * from a single record, an empty element comes as a record without a field that is known here, and a text of digits may
 * come as a number.
 */

/** Gives what can be used of a sent value, or undefined. */
export type Reader<Value> = (sent: unknown) => Value | undefined;
/** What a reader gives. */
export type Sound<Given> = Given extends Reader<infer Value> ? Value : never;

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const saysNothing = (value: unknown) => value === undefined || (isRecord(value) && Object.keys(value).length === 0);

/** Numbers and yes/no values are texts as well. */
export const text: Reader<string> = (sent) =>
  ['string', 'number', 'boolean'].includes(typeof sent) ? String(sent) : undefined;

/** These fields of a record are texts. */
export const texts = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, text])) as Record<Name, Reader<string>>;

/** Yes or no, also in a word. */
export const flag: Reader<boolean> = (sent) => {
  const word = text(sent);
  return word === undefined ? undefined : !/^(|0|false|no?)$/i.test(word);
};

/** Also one that is written as a text. */
export const number: Reader<number> = (sent) => {
  const read = typeof sent === 'string' && sent.trim() ? Number(sent) : sent;
  return typeof read === 'number' && Number.isFinite(read) ? read : undefined;
};

/** A single value is a list of one. Entries that say nothing are left out, and such a value alone is no list. */
export const listOf =
  <Item>(item: Reader<Item>): Reader<Item[]> =>
  (sent) => {
    const entries = [sent].flat().flatMap((entry) => {
      const read = item(entry);
      return read === undefined || read === '' || saysNothing(read) ? [] : [read];
    });
    return Array.isArray(sent) || entries.length ? entries : undefined;
  };

/** Written out, so that an editor shows the fields. */
type Plain<Given> = { [Name in keyof Given]: Given[Name] } & {};

type RecordOf<Readers extends Record<string, Reader<unknown>>, Needed extends keyof Readers> = Plain<
  { [Name in Needed]: Sound<Readers[Name]> } & { [Name in Exclude<keyof Readers, Needed>]?: Sound<Readers[Name]> }
>;

/** Holds the named fields as far as they say something. Without those that are `needed` the record is of no use. */
export const record =
  <Readers extends Record<string, Reader<unknown>>, Needed extends keyof Readers = never>(
    readers: Readers,
    ...needed: Needed[]
  ): Reader<RecordOf<Readers, Needed>> =>
  (sent) => {
    if (!isRecord(sent)) return undefined;
    const fields = Object.entries(readers).map(([name, read]) => [name, read(sent[name])] as const);
    const found = Object.fromEntries(fields.filter(([, value]) => !saysNothing(value)));
    return needed.every((name) => name in found) ? (found as RecordOf<Readers, Needed>) : undefined;
  };

/** The list that an answer holds under this name. It is empty when there is none. */
export const listUnder =
  <Item>(name: string, item: Reader<Item>): Reader<Item[]> =>
  (sent) =>
    isRecord(sent) ? (listOf(item)(sent[name]) ?? []) : undefined;

/** A record whose fields have no fixed names. */
export const mapOf =
  <Value>(value: Reader<Value>): Reader<Record<string, Value>> =>
  (sent) => {
    if (!isRecord(sent)) return undefined;
    // The attributes of an element made from XML.
    const names = Object.keys(sent).filter((name) => !name.startsWith('@'));
    return record(Object.fromEntries(names.map((name) => [name, value])))(sent) as Record<string, Value>;
  };
