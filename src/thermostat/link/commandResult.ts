/** What the thermostat holds under a setting path. */
export type SettingValue = string | number | boolean;

/** The members of a reply. "st" is "ok" or "fail"; a failure may name its "code". */
export type CommandResult = { st?: unknown; code?: unknown; [member: string]: unknown };

/** The answer to a READ. A path has no value where the thermostat sent none, or a blank text. */
export type ReadResult<Path extends string> = Partial<Record<Path, SettingValue>>;

export const isBlank = (value: unknown) => String(value ?? '').trim() === '';

/**
 * - `notConnected`: there is no thermostat, or the session ended before the answer came.
 * - `notSent`: others kept the link busy all the while.
 * - `refused`: the thermostat said no.
 * - `noAnswer`: nothing usable came back in time. The thermostat may have obeyed all the same.
 */
export type LinkFailureKind = 'notConnected' | 'notSent' | 'refused' | 'noAnswer';

/** Why a command failed. It holds nothing that was sent or received, since errors end up in logs. */
export class LinkFailure extends Error {
  kind: LinkFailureKind;

  constructor(kind: LinkFailureKind) {
    super(`Thermostat command failed: ${kind}`);
    this.kind = kind;
  }
}
