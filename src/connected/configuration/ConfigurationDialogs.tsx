/*
 * Turns one message into what the user sees: nothing, a bar, or a modal with a single OK button.
 * The parent owns the message, and both bars and modals report back through onClose, where the
 * parent has to clear it.
 */
import { t } from '@/core/texts/i18n';
import { ModalType, StatusModal } from '@/ui/dialogs/StatusModal';
import { Toast } from '@/ui/layout/Toast';

const { error } = ModalType;

/**
 * Each entry is modal type, title key, message key, in the order in which they are unpacked below.
 * The keys also feed the Message type, so an entry added here becomes a valid message at once.
 */
const dialogs = {
  warning: [ModalType.default, 'modals.title.warning', 'modals.message.warning'],
  noConnection: [error, 'configuration.errModalTitle', 'configuration.errModalText'],
  disconnected: [error, 'modals.title.failedConnection', 'modals.message.connectionCouldNotBeStablished'],
  unacknowledged: [error, 'modals.title.failedToSaveChanges', 'modals.message.changesCouldNotBeSaved'],
  unconfirmed: [error, 'modals.title.changesNotConfirmed', 'modals.message.changesNotConfirmed'],
} as const;

/** What a configuration screen has to tell. A new message takes the place of the one before. */
export type Message = keyof typeof dialogs | 'connected' | 'saved' | 'failed';

/** Stands below the page, since three of the messages are bars. */
export function ConfigurationDialogs({ message, onClose }: { message: Message | undefined; onClose: () => void }) {
  if (!message) return null;
  // The key makes React mount a new bar when one message follows another, so nothing carries over
  // from the bar before.
  if (message === 'failed') {
    return <Toast key={message} tone="failure" icon="Alert" text={t('configuration.failedSave')} onHide={onClose} />;
  }
  if (message === 'saved' || message === 'connected') {
    const text = t(message === 'saved' ? 'configuration.savedMsg' : 'configuration.connectionSuccessMsg');
    return <Toast key={message} text={text} onHide={onClose} />;
  }
  // The three bar messages have returned by now, so what is left is a key of the table.
  const [modalType, title, text] = dialogs[message];
  return (
    <StatusModal
      isVisible
      modalType={modalType}
      title={t(title)}
      message={t(text)}
      actions={{ primary: { label: t('modals.buttonLabel.ok'), action: onClose } }}
    />
  );
}
