import { t } from '@/core/texts/i18n';

const asciiSign = /[!-/:-@[-`{-~]/;

/** Whether the password holds a capital letter, a small one, a digit and a sign, all of them from ASCII. */
export const passwordValidation = (password: string) =>
  [/[A-Z]/, /[a-z]/, /\d/, asciiSign].every((kind) => kind.test(password));

/** Whether no three characters of the username stand together in the password. Both have to have their least length. */
export function notIncludingUsername(password: string, username: string) {
  if (username.length < 3 || password.length < 8) return false;
  const parts = Array.from({ length: username.length - 2 }, (_, at) => username.slice(at, at + 3));
  return !parts.some((part) => password.includes(part));
}

/** The rules that are shown under the password, and whether it keeps them. */
export function checkPassword(password: string, username: string) {
  const results = [passwordValidation(password), password.length >= 8, notIncludingUsername(password, username)];
  return t('auth.createAccount.passwordRules').map((rule, index) => ({ rule, isKept: results[index] ?? false }));
}
