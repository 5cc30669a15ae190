import { getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { selectedProperty, selectedSystem } from '@/server/connectedSystems/selectors';
import { auth } from '@/server/signIn/useAuth';
import { showAlert } from '@/ui/dialogs/alert';
import { useIsOpen } from '@/ui/helpers/useIsOpen';
import { customerNameOf } from './customerName';

type Save = { whose: string; key: string; userDetails: unknown };

/** The last save of the same changes to the same product, while it is under way. */
const latest = new Map<string, Save>();

/** Somebody who has signed in meanwhile isn't told, and who has sent the same again knows that the first try failed. */
function tellWhoeverLeft(save: Save, isSaved: boolean) {
  const { whose, key, userDetails } = save;
  if (!auth.isloggedIn() || getState().user.userDetails !== userDetails) return;
  if (isSaved) showAlert(t('configuration.savedMsg'), whose);
  else if (latest.get(key) === save)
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
  const isOpen = useIsOpen();

  return (changes: object) => {
    show(undefined);
    const state = getState();
    const home = selectedProperty(state);
    const names = [productName, selectedSystem(state)?.systemName, home && customerNameOf(home)];
    const whose = names.filter(Boolean).join('\n');
    const key = `${whose}\n${JSON.stringify(changes)}`;
    const save = { whose, key, userDetails: state.user.userDetails };
    latest.set(key, save);
    return (outcome: Outcome) => {
      if (isOpen()) show(outcome);
      else tellWhoeverLeft(save, outcome === 'saved');
      if (latest.get(key) === save) latest.delete(key);
    };
  };
}
