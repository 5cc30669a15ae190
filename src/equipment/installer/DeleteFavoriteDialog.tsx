/*
 * Shows the favorite's name with a yes and a no button and leaves the deletion itself to the
 * caller.
 */
import { View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { Modal, ModalActions, ModalTitle } from '@/ui/dialogs/Modal';
import { Text } from '@/ui/Text';

/**
 * Dismissing the modal counts as no, through the same `onClickNo`. Neither answer hides the dialog
 * by itself: `isVisible` is fixed, so it stays until the caller stops drawing it.
 */
type Props = { favorite: string; onClickYes: () => void; onClickNo: () => void };

/** Asks before a favorite is deleted. */
export const DeleteFavoriteDialog = ({ favorite, onClickYes, onClickNo }: Props) => (
  <Modal isVisible onDismiss={onClickNo}>
    <View>
      <ModalTitle align="center">{t('nfc.favoriteScreen.modalTitle')}</ModalTitle>
      <Text size="h4" color="white" align="center" leading="paragraph" numberOfLines={3}>
        {favorite}
      </Text>
    </View>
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
