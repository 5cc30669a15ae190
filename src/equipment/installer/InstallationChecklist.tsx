/*
 * Shows the list of checks in a dialog, with a checkbox to put the reminder off. The tick is only
 * local until the button is pressed; then the present moment goes to the store and the dialog
 * closes. Backdrop and back close it without storing anything.
 */
import { DateTime } from 'luxon';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useAppDispatch } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { Button } from '@/ui/buttons/Button';
import { DialogCard } from '@/ui/dialogs/DialogCard';
import { Dialog } from '@/ui/dialogs/DialogLayer';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { Text } from '@/ui/Text';
import { NFCTierLevel } from '../board/maps/boardTables';
import { setNfcDeferment } from '../board/nfcDefermentSlice';

/**
 * `onClose` is called on every way out, after the button as well as after backdrop and back, and
 * isn't told which one it was.
 */
type Props = { boardTier: number; isVisible: boolean; onClose: () => void };

/** What has to be checked on the furnace before an installation is complete. */
export function InstallationChecklist({ boardTier, isVisible, onClose }: Props) {
  const dispatch = useAppDispatch();
  // Belongs to this component and not to the dialog's content, so hiding the dialog through
  // `isVisible` doesn't clear the tick while the component stays mounted.
  const [isDeferred, setIsDeferred] = useState(false);
  // These two texts are lists, not single strings: each entry becomes a bullet. The entry is also
  // its React key, so the entries of a list have to differ from each other.
  const checks = t(
    boardTier === NFCTierLevel.deluxe ? 'nfc.successModal.instructionsDeluxeTier' : 'nfc.successModal.instructions',
  );

  const confirm = () => {
    // Stored as ISO text, which `SuccessScreen` parses again to see how long ago it was. It must
    // happen before `onClose`, since the caller may leave the screen there. Without a tick, an
    // earlier moment stays in the store as it is.
    if (isDeferred) dispatch(setNfcDeferment(DateTime.now().toISO()));
    onClose();
  };

  return (
    <Dialog isVisible={isVisible} onBackdropPress={onClose} onBack={onClose}>
      <DialogCard
        label={t('nfc.successModal.title')}
        footer={<Button label={t('nfc.successModal.ok')} style={styles.button} onPress={confirm} />}
      >
        <Image source={require('@/shared/assets/images/common/nfcChecklist.png')} style={styles.picture} />
        <Text size="h3" face="bold" align="center">
          {t('nfc.successModal.title')}
        </Text>
        <View style={styles.checks}>
          {checks.map((check) => (
            <View key={check} style={styles.check}>
              <Text size="h4" leading="label">
                •
              </Text>
              <Text size="h4" leading="label" style={styles.words}>
                {check}
              </Text>
            </View>
          ))}
          <Text size="h4" leading="label" style={styles.details}>
            {t('nfc.successModal.details')}
          </Text>
          <Checkbox label={t('nfc.successModal.defer')} checked={isDeferred} onPress={setIsDeferred} />
        </View>
      </DialogCard>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  picture: { width: 112, height: 112, resizeMode: 'contain' },
  checks: { alignSelf: 'stretch', gap: 8 },
  check: { flexDirection: 'row', gap: 8 },
  words: { flex: 1 },
  details: { marginVertical: 8 },
  button: { minWidth: 180 },
});
