import { type NfcStatusModal, setStatusModal } from '../../app/store/slices/nfcSlice';
import { dispatch } from '../../app/store/storeAccess';
import { hideStatusModal } from '../nfc/askYesOrNo';

type Question = {
  type: NfcStatusModal['type'];
  message: string;
  yes: string;
  onYes?: () => void;
  no?: string;
};

/** Says or asks something in the dialog that the NFC flows share. Each answer closes it. */
export const showQuestion = ({ type, message, yes, onYes, no }: Question) =>
  dispatch(
    setStatusModal({
      isVisible: true,
      type,
      title: undefined,
      message,
      actions: {
        primary: {
          label: yes,
          action: () => {
            hideStatusModal();
            onYes?.();
          },
        },
        secondary: no ? { label: no, action: hideStatusModal } : undefined,
      },
    }),
  );
