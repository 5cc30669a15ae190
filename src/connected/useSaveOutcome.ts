import { useEffect, useRef } from 'react';
import { getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { selectedProperty, selectedSystem } from '@/server/connectedSystems/selectors';
import { auth } from '@/server/signIn/useAuth';
import { showAlert } from '@/ui/dialogs/alert';
import { customerNameOf } from './customerName';

type Save = { whose: string; userId: string | undefined };

/** The last save that was begun for each product. */
const latest = new Map<string, Save>();

/** Somebody who has signed in meanwhile isn't told, and who has saved again knows already that the first try failed. */
function tellWhoeverLeft(save: Save, isSaved: boolean) {
  const { whose, userId } = save;
  if (!auth.isloggedIn() || getState().user.userDetails?.userId !== userId) return;
  if (isSaved) showAlert(t('configuration.savedMsg'), whose);
  else if (latest.get(whose) === save)
    showAlert(t('modals.title.failedToSaveChanges'), `${t('modals.message.changesCouldNotBeSaved')}\n\n${whose}`);
}

/**
 * Gives what to call when a save begins, and that gives what to call when it has ended. The screen shows the outcome.
 * To whoever has left it, it is told above whatever is open by then, with the names of product, system and customer.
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
    const names = [productName, selectedSystem(state)?.systemName, home && customerNameOf(home)];
    const whose = names.filter(Boolean).join('\n');
    const save = { whose, userId: state.user.userDetails?.userId };
    latest.set(whose, save);
    return (outcome: Outcome) => {
      if (isOpen.current) show(outcome);
      else tellWhoeverLeft(save, outcome === 'saved');
    };
  };
}
