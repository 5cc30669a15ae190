import type { TypedDocumentNode } from '@apollo/client';

type Operation = (sent: never) => unknown;

/** The documents of several operations. Each one's answer stands under its own name, and may be missing. */
export type Documents<Operations extends Record<string, Operation>> = {
  [Name in keyof Operations]: TypedDocumentNode<
    Record<Name, ReturnType<Operations[Name]> | null>,
    Parameters<Operations[Name]>[0]
  >;
};
