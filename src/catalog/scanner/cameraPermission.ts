import { t } from '@/core/texts/i18n';
import { deviceInfo } from '@/platform/deviceInfo';
import { hasCamera, openSettings, requestCamera } from '@/platform/permissions';
import { showAlert } from '@/ui/dialogs/alert';

/** The way through the settings is Android's, so elsewhere only the first sentence is said. */
export function cameraRefusedMessage() {
  const message = t('home.barcode.cameraPermissionDescription');
  return deviceInfo.systemName === 'Android' ? message : message.slice(0, message.indexOf('.') + 1);
}

const explainRefusal = () =>
  new Promise<void>((answered) => {
    showAlert(t('home.barcode.cameraPermissionTitle'), cameraRefusedMessage(), [
      {
        text: t('global.goToSettings'),
        onPress: () => {
          openSettings();
          answered();
        },
      },
      { text: t('global.dismiss'), onPress: answered, style: 'cancel' },
    ]);
  });

async function request() {
  // A question that fails can't be told from a refusal by the user, nor helped in another way.
  const isAllowed = (await hasCamera().catch(() => false)) || (await requestCamera().catch(() => false));
  if (!isAllowed) await explainRefusal();
  return isAllowed;
}

let running: Promise<boolean> | undefined;

/**
 * Whether the camera may be used. Asks where that is open, and explains a refusal. The phone's question sends the app
 * to the background for a moment: who asks again then gets the answer of the question that is already there.
 */
export function requestCameraPermissionsIfNeeded() {
  running ??= request().finally(() => {
    running = undefined;
  });
  return running;
}
