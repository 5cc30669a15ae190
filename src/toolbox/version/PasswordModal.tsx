/*
 * Shows a code form in a dialog and reports a right code or a cancellation to the parent, which
 * alone decides whether the dialog is visible. The outer component holds no state and only hands
 * the two callbacks on. Everything typed lives in the form inside the Modal, so it is gone once
 * the form is unmounted.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { isBetaCode } from '@/core/configuration/features';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { Modal, ModalActions, ModalContent, ModalTitle } from '@/ui/dialogs/Modal';
import { ErrorLine } from '@/ui/inputs/ErrorLine';
import { PasswordEye } from '@/ui/inputs/PasswordEye';
import { TextInput } from '@/ui/inputs/TextInput';

type Props = { isVisible: boolean; onAccept: () => void; onCancel: () => void };

/** Asks for the code that a tester was given. */
export const PasswordModal = ({ isVisible, ...answers }: Props) => (
  <Modal isVisible={isVisible} isDismissable={false}>
    <CodeForm {...answers} />
  </Modal>
);

/** Begins empty and masked each time the dialog opens. */
function CodeForm({ onAccept, onCancel }: Omit<Props, 'isVisible'>) {
  // These stay in the form and not in PasswordModal, which would keep them between openings. The
  // fresh start relies on the Modal unmounting its children while it is hidden.
  const [code, setCode] = useState('');
  const [isMasked, setIsMasked] = useState(true);
  const [isRefused, setIsRefused] = useState(false);

  const submit = () => {
    // A right code leaves the state alone, because the parent is expected to close the dialog and
    // the form goes with it.
    if (isBetaCode(code)) return onAccept();
    // After a wrong code the field is empty and the error line shows, so the user types the whole
    // code again.
    setCode('');
    setIsRefused(true);
  };

  return (
    <>
      <ModalTitle>{t('versionDetails.passwordModalTitle')}</ModalTitle>
      <ModalContent style={styles.content}>
        <TextInput
          value={code}
          onChangeText={(typed) => {
            setCode(typed);
            // The first new input takes the error away, along with the field's error look and its
            // other test id.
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
          onPress={onCancel}
          testID="cancelButton"
        />
        <Button label={t('versionDetails.submit')} style={styles.button} onPress={submit} testID="submitButton" />
      </ModalActions>
    </>
  );
}

/**
 * Two buttons of 46% fit side by side and leave 8% of the row between or around them.
 */
const styles = StyleSheet.create({ content: { gap: 8 }, button: { width: '46%' } });
