import enTranslations from './en.json';
import type { TextAt, TextKey } from './textKeys';

export class MissingTranslationError extends Error {
  override name = 'MissingTranslationError';

  constructor(key: string) {
    super(`Missing i18n translation for: ${key}`);
  }
}

type Value = string | number | null | undefined;

/** What fills the places in a text, by name. `count` also chooses between singular and plural. */
type Values = { [place: string]: Value; count?: number };

const textAt = (key: string) =>
  key.split('.').reduce<unknown>((branch, name) => {
    const isBranch = typeof branch === 'object' && branch !== null && !Array.isArray(branch);
    return isBranch && Object.hasOwn(branch, name) ? branch[name as keyof typeof branch] : undefined;
  }, enTranslations);

/** Places are written `%{name}` or `{{name}}`. One pass: what a user typed is never taken for a place. */
const fill = (text: string, values: Values) =>
  text.replace(/%\{(\w+)\}|\{\{(\w+)\}\}/g, (place, first?: string, second?: string) => {
    const name = first ?? second ?? '';
    return name in values ? String(values[name] ?? '–') : place;
  });

/**
 * The text at a key such as "drawer.home", or the list that stands there. A key that is put together from a server's
 * value may not exist: pass that value as `defaultValue`, and any key is allowed.
 */
export function t<Key extends TextKey>(key: Key, values?: Values): TextAt<Key>;
export function t(key: string, values: Values & { defaultValue: string }): string;
export function t(key: string, values: Values = {}): unknown {
  const found = textAt(key);
  if (typeof found === 'string') return fill(found, values);
  if (Array.isArray(found)) return found.map((item) => (typeof item === 'string' ? fill(item, values) : item));
  if (typeof found === 'object' && found && 'one' in found && 'other' in found) {
    return fill(String(values.count === 1 ? found.one : found.other), values);
  }
  if (values.defaultValue !== undefined && values.defaultValue !== null) return values.defaultValue;
  throw new MissingTranslationError(key);
}
