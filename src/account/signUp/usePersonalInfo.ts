/*
 * Holds what is typed into the sign-up form and works out from it, on each render, the trimmed
 * values, the password rules and the error texts. The fields get `typed` back untrimmed, while the
 * checks and the servers get `info`. `mailCode` marks the fields as touched, stops at local errors
 * and otherwise runs `askServers`, which asks about the username, then the email address, and then
 * requests the code. A refusal is kept in `taken` and comes back as an error of its field.
 */
import { useState } from 'react';
import { t } from '@/core/texts/i18n';
import { useSendVerficationMutation } from '@/server/rest/accountApi';
import { useAuth } from '@/server/signIn/useAuth';
import { showAlert } from '@/ui/dialogs/alert';
import { useTask } from '@/ui/helpers/useTask';
import { hasNoVerdict, showNoAnswer } from './noAnswer';
import { checkPassword } from './passwordRules';
import { checkPersonalInfo, maskPhone, type PersonalInfo } from './personalRules';
import { useIsShown } from './useIsShown';

type FieldName = keyof PersonalInfo;

const nothingTyped: PersonalInfo = {
  firstName: '',
  lastName: '',
  phoneNumber: '',
  emailAddress: '',
  username: '',
  password: '',
};
const allFields = Object.keys(nothingTyped) as FieldName[];

/** What the new user has typed so far, what is wrong with it, and the request for a code. */
export function usePersonalInfo() {
  const { isUsernameAvailable, isEmailAvailable } = useAuth();
  const [sendCode] = useSendVerficationMutation();
  const isShown = useIsShown();
  const [typed, setTyped] = useState(nothingTyped);
  // Phones' keyboards add a blank after a word.
  const info = { ...typed, emailAddress: typed.emailAddress.trim(), username: typed.username.trim() };
  /** A field says what is wrong with it once it has been left. */
  const [touched, setTouched] = useState<readonly FieldName[]>([]);
  /** What already belongs to somebody else. */
  const [taken, setTaken] = useState<Partial<PersonalInfo>>({});
  const { isRunning: isBusy, run } = useTask();

  const passwordRules = checkPassword(info.password, info.username);
  const isPasswordGood = passwordRules.every(({ isKept }) => isKept);
  const broken = checkPersonalInfo(info);
  // A refused value is compared with the present one, so the message goes when the text changes
  // and returns when the same text is typed again.
  const errors = {
    ...broken,
    username: broken.username ?? (info.username === taken.username ? t('auth.createAccount.errors.usernameTaken') : ''),
    emailAddress:
      broken.emailAddress ??
      (info.emailAddress === taken.emailAddress ? t('auth.createAccount.errors.emailTaken') : ''),
  };

  const touch = (...names: FieldName[]) => setTouched((before) => [...new Set([...before, ...names])]);

  const change = (name: FieldName, text: string) => {
    setTyped((before) => ({ ...before, [name]: name === 'phoneNumber' ? maskPhone(text) : text }));
    // The username shows its errors from the first change on; the other fields wait until `touch`
    // is called for them.
    if (name === 'username') touch(name);
  };

  // Gives `info` only when the code was sent, otherwise nothing. It is the `info` of the render
  // that started the request, so later typing doesn't get into it. A missing verdict is handled
  // before the refusals, because such an error doesn't say that the value is taken.
  async function askServers() {
    setTaken({});
    const username = await isUsernameAvailable(info.username);
    const email = await isEmailAvailable(info.emailAddress);
    if (!isShown()) return;
    if (hasNoVerdict(username.error) || hasNoVerdict(email.error)) return showNoAnswer();
    if (username.error) return setTaken({ username: info.username });
    if (email.error) return setTaken({ emailAddress: info.emailAddress });

    const { error } = await sendCode({ email: info.emailAddress, userId: info.username });
    if (!isShown()) return;
    if (!error) return info;
    showAlert(t('auth.createAccount.errors.emailErrorTitle'), t('auth.createAccount.errors.verificationCodeFailure'));
  }

  return {
    typed,
    isComplete: Object.values(info).every(Boolean) && isPasswordGood,
    passwordRules,
    isPasswordGood,
    isTouched: (name: FieldName) => touched.includes(name),
    errorOf: (name: FieldName) => (touched.includes(name) && errors[name]) || undefined,
    touch,
    change,
    isBusy,
    /** Has a code mailed when nothing is wrong, and then gives what was typed. */
    async mailCode() {
      touch(...allFields);
      // Looks at `broken`, not at `errors`: a value refused last time may be asked about again.
      if (Object.values(broken).some(Boolean)) return undefined;
      return (await run(askServers)) || undefined;
    },
  };
}
