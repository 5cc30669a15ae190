import { useEffect, useState } from 'react';
import { useAppSelector } from '@/core/store/hooks';
import { getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { ErrorType } from '@/ui/dialogs/ErrorModal';
import { useTask } from '@/ui/helpers/useTask';
import { getThermostatDealerControlStatusSelector } from '../../thermostatSlice';
import { addDealerControl, getDealerControlStatus, linkError } from './dealerLink';

/** The stored status. The cloud is asked each time `isWanted` becomes true. */
export function useGetDealerControlStatus(isWanted: boolean) {
  useEffect(() => {
    if (isWanted) void getDealerControlStatus();
  }, [isWanted]);
  return useAppSelector(getThermostatDealerControlStatusSelector);
}

/** The link as a screen needs it, with the saved contact. An outcome is the name of the dialog that tells of it. */
export function useAddDealerControl(onOutcome: (outcome: 'success' | 'email' | 'addDealer') => void) {
  const { isRunning, run } = useTask();
  const [isEmailSent, setIsEmailSent] = useState(false);

  async function link() {
    try {
      const done = await addDealerControl({ email: getState().thermostat.contactEmail });
      setIsEmailSent(done.isEmailSent);
      onOutcome('success');
    } catch (error) {
      onOutcome((error as Error).message === linkError.email ? ErrorType.email : ErrorType.addDealer);
    }
  }

  return {
    isLinking: isRunning,
    link: () => run(link),
    successMessage: t(
      `thermostat.dealerSelection.${isEmailSent ? 'serviceDealerSuccessEmail' : 'serviceDealerSuccess'}`,
    ),
  };
}
