import { useAppSelector } from '@/core/store/hooks';
import { StatusModal } from '@/ui/dialogs/StatusModal';

/** The dialog that the NFC flows show over any screen, as they ask for it in the store. */
export function NfcModal() {
  const { type, ...dialog } = useAppSelector((state) => state.nfc.statusModal);
  return <StatusModal {...dialog} modalType={type} />;
}
