import { t } from '@/core/texts/i18n';
import { statusOf } from '@/server/rest/requestFailure';
import { showAlert } from '@/ui/dialogs/alert';

const statusIn = (error: unknown) => statusOf(error as Parameters<typeof statusOf>[0]);

/** Whether no server answered, or one that is out of order or too busy. That says nothing about what was asked. */
export function hasNoAnswer(error: unknown) {
  if (!error) return false;
  const status = statusIn(error);
  return typeof status !== 'number' || status >= 500 || status === 408 || status === 429;
}

/** Nor does a server that turns the app away say whether a name or a company is known. */
export const hasNoVerdict = (error: unknown) =>
  hasNoAnswer(error) || (Boolean(error) && [401, 403].includes(Number(statusIn(error))));

export const showNoAnswer = () => void showAlert(t('global.errorMessage.title'), t('global.errorMessage.message'));
