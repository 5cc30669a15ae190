import { t } from '@/core/texts/i18n';
import type { AccountDetails } from '@/server/rest/pendingSignUp';
import { isEmailAddress } from '@/ui/helpers/isEmailAddress';

export type PersonalInfo = Omit<AccountDetails, 'hvacCompanyId'>;

type Rule = [isBroken: (value: string) => boolean, message: string];

const [lettersAndDigits = '', shorterThan12 = '', noSpaces = ''] = t('auth.createAccount.userNameRules');

/** The first broken rule gives the message. */
const rules: Record<keyof PersonalInfo, Rule[]> = {
  firstName: [[(name) => !name, t('auth.createAccount.errors.firstName')]],
  lastName: [[(name) => !name, t('auth.createAccount.errors.lastName')]],
  phoneNumber: [[(phone) => phone.length < 14, t('auth.createAccount.errors.phoneNumber')]],
  emailAddress: [
    [(email) => !email, t('auth.createAccount.errors.emailRequired')],
    [(email) => !isEmailAddress(email), t('auth.createAccount.errors.emailAddress')],
  ],
  username: [
    [(name) => !name, t('auth.createAccount.errors.username')],
    [(name) => /\s/.test(name), noSpaces],
    [(name) => /[^A-Za-z\d]/.test(name), lettersAndDigits],
    [(name) => name.length > 12, shorterThan12],
    [(name) => name.length < 3, t('auth.createAccount.errors.usernameLength')],
  ],
  // Its other rules stand in a list of their own, and without them nobody gets on.
  password: [[(password) => password.length > 50, t('auth.createAccount.errors.passwordLength')]],
};

export type PersonalErrors = Partial<Record<keyof PersonalInfo, string>>;

/** The message of each field that breaks a rule. */
export function checkPersonalInfo(info: PersonalInfo): PersonalErrors {
  const errors: PersonalErrors = {};
  for (const name of Object.keys(rules) as (keyof PersonalInfo)[]) {
    errors[name] = rules[name].find(([isBroken]) => isBroken(info[name]))?.[1];
  }
  return errors;
}

/** Ten digits as "(555) 010-2000", as far as they have been typed. The country code of a filled-in number goes. */
export function maskPhone(typed: string) {
  const digits = typed.replace(/\D/g, '').replace(/^1/, '').slice(0, 10);
  const [area, exchange, line] = [digits.slice(0, 3), digits.slice(3, 6), digits.slice(6)];
  return `${area && `(${area}`}${exchange && `) ${exchange}`}${line && `-${line}`}`;
}
