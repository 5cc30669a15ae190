/*
 * Checks the mailed code and sends another one on request. `checkCode` and `resend` share one
 * task, so while either runs both buttons and the input are locked. `canResend` drives the notice,
 * the label and the state of the resend button; it turns true when the wait is over or a code was
 * refused, and false again once a new mail is out. `mailCount` does nothing but restart the wait.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { AccountRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { useSendVerficationMutation, useVerifyCodeMutation } from '@/server/rest/accountApi';
import { selectAccount } from '@/server/rest/pendingSignUp';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { showAlert } from '@/ui/dialogs/alert';
import { useTask } from '@/ui/helpers/useTask';
import { Icon } from '@/ui/Icon';
import { ErrorLine } from '@/ui/inputs/ErrorLine';
import { LightInput } from '@/ui/inputs/LightInput';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { hasNoAnswer } from './signUp/noAnswer';
import { SignUpStep } from './signUp/SignUpStep';

const validationCodeLength = 6;
/** How long a mail may take before another one can be asked for. */
const resendTimerCount = 180_000;

const tell = (message: string) => showAlert(t('auth.createAccount.errors.emailErrorTitle'), message);

/** The second step of the sign-up: the code that was mailed. */
export function EmailVerification({ navigation }: ScreenProps) {
  // Without pending account details both fall back to empty strings, so the screen still renders.
  const { emailAddress: email = '', username: userId = '' } = useAppSelector(selectAccount).accountDetails ?? {};
  const [verify] = useVerifyCodeMutation();
  const [send] = useSendVerficationMutation();
  const { isRunning: isBusy, run } = useTask();
  const [code, setCode] = useState('');
  const [isWrong, setIsWrong] = useState(false);
  const [canResend, setCanResend] = useState(false);
  // Starts at 1 because the screen sends nothing when it opens: the first mail counts as sent, and
  // its wait begins with the first render.
  const [mailCount, setMailCount] = useState(1);

  // Each mail starts a wait of its own.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the count says that there is a new mail
  useEffect(() => {
    const timer = setTimeout(() => setCanResend(true), resendTimerCount);
    // Stops the old wait when a new mail starts another, and when the screen goes away. Say a code
    // is refused at 60 s and a new mail goes out at 70 s: the first timer would open the button at
    // 180 s, only 110 s into the new wait, which really ends at 250 s.
    return () => clearTimeout(timer);
  }, [mailCount]);

  const checkCode = async () => {
    logAnalyticsEvent(eventNames.emailVerificationContinue);
    // The mutation resolves with an `error` field instead of rejecting, so the cases are told
    // apart by the returns below.
    const { error } = await verify({ email, userId, code });
    // An answer that comes after the user has left must neither navigate nor raise an alert over
    // another screen.
    if (!navigation.isFocused()) return;
    // Comes before the other cases because nobody has judged the code here: it stays in the input
    // for another try.
    if (hasNoAnswer(error)) return tell(t('auth.email.verificationError'));
    if (!error) return navigation.navigate(AccountRoutes.CreateAccountCompanyInfo);
    // What is left is a refused code. It is cleared, and the user may ask for a new one without
    // waiting for the timer.
    setIsWrong(true);
    setCanResend(true);
    setCode('');
  };

  const resend = async () => {
    logAnalyticsEvent(eventNames.emailVerificationResend);
    const { error } = await send({ email, userId });
    if (!navigation.isFocused()) return;
    // Any error leaves code, button and timer as they were, so the user can press again right
    // away.
    if (error) return tell(t('auth.email.verificationError'));
    setCode('');
    setIsWrong(false);
    setCanResend(false);
    // A new count makes the effect run again, which starts the full wait for this mail.
    setMailCount((count) => count + 1);
    // The address is appended directly, so the text itself has to end with the space before it.
    tell(t('auth.email.resendCodeMessage') + email);
  };

  return (
    <SignUpStep
      step={2}
      title={t('auth.email.stepIndicatorTitle')}
      isBusy={isBusy}
      action={
        <Button
          label={t('auth.email.continueBtn')}
          testID="unSelectBtn"
          disabled={code.length !== validationCodeLength || isBusy}
          fullWidth
          onPress={() => run(checkCode)}
        />
      }
    >
      {canResend && (
        <View style={styles.notice} testID="warning">
          <Icon name="alert" color={colors.primaryText} />
          <Text size="h5" style={styles.noticeText}>
            {t('auth.email.resendText')}
          </Text>
        </View>
      )}
      <Text size="h4" color="secondaryDark" leading="paragraph">
        {t('auth.email.detailsText')}
      </Text>
      <View style={styles.row}>
        <LightInput
          value={code}
          onChangeText={(typed) => {
            setCode(typed);
            // The error mark belongs to the refused code and goes as soon as something new is
            // typed.
            setIsWrong(false);
          }}
          placeholder={t('auth.email.placeholder')}
          keyboardType="number-pad"
          autoComplete="one-time-code"
          autoCorrect={false}
          returnKeyType="done"
          editable={!isBusy}
          error={isWrong}
          style={styles.code}
          testID="codeText"
        />
        <Button
          label={canResend ? t('auth.email.resendBtn') : t('auth.email.sendBtn')}
          testID="sendBtn"
          type={ButtonType.secondary}
          disabled={!canResend || isBusy}
          onPress={() => run(resend)}
        />
      </View>
      {isWrong && (
        <View testID="errorCode">
          <ErrorLine text="Please enter a valid code." />
        </View>
      )}
    </SignUpStep>
  );
}

const { colors } = theme;

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: theme.borderRadius,
    backgroundColor: colors.yellowDark,
  },
  noticeText: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  code: { flex: 1 },
});
