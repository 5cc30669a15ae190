import { useRef } from 'react';
import { bleCommand } from '@/core/constants/enums';
import { goHome } from '@/core/navigation/navigate';
import { getState } from '@/core/store/storeAccess';
import { CancelModal } from '@/ui/dialogs/CancelModal';
import { ErrorModal, ErrorType } from '@/ui/dialogs/ErrorModal';
import { LoadingSpinner } from '@/ui/dialogs/LoadingSpinner';
import { LinkFailure } from '../link/commandResult';
import { sendWhenFree } from '../link/sendWhenFree';
import { dismissSession } from '../link/session';
import { endRunningStage } from './stages/runningStage';
import { useDialog } from './useDialog';

/** No equipment is left running. A thermostat that refuses to stop it isn't left; a silent one holds nobody back. */
async function disconnect() {
  await endRunningStage().catch((error) => {
    if (error instanceof LinkFailure && error.kind === 'refused') throw error;
  });
  await sendWhenFree({ method: bleCommand.DISCONNECT });
}

/** The way out of the work with a thermostat: the question, the disconnect, and what follows when that fails. */
export function useLeaveThermostat(onStay?: () => void) {
  const dialog = useDialog<'question' | 'disconnecting' | 'failed'>();
  const destination = useRef(goHome);

  function goOn() {
    dialog.hide();
    // Whoever leaves anyway needn't hear that the link was lost.
    if (getState().thermostat.showKeepAliveErrorModal) void dismissSession();
    destination.current();
  }

  function leave() {
    dialog.show('disconnecting');
    disconnect().then(goOn, () => dialog.show('failed'));
  }

  function stay() {
    dialog.hide();
    onStay?.();
  }

  return {
    /** Goes on to `next` after the question and the disconnect, or at once when no thermostat is connected. */
    ask(next = goHome) {
      const { connectedPeripheral, isDisconnecting } = getState().thermostat;
      destination.current = next;
      if (connectedPeripheral && !isDisconnecting) dialog.show('question');
      else goOn();
    },
    /** Disconnects without the question. */
    leave,
    dialogs: (
      <>
        <CancelModal isVisible={dialog.shown === 'question'} isDisconnect onClickYes={leave} onClickNo={stay} />
        <LoadingSpinner isVisible={dialog.shown === 'disconnecting'} />
        <ErrorModal
          isVisible={dialog.shown === 'failed'}
          errorType={ErrorType.disconnect}
          primaryAction={() => dialog.showAfterPause('question')}
        />
      </>
    ),
  };
}
