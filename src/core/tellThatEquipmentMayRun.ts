import { showAlert } from '@/ui/dialogs/alert';
import { t } from './texts/i18n';

/**
 * For a stage test that was left, or has ended, while the equipment hadn't agreed to stop. `next` is what can be done
 * about it: a function tries again from within the notice. Gives what takes the notice away once the equipment agrees.
 */
export function tellThatEquipmentMayRun(next: 'reconnect' | 'check' | (() => void), onRead?: () => void) {
  const canRetry = typeof next === 'function';
  const advice = t(`equipmentMayRun.advice.${canRetry ? 'retry' : next}`);
  return showAlert(t('equipmentMayRun.title'), `${t('equipmentMayRun.message')} ${advice}`, [
    ...(canRetry ? [{ text: t('modals.buttonLabel.retry'), onPress: next }] : []),
    { text: t('modals.buttonLabel.ok'), style: 'cancel', onPress: onRead },
  ]);
}
