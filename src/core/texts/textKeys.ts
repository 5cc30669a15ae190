import type enTranslations from './en.json';

type Plural = { one: string; other: string };

type Paths<Tree> = {
  [Name in keyof Tree & string]: Tree[Name] extends string | readonly unknown[] | Plural
    ? Name
    : `${Name}.${Paths<Tree[Name]>}`;
}[keyof Tree & string];

type At<Tree, Path> = Path extends `${infer Name}.${infer Rest}`
  ? Name extends keyof Tree
    ? At<Tree[Name], Rest>
    : never
  : Path extends keyof Tree
    ? Tree[Path]
    : never;

/** Every key that the table of texts answers, such as "drawer.home". */
export type TextKey = Paths<typeof enTranslations>;

/** What stands at a key: a text, or a list of them. */
export type TextAt<Key extends TextKey> =
  At<typeof enTranslations, Key> extends readonly (infer Item)[] ? Item[] : string;
