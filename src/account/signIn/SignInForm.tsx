/*
 * Holds what is typed and ticked for a sign-in and hands it on once both fields pass their checks.
 * The sending is the caller's, who reports back through isLoading. State lasts for one visit:
 * gaining focus takes the remembered name from the store, losing it wipes the password. The button
 * and the keyboard's "go" key share one submit, and the biometrics box may tick "Remember Me" as
 * well as its own box.
 */
import { useIsFocused } from '@react-navigation/native';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import {
  Keyboard,
  KeyboardAvoidingView,
  Platform,
  Pressable,
  ScrollView,
  StyleSheet,
  type TextInput,
  View,
} from 'react-native';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { isAndroid } from '@/ui/helpers/platformTests';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { ErrorLine } from '@/ui/inputs/ErrorLine';
import { LightInput } from '@/ui/inputs/LightInput';
import { PasswordEye } from '@/ui/inputs/PasswordEye';
import { useLowerEdge } from '@/ui/layout/lowerEdge';
import { Text } from '@/ui/Text';
import { useHardwareBack } from '@/ui/useHardwareBack';
import { BiometricsBox } from './BiometricsBox';
import { footerTop, SignInHelpFooter, sideSpace } from './SignInHelpFooter';
import type { ActionSheetType } from './SignInHelpSheet';
import type { SignInProblem, SignInValues } from './useSignIn';

type Props = {
  /**
   * Disables both buttons and holds back the phone's back key. The fields and the keyboard's "go"
   * key stay live in this form.
   */
  isLoading: boolean;
  /** A fingerprint that finds the session still valid leads home. */
  opensHome: boolean;
  /**
   * Gets a trimmed name of letters and digits and a password that isn't empty. The password goes
   * out exactly as typed, blanks included.
   */
  onSubmit: (values: SignInValues) => void;
  onGoBack: () => void;
  /**
   * Meant for the biometrics box. Errors of the two fields stay in the form.
   */
  onProblem: (problem: SignInProblem) => void;
  onHelp: (kind: ActionSheetType) => void;
};

/**
 * Expects the name already trimmed and gives undefined for a valid one. 'Anna7' passes; 'anna.7'
 * and 'Zoë7' don't, as only unaccented letters and digits match.
 */
const usernameError = (username: string) => {
  if (!username) return t('auth.signIn.error.usernameRequired');
  return /^[A-Za-z0-9]+$/.test(username) ? undefined : t('auth.signIn.error.userNameIsInvalid');
};
/**
 * One character is enough, even a blank. Whether the password is right is for the server to say.
 */
const passwordError = (password: string) => (password ? undefined : t('auth.signIn.error.passwordRequired'));

/**
 * Start value and reset value alike. Updates spread it into a new object, so it must never be
 * changed in place.
 */
const nothingLeft = { username: false, password: false };

export function SignInForm({ isLoading, opensHome, onSubmit, onGoBack, onProblem, onHelp }: Props) {
  const [username, setUsername] = useState('');
  const [password, setPassword] = useState('');
  const [isPasswordHidden, setIsPasswordHidden] = useState(true);
  const [isRemembered, setIsRemembered] = useState(false);
  const [biometrics, setBiometrics] = useState(false);
  /** A field shows its error once it has been left. */
  const [left, setLeft] = useState(nothingLeft);
  // Kept here and not in the footer, because a tap on the ground and the back key close the help
  // too.
  const [isHelpOpen, setIsHelpOpen] = useState(false);
  const bottom = useLowerEdge();
  const passwordField = useRef<ComponentRef<typeof TextInput>>(null);

  const isFocused = useIsFocused();
  // Tied to focus and not to mounting, since a stack keeps a screen mounted beneath the one opened
  // over it. getState reads the name once without subscribing, so a change in the store can't
  // overwrite what somebody is typing.
  useEffect(() => {
    // When focus is lost, React first runs the cleanup of the visit that ends, then comes here
    // with nothing left to do.
    if (!isFocused) return;
    const remembered = getState().user.username ?? '';
    setUsername(remembered);
    // Without a stored name the field is empty and the box unticked. With one, the box is ticked,
    // so that signing in again doesn't forget it.
    setIsRemembered(remembered !== '');
    setLeft(nothingLeft);
    // Whoever sees the form next may be somebody else.
    return () => {
      // Also runs when the screen is unmounted. The name needs no wiping, as the next focus
      // overwrites it.
      setPassword('');
      setIsPasswordHidden(true);
      setBiometrics(false);
    };
  }, [isFocused]);

  // Phones' keyboards add a blank after a word.
  const name = username.trim();
  // Worked out anew in each render, so an error vanishes as soon as the value is right. An empty
  // password that has been left shows its error until the first character is typed.
  const errors = {
    username: left.username ? usernameError(name) : undefined,
    password: left.password ? passwordError(password) : undefined,
  };

  // Answering true keeps the press from going further. With the help open the first press closes
  // it and the next one leaves; during a sign-in no press leaves.
  useHardwareBack(() => {
    if (isHelpOpen) setIsHelpOpen(false);
    // isHelpOpen is still the value of this render, so it stays true even though the line above
    // has just asked for false.
    return isHelpOpen || isLoading;
  });

  const submit = () => {
    // Brings out the errors of fields that were never visited.
    setLeft({ username: true, password: true });
    // Checks the values and not the errors object. That one still belongs to the render before the
    // line above, so on an untouched form it would hold no error and let empty fields through.
    if (usernameError(name) || passwordError(password)) return;
    onSubmit({ username: name, password, isRemembered, biometrics });
  };

  // The ground comes first among the children and so lies beneath the rest; a tap on it closes the
  // help or, failing that, the keyboard. The padding below keeps the last button clear of the
  // closed footer, which lies over the scroll view: with a lower edge of 34 it is 64 + 34 + 24 =
  // 122.
  return (
    <KeyboardAvoidingView
      enabled={isAndroid()} // an iPhone's scroll view does it by itself
      behavior="padding"
      role="group"
      aria-label={t('auth.signIn.a11y.signInLabel')}
      accessibilityHint={t('auth.signIn.a11y.signInHint')}
      style={styles.form}
    >
      <ScrollView
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        contentContainerStyle={[styles.content, { paddingBottom: footerTop + bottom + 24 }]}
      >
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPress={() => (isHelpOpen ? setIsHelpOpen(false) : Keyboard.dismiss())}
          style={styles.ground}
        />
        <View style={styles.head}>
          <Text role="heading" size="h1" face="bold">
            {t('auth.signIn.title')}
          </Text>
          <Text size="h4" color="secondaryDark">
            {t('auth.signIn.subheading')}
          </Text>
        </View>

        <View style={styles.field}>
          <LightInput
            label={t('auth.signIn.usernameInputPlaceholder')}
            value={username}
            onChangeText={setUsername}
            onBlur={() => setLeft((fields) => ({ ...fields, username: true }))}
            error={Boolean(errors.username)}
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={() => passwordField.current?.focus()}
            autoComplete="username"
            autoCapitalize="none"
            autoCorrect={false}
            spellCheck={false}
            style={styles.input}
            testID="usernameInput"
          />
          {errors.username && <ErrorLine text={errors.username} testID="usernameError" />}
        </View>
        <View style={styles.field}>
          <LightInput
            ref={passwordField}
            label={t('auth.signIn.passwordInputPlaceholder')}
            value={password}
            onChangeText={setPassword}
            onBlur={() => setLeft((fields) => ({ ...fields, password: true }))}
            error={Boolean(errors.password)}
            secureTextEntry={isPasswordHidden}
            returnKeyType="go"
            onSubmitEditing={submit}
            autoComplete="current-password"
            autoCapitalize="none"
            autoCorrect={false}
            spellCheck={false}
            style={styles.input}
            right={<PasswordEye isHidden={isPasswordHidden} onPress={() => setIsPasswordHidden(!isPasswordHidden)} />}
            testID="passwordInput"
          />
          {errors.password && <ErrorLine text={errors.password} testID="passwordError" />}
        </View>

        <View style={styles.boxes}>
          <Checkbox
            label={t('auth.signIn.rememberMeCheckboxLabel')}
            checked={isRemembered}
            onPress={(isTicked) => {
              // Logs unticking as well. A change that comes from the biometrics box sets the same
              // state without this event.
              logAnalyticsEvent(eventNames.rememberMe);
              setIsRemembered(isTicked);
            }}
            controlStyle={styles.box}
            testID={t('auth.signIn.rememberMeCheckboxLabel')}
          />
          <BiometricsBox
            isTicked={biometrics}
            onTick={setBiometrics}
            onRemember={setIsRemembered}
            onProblem={onProblem}
            isSigningIn={isLoading}
            opensHome={opensHome}
            style={styles.box}
          />
        </View>

        <Button
          label={t('auth.signIn.signInButton')}
          fullWidth
          disabled={isLoading}
          onPress={() => {
            // Logged before the checks, so a press on an empty form counts too.
            logAnalyticsEvent(eventNames.signIn);
            submit();
          }}
          testID="signInButton"
        />
        <Button
          label={t('auth.signIn.goBackButton')}
          type={ButtonType.secondary}
          fullWidth
          disabled={isLoading}
          onPress={onGoBack}
          style={styles.secondButton}
          testID="goBackBtn"
        />
      </ScrollView>
      <SignInHelpFooter isOpen={isHelpOpen} onToggle={() => setIsHelpOpen(!isHelpOpen)} onHelp={onHelp} />
    </KeyboardAvoidingView>
  );
}

/**
 * The sides use the footer's own measure, which keeps the fields and the help buttons in one
 * column. The two boxes take 50% each and fill a row exactly; a gap between columns would push the
 * second one down.
 */
const styles = StyleSheet.create({
  // The closed footer hangs below the edge. A browser would scroll to what is only hidden, and never back.
  form: { flex: 1, overflow: Platform.OS === 'web' ? ('clip' as 'hidden') : 'hidden' },
  content: { flexGrow: 1, paddingHorizontal: sideSpace, paddingTop: 40 },
  ground: StyleSheet.absoluteFill,
  // A tap beside the controls reaches the ground beneath.
  head: { gap: 10, marginBottom: 32, pointerEvents: 'none' },
  field: { gap: 4, marginBottom: 20, pointerEvents: 'box-none' },
  input: { shadowOpacity: 0, elevation: 0 },
  boxes: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: 20,
    marginTop: 4,
    marginBottom: 36,
    pointerEvents: 'box-none',
  },
  box: { width: '50%' },
  secondButton: { marginTop: 12 },
});
