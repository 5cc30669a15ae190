import { gql, type TypedDocumentNode } from '@apollo/client';

type Operation = (sent: never) => unknown;

/** The documents of several operations. Each one's answer stands under its own name, and may be missing. */
export type Documents<Operations extends Record<string, Operation>> = {
  [Name in keyof Operations]: TypedDocumentNode<
    Record<Name, ReturnType<Operations[Name]> | null>,
    Parameters<Operations[Name]>[0]
  >;
};

/** Reads each document when it is first asked for: all of them together would hold up the start of the app. */
export function documents<All extends object>(texts: Record<keyof All, string>) {
  const all = {} as All;
  for (const [name, text] of Object.entries<string>(texts)) {
    Object.defineProperty(all, name, { enumerable: true, get: () => gql(text) });
  }
  return all;
}
