/*
 * Asks for a username and requests the mail for one of two troubles, a forgotten password or a
 * locked account. The kind picks texts and request from a table, so both run through the same
 * code. After success the field gives way to a message and the button closes the sheet; after a
 * failure the name stays for another try.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { dispatch } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { createAccountApi } from '@/server/rest/accountApi';
import { Button } from '@/ui/buttons/Button';
import { showAlert } from '@/ui/dialogs/alert';
import { BottomSheet } from '@/ui/dialogs/BottomSheet';
import { ProgressBar } from '@/ui/dialogs/ProgressBar';
import { useIsOpen } from '@/ui/helpers/useIsOpen';
import { useTask } from '@/ui/helpers/useTask';
import { ErrorLine } from '@/ui/inputs/ErrorLine';
import { LightInput } from '@/ui/inputs/LightInput';
import { Text } from '@/ui/Text';
import { SupportLine } from './SupportLine';

const { forgotPassword, unlockAccount } = createAccountApi.endpoints;

/**
 * Holds text keys, not texts, so they are translated when the sheet is drawn. The const assertion
 * keeps each key a literal.
 */
const kinds = {
  forgotPassword: {
    title: 'auth.helpSigningIn.forgotPassword',
    button: 'auth.helpSigningIn.resetViaEmail',
    done: 'auth.helpSigningIn.forgotPasswordMessage',
    request: forgotPassword,
  },
  unlockAccount: {
    title: 'auth.helpSigningIn.unlockAccount',
    button: 'auth.helpSigningIn.sendEmail',
    done: 'auth.helpSigningIn.unlockAccountMessage',
    request: unlockAccount,
  },
} as const;

/**
 * Derived from the table, so a new entry there is at once a valid kind for the screen and the
 * footer.
 */
export type ActionSheetType = keyof typeof kinds;

/**
 * Measures the trimmed name: 100 letters and a blank are 101 characters but still pass, while 101
 * letters don't. It is wider than the check of the sign-in form, as dots and other signs are
 * allowed.
 */
const validateUsername = (username: string) => {
  const { length } = username.trim();
  if (length === 0) return t('auth.helpSigningIn.errorMessages.userNameRequired');
  return length > 100 ? t('auth.helpSigningIn.errorMessages.maxLimitExceeded') : undefined;
};

/** Asks the identity provider for a mail that resets the password or unlocks the account. */
export function SignInHelpSheet({ kind, onClose }: { kind: ActionSheetType; onClose: () => void }) {
  const { title, button, done, request } = kinds[kind];
  const [username, setUsername] = useState('');
  // Phones' keyboards add a blank after a word.
  const name = username.trim();
  const [error, setError] = useState<string>();
  const { isRunning: isBusy, run } = useTask();
  const [isSent, setIsSent] = useState(false);
  const isOpen = useIsOpen();

  async function send() {
    // With track off, Redux Toolkit keeps no entry for this request in the store, and the answer
    // comes through the promise alone. A failure arrives as answer.error instead of being thrown,
    // so no try is needed.
    const answer = await dispatch(request.initiate(name, { track: false }));
    // An answer that comes after the sheet was closed is dropped, so no alert appears over
    // whatever is open by then.
    if (!isOpen()) return;
    if (answer.error) showAlert(t(title), t('global.errorMessage.message'));
    else setIsSent(true);
  }

  // Emptying the field clears the error instead of demanding a name in mid-edit. A name that grows
  // too long is reported at once.
  const change = (text: string) => {
    setUsername(text);
    setError(text.trim() ? validateUsername(text) : undefined);
  };
  // Run on leaving the field and on the keyboard's submit key, which therefore sends nothing; that
  // takes the button. The button asks validateUsername itself and not the error state, so it is
  // disabled on an untouched field that shows no error yet.
  const check = () => setError(validateUsername(username));

  // Always visible, because the parent shows and hides the sheet by mounting it. The username
  // outlives its field, so the closing message can still name the account.
  return (
    <BottomSheet isVisible title={t(title)} onClose={onClose}>
      {isBusy && <ProgressBar />}
      <View style={styles.content}>
        {isSent ? (
          <Text size="h5" align="center" style={styles.done}>
            {t(done, { username: name })}
          </Text>
        ) : (
          <View style={styles.field}>
            <LightInput
              placeholder={t('auth.helpSigningIn.userNamePlaceholderText')}
              value={username}
              onChangeText={change}
              onBlur={check}
              onSubmitEditing={check}
              error={Boolean(error)}
              autoComplete="username"
              autoCapitalize="none"
              autoCorrect={false}
              testID={t('auth.helpSigningIn.userNamePlaceholderText')}
            />
            {error && <ErrorLine text={error} />}
          </View>
        )}
        <Button
          label={isSent ? t('auth.helpSigningIn.ok') : t(button)}
          fullWidth
          disabled={!isSent && (isBusy || Boolean(validateUsername(username)))}
          onPress={isSent ? onClose : () => run(send)}
          testID={isSent ? t('auth.helpSigningIn.ok') : t(button)}
        />
        {!isSent && (
          <SupportLine text={t('auth.helpSigningIn.helpText')} testID={t('auth.helpSigningIn.signingTestId')} />
        )}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, paddingTop: 16, paddingHorizontal: 16, paddingBottom: 12 },
  field: { gap: 4 },
  done: { lineHeight: 22 },
});
