/**
 * One section of the bench: a few switches that stand beside the phone frame. Each lies in a file of its own in
 * `sections/` and is found there. Switches are those that the app's browser adapters made with `benchSwitch`.
 */
import type { RouteName } from '@/core/navigation/routes.ts';

/** The way from the panel to the app in its frame. */
export type Phone = {
  get: (name: string) => unknown;
  set: (name: string, value: unknown) => void;
  run: (name: string, ...args: unknown[]) => unknown;
  /** Brand, features and version stand in the frame's address, because they are read before anything else. */
  address: (name: string) => string | undefined;
  /** Changes the address and opens the app anew. */
  setAddress: (changes: Record<string, string | undefined>) => void;
  reload: () => void;
};

export type Option = { value: unknown; label: string; note?: string };

export type Access = { read?: (phone: Phone) => unknown; write?: (phone: Phone, value: unknown) => unknown };

/** `name` is the switch; `read` and `write` take its place where the value lies elsewhere. */
export type Part =
  | ({ kind: 'choice' | 'segments'; name: string; label?: string; options: Option[] } & Access)
  | ({ kind: 'toggle'; name: string; label: string } & Access)
  | ({ kind: 'text'; name: string; label: string; placeholder?: string } & Access)
  /** Only shows: the switch holds the names of the lamps that are on, with blanks between them. */
  | { kind: 'lamps'; name: string; label: string; lamps: { name: string; color?: string }[] }
  /** Only shows: the switch holds lines of text. Without any the part takes no room. */
  | ({ kind: 'list'; name: string; label: string } & Access)
  | { kind: 'button'; label: string; press: (phone: Phone) => unknown };

export type Section = {
  title: string;
  /** Smaller stands higher. */
  order: number;
  /** On these screens the section stands first and open, on all others it is folded. "always" is for the radios. */
  routes: RouteName[] | 'always';
  parts: Part[];
};
