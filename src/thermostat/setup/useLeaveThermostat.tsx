import { useRef } from 'react';
import { bleCommand } from '@/core/constants/enums';
import { goHome } from '@/core/navigation/navigate';
import { getState } from '@/core/store/storeAccess';
import { CancelModal } from '@/ui/dialogs/CancelModal';
import { ErrorModal, ErrorType } from '@/ui/dialogs/ErrorModal';
import { LoadingSpinner } from '@/ui/dialogs/LoadingSpinner';
import { sendWhenFree } from '../link/sendWhenFree';
import { dismissSession } from '../link/session';
import { useDialog } from './useDialog';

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
    sendWhenFree({ method: bleCommand.DISCONNECT }).then(goOn, () => dialog.show('failed'));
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
