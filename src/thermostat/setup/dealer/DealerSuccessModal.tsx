/*
 * Closes the dealer step with two buttons whose order depends on where the user came from. The
 * close handler runs before a button's action, so the address is out of the store before the
 * screen changes.
 */
import { ThermostatRoutes as Routes } from '@/core/navigation/routes';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { dispatch } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { setContactEmail } from '../../thermostatSlice';
import { SuccessDialog } from '../SuccessDialog';
import type { useLeaveThermostat } from '../useLeaveThermostat';

type Props = {
  isVisible: boolean;
  /**
   * Undefined after a "no", when there is no link to tell of.
   */
  message: string | undefined;
  /** The way back to the summary comes first then. */
  isFromThermostatSummary?: boolean;
  /**
   * Handed in by the screen, which draws this hook's dialogs. A second call of the hook here would
   * have a state of its own, apart from those dialogs.
   */
  thermostat: ReturnType<typeof useLeaveThermostat>;
  onClose: () => void;
};

/** "Installation complete". */
export function DealerSuccessModal({ isFromThermostatSummary, thermostat, onClose, ...dialog }: Props) {
  const navigation = useAppNavigation();
  // This screen closes: a sign-in form mustn't wait beneath the summary with its password.
  const toSummary = () => navigation.popTo(Routes.ThermostatSummary);

  // After the set-up, Done leaves directly; from the summary, the way home goes through ask.
  const buttons = isFromThermostatSummary
    ? {
        primary: { label: t('thermostat.returnSysSummary'), action: toSummary },
        secondary: { label: t('thermostat.thermostatSummary.homeScreen'), action: thermostat.ask },
      }
    : {
        primary: { label: t('modals.buttonLabel.done'), action: thermostat.leave },
        secondary: { label: t('thermostat.dealerSelection.reviewSystem'), action: toSummary },
      };

  return (
    <SuccessDialog
      {...dialog}
      {...buttons}
      title={t('thermostat.dealerSelection.installSuccess')}
      onClose={() => {
        dispatch(setContactEmail(''));
        onClose();
      }}
    />
  );
}
