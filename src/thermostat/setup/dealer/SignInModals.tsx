/*
 * Leads a dealer link from the question to its result through a single `shown` value, which
 * decides which modal is visible. The parent starts the flow through the ref. `link` then runs the
 * request, and the hook reports the outcome by name into the same value. The dialogs for leaving
 * the thermostat are drawn alongside, and the callback given to them brings up the success dialog.
 */
import { type Ref, useImperativeHandle } from 'react';
import { ThermostatRoutes as Routes } from '@/core/navigation/routes';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { t } from '@/core/texts/i18n';
import { auth } from '@/server/signIn/useAuth';
import { ErrorModal } from '@/ui/dialogs/ErrorModal';
import { LoadingSpinner } from '@/ui/dialogs/LoadingSpinner';
import { SuccessDialog } from '../SuccessDialog';
import { useArrival } from '../useArrival';
import { useDialog } from '../useDialog';
import { useLeaveThermostat } from '../useLeaveThermostat';
import { DealerSuccessModal } from './DealerSuccessModal';
import { useAddDealerControl, useGetDealerControlStatus } from './useDealerLink';

/** What the sign-in screen calls once the technician is signed in. */
export type AfterSignIn = () => unknown;

type Props = {
  ref: Ref<AfterSignIn>;
  /** The technician is asked before the link. Otherwise he has just asked for it, at the end of the set-up. */
  isFromThermostatSummary: boolean;
};

/** The dealer link on a sign-in screen that a thermostat's set-up has opened. */
export function SignInModals({ ref, isFromThermostatSummary }: Props) {
  const navigation = useAppNavigation();
  const dialog = useDialog<'associate' | 'success' | 'email' | 'addDealer'>();
  const { shown } = dialog;
  // The outcomes have the same names as the dialogs, so `dialog.show` can serve as the callback
  // unchanged.
  const { isLinking, link, successMessage } = useAddDealerControl(dialog.show);
  const thermostat = useLeaveThermostat(() => dialog.showAfterPause('success'));
  const offerLink = () => dialog.show('associate');

  // The handle is itself a function. From the summary, the parent's call only opens the question;
  // otherwise it starts the link at once.
  useImperativeHandle(ref, () => (isFromThermostatSummary ? offerLink : link));
  // A technician who arrives already signed in gets the question without a call through the ref.
  useArrival(() => isFromThermostatSummary && auth.isloggedIn() && offerLink());
  // Asking while the question is open lets `link` find a stored status, so it need not wait for
  // one first.
  useGetDealerControlStatus(shown === 'associate');

  function backToDealerSelection() {
    dialog.hide();
    navigation.navigate(Routes.DealerSelection, { isFromThermostatSummary: true });
  }

  return (
    <>
      <SuccessDialog
        isVisible={shown === 'associate'}
        title={t('thermostat.dealerSelection.signInSucess')}
        onClose={dialog.hide}
        primary={{ label: t('thermostat.dealerSelection.associateDevice'), action: link }}
        secondary={{ label: t('thermostat.cancel'), action: () => navigation.navigate(Routes.ThermostatSummary) }}
      />
      <LoadingSpinner isVisible={isLinking} />
      <ErrorModal
        isVisible={shown === 'email' || shown === 'addDealer'}
        errorType={shown}
        primaryButtonLabel={isFromThermostatSummary ? t('thermostat.connectionError.tryAgain') : undefined}
        primaryAction={isFromThermostatSummary ? offerLink : backToDealerSelection}
      />
      <DealerSuccessModal
        isVisible={shown === 'success'}
        message={successMessage}
        thermostat={thermostat}
        onClose={dialog.hide}
      />
      {thermostat.dialogs}
    </>
  );
}
