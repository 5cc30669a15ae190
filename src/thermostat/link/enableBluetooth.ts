import { t } from '@/core/texts/i18n';
import { radio } from '@/platform/ble';
import { openAddress } from '@/platform/outsideLinks';
import { androidApiLevel } from '@/platform/permissions';
import { showAlert } from '@/ui/dialogs/alert';

/** An iPhone lets no app switch its radio on. */
function switchOn() {
  const asked = androidApiLevel() ? radio.enable() : openAddress('App-Prefs:Bluetooth');
  asked.catch((error) => showAlert(`${t('pleaseEnableBluetooth')} ${error}`));
}

/** Offers to switch Bluetooth on. */
export const enableBluetooth = () =>
  showAlert(t('bluetoothNeedsToBeOn'), t('wouldYouLikeToEnableBluetooth'), [
    { text: t('enable'), onPress: switchOn },
    { text: t('cancel'), style: 'cancel' },
  ]);
