import { t } from '@/core/texts/i18n';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { Modal, ModalActions, ModalTitle } from '@/ui/dialogs/Modal';

type Props = { favorite: string; onClickYes: () => void; onClickNo: () => void };

/** Asks before a favorite is deleted. */
export const DeleteFavoriteDialog = ({ favorite, onClickYes, onClickNo }: Props) => (
  <Modal isVisible onDismiss={onClickNo}>
    <ModalTitle align="center">
      {t('nfc.favoriteScreen.modalTitle')}
      {'\n'}
      {favorite}
    </ModalTitle>
    <ModalActions>
      <Button
        type={ButtonType.secondaryOnBlack}
        label={t('nfc.favoriteScreen.modalCancel')}
        onPress={onClickNo}
        style={{ width: '46%' }}
      />
      <Button label={t('nfc.favoriteScreen.modalYes')} onPress={onClickYes} style={{ width: '46%' }} />
    </ModalActions>
  </Modal>
);
