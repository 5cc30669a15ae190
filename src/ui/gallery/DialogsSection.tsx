/*
 * Lets one open each dialog of the kit by hand. The table `dialogs` maps a label to a function
 * that draws its dialog, and `DialogsSection` makes a button from each label and renders all the
 * dialogs at once, with only the chosen one visible. Dialogs that need typed text get small
 * components that hold it. Alerts stand apart, as they are opened by a call and not by rendering.
 */
import { Fragment, type ReactNode, useState } from 'react';
import { Button, ButtonType } from '../buttons/Button';
import { showAlert } from '../dialogs/alert';
import { CancelModal } from '../dialogs/CancelModal';
import { ErrorModal } from '../dialogs/ErrorModal';
import { InputModal } from '../dialogs/InputModal';
import { LoadingSpinner } from '../dialogs/LoadingSpinner';
import { Modal, ModalActions, ModalTitle } from '../dialogs/Modal';
import { SerialNumberModal } from '../dialogs/SerialNumberModal';
import { ModalType, StatusModal } from '../dialogs/StatusModal';
import { WaitingModal } from '../dialogs/WaitingModal';
import { Example } from './Example';

/**
 * Gives twenty numbered lines, from "1. Turn off…" to "20. Turn off…", as `index` starts at 0.
 * They show how a card handles a message of great length.
 */
const longText = Array.from(
  { length: 20 },
  (_, index) => `${index + 1}. Turn off the power and wait until the board is dark.`,
).join('\n');

/** A button for each dialog; `draw` gets whether it is open and how to close it. */
const dialogs: Record<string, (isVisible: boolean, close: () => void) => ReactNode> = {
  // The key of an entry is the button's label, the React key and the value that marks the dialog
  // as open, all in one. Both buttons here just close, as there is nothing to retry.
  Error: (isVisible, close) => (
    <StatusModal
      isVisible={isVisible}
      modalType={ModalType.error}
      title="Error"
      message="An error occurred while reading from the NFC chip, please try again."
      actions={{ primary: { label: 'Retry', action: close }, secondary: { label: 'Cancel', action: close } }}
    />
  ),
  Success: (isVisible, close) => (
    <StatusModal
      isVisible={isVisible}
      modalType={ModalType.success}
      message="All settings have been written."
      actions={{ primary: { label: 'Done', action: close } }}
    />
  ),
  // Fills all three button slots and turns the separators on, so the whole layout of a status
  // dialog can be seen.
  Help: (isVisible, close) => (
    <StatusModal
      isVisible={isVisible}
      modalType={ModalType.help}
      title="Where is the serial number?"
      message="On the rating plate, behind the blower door."
      separatorBorder
      actions={{
        primary: { label: 'Show Me', action: close },
        secondary: { label: 'Scan', action: close },
        tertiary: { label: 'Close', action: close },
      }}
    />
  ),
  'Twenty lines': (isVisible, close) => (
    <StatusModal
      isVisible={isVisible}
      title="Before you begin"
      message={longText}
      actions={{ primary: { label: 'Continue', action: close }, secondary: { label: 'Cancel', action: close } }}
    />
  ),
  'Low, over a reading': (isVisible, close) => (
    <StatusModal
      isVisible={isVisible}
      isLow
      title="Ready to Scan"
      message="Hold your device near the NFC chip until the success screen appears"
      actions={{ primary: { label: 'Cancel', action: close } }}
    />
  ),
  'Thermostat error': (isVisible, close) => (
    <ErrorModal isVisible={isVisible} errorType="keepAlive" primaryAction={close} />
  ),
  // Either answer only closes the dialog; nothing is really left or disconnected in the gallery.
  Leave: (isVisible, close) => <CancelModal isVisible={isVisible} onClickYes={close} onClickNo={close} />,
  Disconnect: (isVisible, close) => (
    <CancelModal isVisible={isVisible} isDisconnect onClickYes={close} onClickNo={close} />
  ),
  'One line of text': (isVisible, close) => <NameDialog isVisible={isVisible} close={close} />,
  'Customer contact': (isVisible, close) => <NameDialog isVisible={isVisible} close={close} isContactModal />,
  Notice: (isVisible, close) => (
    <InputModal
      isVisible={isVisible}
      successToast
      showCloseButton
      closeAction={close}
      title="Report sent"
      message="Your customer will find it in the mailbox."
      captionText="It may take a few minutes."
    />
  ),
  'Dark card': (isVisible, close) => (
    <Modal isVisible={isVisible} onDismiss={close}>
      <ModalTitle>Close the job “Harmon, 218 Alder St”?</ModalTitle>
      <ModalActions>
        <Button label="Cancel" type={ButtonType.secondaryOnBlack} style={{ width: '46%' }} onPress={close} />
        <Button label="Close Job" style={{ width: '46%' }} onPress={close} />
      </ModalActions>
    </Modal>
  ),
  'Serial number': (isVisible, close) => <SerialNumberDialog isVisible={isVisible} close={close} />,
  'Spinner for three seconds': (isVisible) => <LoadingSpinner isVisible={isVisible} />,
  'Spinner with a text': (isVisible) => <WaitingModal isVisible={isVisible} message="Relearning Equipment" />,
};

type OwnDialogProps = { isVisible: boolean; close: () => void };

/**
 * Covers two variants of the input dialog, a name and a contact address. It stays mounted while
 * hidden, so `name` keeps its text between openings.
 */
function NameDialog({ isVisible, close, isContactModal }: OwnDialogProps & { isContactModal?: boolean }) {
  // Mirrors the typed text in order to check it. Up to 12 characters pass; the 13th brings the
  // error and disables Save. An empty name also disables Save but shows no error, so a fresh
  // dialog doesn't start with a complaint.
  const [name, setName] = useState('');
  return (
    <InputModal
      isVisible={isVisible}
      isContactModal={isContactModal}
      showCloseButton={isContactModal}
      closeAction={close}
      title={isContactModal ? 'Send the report' : 'Save to Favorite Settings'}
      message={isContactModal ? 'We send it to this address and keep no copy.' : 'Give these settings a name.'}
      placeholder={isContactModal ? 'Email' : 'Name'}
      onChange={setName}
      error={name.length > 12 ? 'At most 12 characters, please.' : ''}
      actions={{
        primary: { label: 'Save', action: close, disabled: !name || name.length > 12 },
        secondary: { label: 'Cancel', action: close },
      }}
    />
  );
}

/**
 * Plays the caller of `SerialNumberModal`, with one number that counts as found. Continue closes
 * on '4023A71862' and shows the error for any other text. The Scan button fills in that number
 * without a scanner, and more than 12 characters turn the loading bar on, just so that it can be
 * seen.
 */
function SerialNumberDialog({ isVisible, close }: OwnDialogProps) {
  const [serial, setSerial] = useState('');
  const [isWrong, setIsWrong] = useState(false);
  return (
    <SerialNumberModal
      isVisible={isVisible}
      value={serial}
      onChange={(text) => {
        setSerial(text);
        // The error belongs to the text that was submitted, so typing takes it away until Continue
        // checks again.
        setIsWrong(false);
      }}
      error={isWrong}
      loading={serial.length > 12}
      onPressScan={() => setSerial('4023A71862')}
      onContinue={() => (serial === '4023A71862' ? close() : setIsWrong(true))}
      onCancel={close}
    />
  );
}

export function DialogsSection() {
  // Holds the key of the open dialog. A single value means that two dialogs of the table are never
  // open together.
  const [open, setOpen] = useState('');
  const close = () => setOpen('');
  return (
    <>
      <Example title="Each opens a dialog">
        {Object.keys(dialogs).map((name) => (
          <Button
            key={name}
            label={name}
            type={ButtonType.secondary}
            fullWidth
            onPress={() => {
              setOpen(name);
              // The spinner entries ignore `close` and have no button, so this timer is what ends
              // them. It goes by the label: an entry renamed to start with another word would stay
              // open and block the screen.
              if (name.startsWith('Spinner')) setTimeout(close, 3000);
            }}
          />
        ))}
        {Object.entries(dialogs).map(([name, draw]) => (
          <Fragment key={name}>{draw(name === open, close)}</Fragment>
        ))}
      </Example>
      <Example title="Alerts">
        <Button
          label="Two at once"
          fullWidth
          onPress={() => {
            // Both alerts are requested in one press, so the second waits until this one is
            // closed. With no buttons given it is a notice, which a tap beside it or the back key
            // closes.
            showAlert('Bluetooth Disconnected', "Please turn on your device's Bluetooth and reconnect.");
            // Clear has a handler, even if an empty one, and that makes this a question: a tap
            // beside it does nothing, while the back key presses Cancel. Cancel is listed first
            // but drawn last, because the alert card moves cancel buttons to the end.
            showAlert('Clear the fault history?', 'It can’t be brought back.', [
              { text: 'Cancel', style: 'cancel' },
              { text: 'Clear', onPress: () => {} },
            ]);
          }}
        />
      </Example>
    </>
  );
}
