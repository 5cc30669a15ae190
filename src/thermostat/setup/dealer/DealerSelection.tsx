/*
 * Asks for a yes or no and follows it through a chain of dialogs, of which one at a time is shown.
 * A "no" goes straight to the success dialog. A "yes" asks for the contact address first and then
 * links the thermostat, or sends a signed-out user to the sign-in. The linking hook gets the same
 * show function as the buttons, so its outcome appears in these dialogs as well.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { AccountRoutes, ThermostatRoutes as Routes } from '@/core/navigation/routes';
import { dispatch } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { auth } from '@/server/signIn/useAuth';
import { ErrorModal } from '@/ui/dialogs/ErrorModal';
import { LoadingSpinner } from '@/ui/dialogs/LoadingSpinner';
import { setContactEmail } from '../../thermostatSlice';
import { ConfigFooter } from '../ConfigFooter';
import { OptionCards } from '../OptionCards';
import { useBack } from '../useBack';
import { useDialog } from '../useDialog';
import { useLeaveThermostat } from '../useLeaveThermostat';
import { WizardPage } from '../WizardPage';
import { ContactDialog } from './ContactDialog';
import { DealerSuccessModal } from './DealerSuccessModal';
import { isContactAddress } from './emailAddress';
import { useAddDealerControl } from './useDealerLink';

const texts = 'thermostat.dealerSelection';

/** The last step: whether the technician's company looks after this thermostat. */
export function DealerSelection({ navigation, route }: ScreenProps<typeof Routes.DealerSelection>) {
  const { isFromThermostatSummary = false } = route.params ?? {};
  // Stays undefined until a card is tapped, which keeps the main button disabled. Later it also
  // decides whether the success dialog carries the link's message.
  const [answer, setAnswer] = useState<'yes' | 'no'>();
  // The last three names share the error dialog. After 'validateMail' and 'email' its button
  // returns to the contact question, while after 'addDealer' it only closes.
  const dialog = useDialog<'contact' | 'success' | 'validateMail' | 'email' | 'addDealer'>();
  const { shown } = dialog;
  const { isLinking, link, successMessage } = useAddDealerControl(dialog.show);
  const thermostat = useLeaveThermostat();
  // From the summary, back goes to that route by name and not to whatever screen lies beneath this
  // one.
  useBack(() => (isFromThermostatSummary ? navigation.navigate(Routes.ThermostatSummary) : navigation.goBack()));

  // A typed address and a skipped one both end here. Skipping passes an empty text, which replaces
  // an address that an earlier try left in the store.
  function linkWith(email: string) {
    dialog.hide();
    // This has to come before the branch: neither link nor the sign-in route is handed the
    // address, so the store is the only place where this function leaves it.
    dispatch(setContactEmail(email));
    if (auth.isloggedIn()) link();
    else navigation.navigate(AccountRoutes.SignIn, { isFromDealerSelection: true });
  }

  return (
    <WizardPage
      title={t(`${texts}.title`)}
      subTitle={t(`${texts}.description`)}
      progress={90}
      isFromThermostatSummary={isFromThermostatSummary}
      footer={
        <ConfigFooter
          disabled={!answer}
          isDisconnect
          onNext={() => dialog.show(answer === 'yes' ? 'contact' : 'success')}
          onCancel={thermostat.ask}
        />
      }
    >
      <OptionCards
        options={(['yes', 'no'] as const).map((value) => ({
          value,
          label: t(`${texts}.${value}`),
          description: t(`${texts}.${value}Text`),
        }))}
        value={answer}
        onChange={setAnswer}
      />

      {shown === 'contact' && (
        <ContactDialog
          onSave={(text) => (isContactAddress(text) ? linkWith(text) : dialog.showAfterPause('validateMail'))}
          onSkip={() => linkWith('')}
          onClose={dialog.hide}
        />
      )}
      <LoadingSpinner isVisible={isLinking} />
      <ErrorModal
        isVisible={shown === 'validateMail' || shown === 'email' || shown === 'addDealer'}
        errorType={shown}
        primaryAction={() => (shown === 'addDealer' ? dialog.hide() : dialog.showAfterPause('contact'))}
      />
      <DealerSuccessModal
        isVisible={shown === 'success'}
        message={answer === 'yes' ? successMessage : undefined}
        isFromThermostatSummary={isFromThermostatSummary}
        thermostat={thermostat}
        onClose={dialog.hide}
      />
      {thermostat.dialogs}
    </WizardPage>
  );
}
