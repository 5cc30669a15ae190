/** What a failed `login` says about the password. When neither holds, the provider hasn't judged it. */
import { type ProviderFailure, refusals } from './identityProvider';

/** A failure after the provider's part has none. */
const causeOf = (failure: unknown) => (failure as Error).cause as ProviderFailure | undefined;

export const isWrongPassword = (failure: unknown) => causeOf(failure)?.refusal === refusals.wrongPassword;

export function isRightPassword(failure: unknown) {
  const cause = causeOf(failure);
  return !cause || Boolean(cause.isPasswordAccepted);
}
