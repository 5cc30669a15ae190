/**
 * The saves to customers' equipment that are under way. What was sent can still arrive, whatever has become of its
 * screen, so a product takes the next save only when the last one has ended.
 */
import { useEffect, useSyncExternalStore } from 'react';
import { inTime } from '@/core/inTime';
import { useAppSelector } from '@/core/store/hooks';
import { getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { selectedProperty, selectedSystem } from '@/server/connectedSystems/selectors';
import type { SaveOutcome } from '@/server/connectedSystems/sendChange';
import { ask, questions } from '@/server/connectedSystems/systemData';
import { auth } from '@/server/signIn/useAuth';
import { showAlert } from '@/ui/dialogs/alert';
import { useIsOpen } from '@/ui/helpers/useIsOpen';
import { customerNameOf } from './customerName';

type Screen = {
  /** Reads the product's settings again. Never rejects. */
  look?: () => Promise<unknown>;
  /** Tells how the save went; nothing when one begins. */
  show: (outcome?: SaveOutcome) => void;
};

type Report = keyof typeof questions;

/** Milliseconds until the cloud shows a change that it has accepted. Asked sooner, it still tells the old values. */
const cloudLag = 1500;

/** How long the second look may hold up the outcome. */
const patience = 5000;

/** What is being sent, in words, and the screen that is open. Both by product. */
const running = new Map<string, string | undefined>();
const screens = new Map<string, Screen>();
const watchers = new Set<() => void>();

function watch(onChange: () => void) {
  watchers.add(onChange);
  return () => void watchers.delete(onChange);
}

function keep(product: string, sent?: string) {
  running.set(product, sent);
  for (const tell of watchers) tell();
}

/** After a failure: the thermostat may have gone offline, and then the screen should say so. */
export const checkConnection = () => void ask(questions.wallControlStatus).catch(() => {});

/** Whatever came of the save: the house may have followed. Where a request fails, the last report stays. */
async function lookAgain(product: string, systemId: string, reports: Report[]) {
  await new Promise((done) => setTimeout(done, cloudLag));
  // By then another system may be open, whose report is none of this.
  const wanted = getState().orbis.systemId === systemId ? reports : [];
  const answers = wanted.map((name) => ask(questions[name] as typeof questions.systems));
  await inTime(patience, Promise.allSettled([screens.get(product)?.look?.(), ...answers])).catch(() => {});
}

function tellWhoeverLeft(outcome: SaveOutcome, what: string) {
  if (outcome === 'saved') showAlert(t('configuration.savedMsg'), what);
  else if (outcome === 'unconfirmed')
    showAlert(t('modals.title.changesNotConfirmed'), `${t('modals.message.changesNotConfirmed')}\n\n${what}`);
  else showAlert(t('modals.title.failedToSaveChanges'), `${t('modals.message.changesCouldNotBeSaved')}\n\n${what}`);
}

/**
 * For the screen of one product of the selected system: `sent` is there while a save is under way, also one that began
 * on an earlier screen. The outcome shows on whatever screen the product has by then. To whoever has left, it is told
 * above everything else.
 */
export function useSaves(type: string, productName: string | undefined, screen: Screen) {
  const product = useAppSelector(({ orbis }) => `${orbis.systemId} ${type}`);
  const sent = useSyncExternalStore(watch, () => running.get(product));
  const isOpen = useIsOpen();

  // Anew with each drawing: its functions act on what is shown.
  useEffect(() => {
    screens.set(product, screen);
    return () => void screens.delete(product);
  });

  /** `send` never rejects. `reports` are what other screens show of the product. */
  async function save(changes: string, send: () => Promise<SaveOutcome>, ...reports: Report[]) {
    if (running.get(product) !== undefined) return;
    const state = getState();
    const user = auth.presentUser();
    const home = selectedProperty(state);
    const whose = [productName, selectedSystem(state)?.systemName, home && customerNameOf(home)];

    screen.show();
    keep(product, changes);
    const outcome = await send();
    const looked = lookAgain(product, state.orbis.systemId, reports);
    // Whoever is still there sees what was accepted. A later screen, and who is asked to check, need what the house holds.
    if (!isOpen() || outcome === 'unconfirmed') await looked;
    keep(product);
    const open = screens.get(product);
    if (open) open.show(outcome);
    // Somebody who has signed in meanwhile isn't told.
    else if (auth.presentUser() === user) tellWhoeverLeft(outcome, `${changes}\n\n${whose.filter(Boolean).join('\n')}`);
  }

  return { sent, save };
}
