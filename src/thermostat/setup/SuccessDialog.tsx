/*
 * Shows a status dialog as a success and wraps its buttons so that they close it.
 */
import { ModalType, StatusModal, type StatusModalActions } from '@/ui/dialogs/StatusModal';

type Props = StatusModalActions & { isVisible: boolean; title?: string; message?: string; onClose: () => void };

/** The end of a step. Each button closes it before it acts. */
export function SuccessDialog({ primary, secondary, onClose, ...dialog }: Props) {
  const closing = (button: Props['primary']) =>
    button && {
      label: button.label,
      action() {
        // Closing first keeps the close from undoing what the action shows next. A button that
        // wasn't given stays undefined.
        onClose();
        button.action();
      },
    };
  return (
    <StatusModal
      {...dialog}
      modalType={ModalType.success}
      actions={{ primary: closing(primary), secondary: closing(secondary) }}
    />
  );
}
