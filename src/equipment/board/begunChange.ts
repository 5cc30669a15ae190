/**
 * A write that breaks off may have reached the board all the same, while the screens still show the old values. What the
 * user takes back then must not stay.
 */
import { getState } from '@/core/store/storeAccess';
import type { Bytes } from '../bytes/codecs';
import { holds } from '../bytes/section';
import type { FaultList } from './boardData';

type Change = FaultList | 'settings';

/**
 * The last change that was begun: the section as it was before, and what each attempt has sent in its place. It counts
 * until a board is stored again, which every success does: so it is one that broke off. An attempt that finds none of the
 * sent images has another `before`, and begins a new list: whoever sets an old image later on means it.
 */
let begun: { after: object | null; what: Change; before: number[]; sent: Bytes[] } | undefined;

export const brokenOff = (what: Change) =>
  begun?.after === getState().nfc.lastRead && begun.what === what ? begun : undefined;

export const noteChange = (what: Change, before: number[], image: Bytes) => {
  const earlier = brokenOff(what);
  const sent = earlier?.before === before ? [...earlier.sent, image] : [image];
  begun = { after: getState().nfc.lastRead, what, before, sent };
};

/** The section as it was before the change that broke off, if the board has taken that one. */
export function beforeBrokenOff(what: Change, section: Bytes) {
  const earlier = brokenOff(what);
  return earlier?.sent.some((image) => holds(section, image)) ? earlier.before : undefined;
}
