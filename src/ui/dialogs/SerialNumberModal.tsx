/*
 * Combines the dark `Modal` with the serial number field, a Cancel and a Continue button. All
 * state belongs to the caller, which supplies the text and flags and reacts to the callbacks.
 * Since the modal isn't dismissable, neither the back key nor a tap beside the card leaves it, and
 * `loading` only adds the progress bar without disabling anything.
 */
import { StyleSheet } from 'react-native';
import { Button, ButtonType } from '../buttons/Button';
import { kitText } from '../kitTexts';
import { Modal, ModalActions, ModalContent, ModalTitle } from './Modal';
import { SerialNumberInput } from './SerialNumberInput';

type SerialNumberModalProps = {
  isVisible: boolean;
  value: string;
  onChange: (text: string) => void;
  error: boolean;
  onCancel: () => void;
  /** Also called while `loading`: the caller decides what a tap does then. */
  onContinue: () => void;
  onPressScan: () => void;
  loading: boolean;
};

/** Asks for the serial number of a unit, typed or scanned. */
export const SerialNumberModal = ({
  isVisible,
  value,
  onChange,
  error,
  onCancel,
  onContinue,
  onPressScan,
  loading,
}: SerialNumberModalProps) => (
  <Modal isVisible={isVisible} isDismissable={false} loader={loading}>
    <ModalTitle align="center">{kitText('serialNumberModal.title')}</ModalTitle>
    <ModalContent>
      <SerialNumberInput value={value} onChange={onChange} error={error} onPress={onPressScan} />
    </ModalContent>
    <ModalActions>
      <Button
        label={kitText('serialNumberModal.cancel')}
        type={ButtonType.secondaryOnBlack}
        style={styles.half}
        onPress={onCancel}
      />
      <Button label={kitText('serialNumberModal.continue')} style={styles.half} onPress={onContinue} />
    </ModalActions>
  </Modal>
);

/**
 * Two buttons take 92% of the row; `ModalActions` spreads them to the edges, which leaves the
 * other 8% as the gap.
 */
const styles = StyleSheet.create({ half: { width: '46%' } });
