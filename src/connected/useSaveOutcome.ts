import { useEffect, useRef } from 'react';
import { getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { selectedProperty } from '@/server/connectedSystems/selectors';
import { auth } from '@/server/signIn/useAuth';
import { showAlert } from '@/ui/dialogs/alert';
import { customerNameOf } from './customerName';

/** Somebody who has signed in meanwhile isn't told. */
function tellWhoeverLeft(isSaved: boolean, whose: string, userId: string | undefined) {
  if (!auth.isloggedIn() || getState().user.userDetails?.userId !== userId) return;
  if (isSaved) showAlert(t('configuration.savedMsg'), whose);
  else showAlert(t('modals.title.failedToSaveChanges'), `${t('modals.message.changesCouldNotBeSaved')}\n\n${whose}`);
}

/**
 * Gives what to call when a save begins, and that gives what to call when it has ended. The screen shows the outcome.
 * To whoever has left it, it is told above whatever is open by then, with the names of product and customer.
 */
export function useSaveOutcome<Outcome extends string>(
  productName: string | undefined,
  show: (outcome?: Outcome) => void,
) {
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  return () => {
    show(undefined);
    const state = getState();
    const home = selectedProperty(state);
    const whose = [productName, home && customerNameOf(home)].filter(Boolean).join('\n');
    const userId = state.user.userDetails?.userId;
    return (outcome: Outcome) => {
      if (isOpen.current) show(outcome);
      else tellWhoeverLeft(outcome === 'saved', whose, userId);
    };
  };
}
