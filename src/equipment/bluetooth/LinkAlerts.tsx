/*
 * Shows an alert for each link problem reported while `LinkAlerts` is mounted; the component
 * itself draws nothing. Where the alert has a button, pressing it ends the session and goes to the
 * home screen.
 */
import { useEffect } from 'react';
import { goHome } from '@/core/navigation/navigate';
import { t } from '@/core/texts/i18n';
import { showAlert } from '@/ui/dialogs/alert';
import { hideStatusModal } from '../board/statusModal';
import { type LinkProblem, watchLinkProblems } from './transport/linkProblems';
import { TRModule2 } from './transport/TRModule2';

/**
 * Title and message for each problem. `tell` looks them up by `LinkProblem`, so a new kind needs
 * an entry here.
 */
const texts = {
  linkLost: ['bluetooth.disconnectedModal.title', 'bluetooth.disconnectedModal.hardwareMessage'],
  bluetoothOff: ['bluetooth.disconnectedModal.title', 'bluetooth.disconnectedModal.deviceMessage'],
  notCompatible: ['bluetooth.btmIncompatibleError.title', 'bluetooth.btmIncompatibleError.subTitle'],
  locationOff: ['modals.title.locationDisabled', 'bluetooth.locationDisabled'],
} as const;

function tell(problem: LinkProblem) {
  const leave = () => {
    if (problem === 'bluetoothOff') TRModule2.hasHandledStateChange = false;
    TRModule2.onDisconnect?.();
    hideStatusModal();
    goHome();
  };
  const [title, message] = texts[problem];
  // With location off, `leave` isn't offered, so the alert neither calls `onDisconnect` nor
  // changes the screen.
  const buttons = problem === 'locationOff' ? [] : [{ text: t('bluetooth.disconnectedModal.ok'), onPress: leave }];
  showAlert(t(title), t(message), buttons, { dismissable: false });
}

/** Tells the user when the link to a module breaks, whichever screen is open. */
export function LinkAlerts() {
  useEffect(() => watchLinkProblems(tell), []);
  return null;
}
