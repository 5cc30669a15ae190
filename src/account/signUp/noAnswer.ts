import { t } from '@/core/texts/i18n';
import { showAlert } from '@/ui/dialogs/alert';

/** Whether a request failed because no server answered. That says nothing about what was asked. */
export const hasNoAnswer = (error: unknown) =>
  ['FETCH_ERROR', 'TIMEOUT_ERROR'].includes(String((error as { status?: unknown } | undefined)?.status));

export const showNoAnswer = () => showAlert(t('global.errorMessage.title'), t('global.errorMessage.message'));
