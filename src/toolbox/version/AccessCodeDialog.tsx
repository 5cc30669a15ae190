/*
 * A dialog that checks a typed code with isBetaCode and tells its parent the outcome. The parent
 * owns the visibility: accepting and cancelling only call back, and the dialog stays until
 * isVisible changes. The typed text and the refusal live in the component itself, outside the
 * Modal, so they outlast a closing for as long as the parent keeps the component mounted.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { isBetaCode } from '../../app/configuration/features';
import { t } from '../../app/texts/i18n';
import { Button, ButtonType } from '../../ui/buttons/Button';
import { Modal, ModalActions, ModalContent, ModalTitle } from '../../ui/dialogs/Modal';
import { ErrorLine } from '../../ui/inputs/ErrorLine';
import { PasswordEye } from '../../ui/inputs/PasswordEye';
import { TextInput } from '../../ui/inputs/TextInput';

type Props = { isVisible: boolean; onAccept: () => void; onCancel: () => void };

/** Asks for the code that a tester was given. */
export function AccessCodeDialog({ isVisible, onAccept, onCancel }: Props) {
  const [code, setCode] = useState('');
  const [isMasked, setIsMasked] = useState(true);
  const [isRefused, setIsRefused] = useState(false);

  // Used on cancelling, where nothing else would remove a half-typed code or an old error.
  const clear = () => {
    setCode('');
    setIsRefused(false);
  };
  // Serves both the keyboard's done key and the button. The field is emptied whatever the outcome:
  // a wrong code leaves an empty field with the error line, a right one leaves neither text nor
  // error and then calls onAccept.
  const submit = () => {
    const isRight = isBetaCode(code);
    setCode('');
    setIsRefused(!isRight);
    if (isRight) onAccept();
  };

  return (
    <Modal isVisible={isVisible} isDismissable={false}>
      <ModalTitle>{t('versionDetails.passwordModalTitle')}</ModalTitle>
      <ModalContent style={styles.content}>
        <TextInput
          value={code}
          onChangeText={(typed) => {
            setCode(typed);
            // The error belongs to the last submitted code, so it goes with the first new input.
            setIsRefused(false);
          }}
          onSubmitEditing={submit}
          submitBehavior="submit"
          accessibilityLabel={t('versionDetails.passwordModalTitle')}
          secureTextEntry={isMasked}
          autoCapitalize="none"
          autoComplete="off"
          autoCorrect={false}
          spellCheck={false}
          returnKeyType="done"
          error={isRefused}
          right={<PasswordEye isHidden={isMasked} onPress={() => setIsMasked(!isMasked)} />}
          testID={isRefused ? 'passwordInputError' : 'passwordInput'}
        />
        {isRefused && <ErrorLine text={t('versionDetails.passwordError')} isOnDark />}
      </ModalContent>
      <ModalActions>
        <Button
          label={t('versionDetails.cancel')}
          type={ButtonType.secondaryOnBlack}
          style={styles.button}
          onPress={() => {
            // Comes before the callback, so the next opening starts without the old text or error.
            clear();
            onCancel();
          }}
          testID="cancelButton"
        />
        <Button label={t('versionDetails.submit')} style={styles.button} onPress={submit} testID="submitButton" />
      </ModalActions>
    </Modal>
  );
}

const styles = StyleSheet.create({ content: { gap: 8 }, button: { width: '46%' } });
