import { useState } from 'react';
import { goBack } from '@/core/navigation/navigate';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { ErrorModal } from '@/ui/dialogs/ErrorModal';
import { LoadingSpinner } from '@/ui/dialogs/LoadingSpinner';
import { useTask } from '@/ui/helpers/useTask';
import { getThermostatShowKeepAliveErrorModalSelector } from '../thermostatSlice';

type Task = () => Promise<unknown>;
type Failure = { kind: 'read' | 'write'; retry?: () => void };

/**
 * Runs a screen's reads and writes, one at a time. `dialogs` are the spinner and the error; a screen that shows the wait
 * by itself passes `hasSpinner: false`.
 */
export function useThermostatTask({ hasSpinner = true } = {}) {
  const { isRunning, run } = useTask();
  const [failure, setFailure] = useState<Failure>();
  // A lost link has its own dialog, and trying again wouldn't help.
  const isLost = useAppSelector(getThermostatShowKeepAliveErrorModalSelector);

  const attempt = (task: Task, ifFailed: Failure) =>
    run(async () => {
      try {
        await task();
      } catch {
        setFailure(ifFailed);
      }
    });

  function close() {
    setFailure(undefined);
    failure?.retry?.();
  }

  function giveUp() {
    setFailure(undefined);
    goBack();
  }

  const readWithRetry = (task: Task): unknown => attempt(task, { kind: 'read', retry: () => readWithRetry(task) });

  return {
    isRunning,
    read: (task: Task) => attempt(task, { kind: 'read' }),
    /** For a screen that is of no use without the read: the error offers to start it again, or to go back. */
    readWithRetry,
    write: (task: Task) => attempt(task, { kind: 'write' }),
    dialogs: (
      <>
        <LoadingSpinner isVisible={hasSpinner && isRunning} />
        <ErrorModal
          isVisible={failure !== undefined && !isLost}
          errorType={failure?.kind}
          primaryButtonLabel={failure?.retry && t('modals.buttonLabel.retry')}
          primaryAction={close}
          secondary={failure?.retry && { label: t('thermostat.cancel'), action: giveUp }}
        />
      </>
    ),
  };
}
