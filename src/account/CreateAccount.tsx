/*
 * Collects the personal data and the password of a new user, together with the consent to the
 * terms. usePersonalInfo holds the typed values and their checks, and this screen adds the focus
 * order, the hidden password and the checkbox. Once a code has been mailed, the details go to the
 * store, where the later steps find them, and the e-mail verification opens.
 */
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, type TextInput, View } from 'react-native';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { AccountRoutes } from '@/core/navigation/routes';
import { useAppDispatch } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { setAccountDetails } from '@/server/rest/pendingSignUp';
import { Button } from '@/ui/buttons/Button';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { ErrorLine } from '@/ui/inputs/ErrorLine';
import type { FieldProps } from '@/ui/inputs/Field';
import { LightInput } from '@/ui/inputs/LightInput';
import { PasswordEye } from '@/ui/inputs/PasswordEye';
import { Text } from '@/ui/Text';
import { PasswordRuleList } from './signUp/PasswordRuleList';
import type { PersonalInfo } from './signUp/personalRules';
import { SignUpStep } from './signUp/SignUpStep';
import { usePersonalInfo } from './signUp/usePersonalInfo';

/**
 * Tying the name to the keys of PersonalInfo lets one loop read the value, report changes and look
 * up errors for each field, without a handler of its own.
 */
type FormField = { name: keyof PersonalInfo } & Pick<FieldProps, 'placeholder' | 'keyboardType' | 'autoComplete'>;

/**
 * The order here is both the order on the screen and the order in which the return key moves the
 * focus. The password has to stay last, since its field closes the keyboard instead of handing the
 * focus on.
 */
const fields: FormField[] = [
  { name: 'firstName', placeholder: t('auth.createAccount.placeholders.firstName'), autoComplete: 'given-name' },
  { name: 'lastName', placeholder: t('auth.createAccount.placeholders.lastName'), autoComplete: 'family-name' },
  {
    name: 'phoneNumber',
    placeholder: t('auth.createAccount.placeholders.phoneNumber'),
    keyboardType: 'phone-pad',
    autoComplete: 'tel',
  },
  {
    name: 'emailAddress',
    placeholder: t('auth.createAccount.placeholders.emailAddress'),
    keyboardType: 'email-address',
    autoComplete: 'email',
  },
  { name: 'username', placeholder: t('auth.createAccount.placeholders.username'), autoComplete: 'username-new' },
  {
    name: 'password',
    placeholder: t('auth.createAccount.placeholders.createPassword'),
    autoComplete: 'new-password',
  },
];

/** The first step of the sign-up: who the new user is. It ends with a code in that person's mailbox. */
export function CreateAccount({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { typed, isBusy, ...form } = usePersonalInfo();
  const [isPasswordHidden, setIsPasswordHidden] = useState(true);
  // The consent is kept only in this component and isn't part of the details put in the store. It
  // just holds back the continue button, along with incomplete data and a running request.
  const [isAgreed, setIsAgreed] = useState(false);
  // Holds the inputs at the same indexes as their fields, so submitting field 0 focuses input 1.
  // After the password at index 5 there is no input 6, and the optional call does nothing.
  const inputs = useRef<(ComponentRef<typeof TextInput> | null)[]>([]);

  // This step lies beneath the others. With it the sign-up ends, and its password is forgotten.
  useEffect(() => () => void dispatch(setAccountDetails(null)), [dispatch]);

  const goOn = async () => {
    logAnalyticsEvent(eventNames.createAccountContinue);
    // The result is both the sign that the code was mailed and the details to keep. Without it the
    // user stays on this step, and nothing is stored.
    const mailed = await form.mailCode();
    if (!mailed) return;
    // Stored before the navigation, so that the following screens find the details in place when
    // they open.
    dispatch(setAccountDetails(mailed));
    navigation.navigate(AccountRoutes.CreateAccountEmailVerification);
  };

  const eye = <PasswordEye isHidden={isPasswordHidden} onPress={() => setIsPasswordHidden(!isPasswordHidden)} />;

  return (
    <SignUpStep
      step={1}
      title={t('auth.createAccount.stepIndicatorTitle')}
      isBusy={isBusy}
      testID="createAccountScrollView"
      action={
        <Button
          label={t('auth.createAccount.continueButton')}
          testID="continueButton"
          disabled={!form.isComplete || !isAgreed || isBusy}
          fullWidth
          onPress={goOn}
        />
      }
    >
      {fields.map(({ name, ...field }, index) => {
        // The password differs from the other fields in three ways: it can be hidden, it carries
        // the eye, and its return key blurs it. The others use 'submit', which keeps the keyboard
        // up while the focus moves to the next input.
        const isPassword = name === 'password';
        // Text for the line below the input. A touched password that breaks a rule marks its input
        // as wrong even without such a text, because the rule list beneath the fields tells what
        // is lacking.
        const error = form.errorOf(name);
        return (
          <View key={name} style={styles.field}>
            <LightInput
              {...field}
              ref={(input) => {
                // The braces keep the assignment from being returned: React 19 takes a value
                // returned by a ref callback for a cleanup function.
                inputs.current[index] = input;
              }}
              value={typed[name]}
              editable={!isBusy}
              onChangeText={(text) => form.change(name, text)}
              onBlur={() => form.touch(name)}
              onSubmitEditing={() => inputs.current[index + 1]?.focus()}
              submitBehavior={isPassword ? 'blurAndSubmit' : 'submit'}
              returnKeyType="next"
              autoCapitalize="none"
              autoCorrect={false}
              secureTextEntry={isPassword && isPasswordHidden}
              error={Boolean(error) || (isPassword && form.isTouched(name) && !form.isPasswordGood)}
              right={isPassword && eye}
              testID={`${name}Input`}
            />
            {error && (
              <View testID={`${name}Error`}>
                <ErrorLine text={error} />
              </View>
            )}
          </View>
        );
      })}
      <PasswordRuleList rules={form.passwordRules} />
      <View style={styles.terms}>
        <Checkbox
          label={t('auth.createAccount.termsAgreementLabel').trim()}
          checked={isAgreed}
          onPress={(isChecked) => {
            // Logged on each press, so clearing the box sends the same event as ticking it.
            logAnalyticsEvent(eventNames.agreeTermsAndConditions);
            setIsAgreed(isChecked);
          }}
        />
        <Pressable
          accessibilityRole="link"
          accessibilityLabel={t('auth.createAccount.a11y.termsConditionLabel')}
          accessibilityHint={t('auth.createAccount.a11y.termsConditionHint')}
          style={styles.link}
          onPress={() => {
            logAnalyticsEvent(eventNames.clickTermsAndConditions);
            navigation.navigate(AccountRoutes.TermsAndConditions);
          }}
        >
          <Text size="h5" color="primary" style={styles.linkText}>
            {t('screens.termsAndConditions')}
          </Text>
        </Pressable>
      </View>
    </SignUpStep>
  );
}

const styles = StyleSheet.create({
  field: { gap: 4 },
  terms: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  link: { justifyContent: 'center', minHeight: 44 },
  linkText: { textDecorationLine: 'underline' },
});
