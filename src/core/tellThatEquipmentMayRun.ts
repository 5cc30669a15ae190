import { type AlertButton, showAlert } from '@/ui/dialogs/alert';
import { t } from './texts/i18n';

/**
 * For a stage test that was left, or has ended, while the equipment hadn't agreed to stop. `next` is what can be done
 * about it: a function tries again from within the notice.
 */
export function tellThatEquipmentMayRun(next: 'reconnect' | 'check' | (() => void)) {
  const canRetry = typeof next === 'function';
  const advice = t(`equipmentMayRun.advice.${canRetry ? 'retry' : next}`);
  const buttons: AlertButton[] = canRetry
    ? [
        { text: t('modals.buttonLabel.retry'), onPress: next },
        { text: t('modals.buttonLabel.ok'), style: 'cancel' },
      ]
    : [];
  showAlert(t('equipmentMayRun.title'), `${t('equipmentMayRun.message')} ${advice}`, buttons);
}
