/*
 * Asks for a press of the fan button and follows `useIdentify`, whose `step` decides between the
 * spinner and the error dialogs. An identified thermostat is handed to `finish`. The header
 * button, the hardware key and both error dialogs all lead to `disconnect`, so the user doesn't
 * leave with the link still open.
 */
import { useLayoutEffect } from 'react';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { GoBackButton } from '@/core/navigation/screenOptions';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { ErrorModal, ErrorType } from '@/ui/dialogs/ErrorModal';
import { LoadingSpinner } from '@/ui/dialogs/LoadingSpinner';
import { Page } from '@/ui/layout/Page';
import { useHardwareBack } from '@/ui/useHardwareBack';
import { getThermostatShowKeepAliveErrorModalSelector } from '../thermostatSlice';
import { InstructionCard } from './InstructionCard';
import { ThermostatPicture } from './ThermostatPicture';
import { useFinishConnection } from './useFinishConnection';
import { useIdentify } from './useIdentify';

/** The fan button proves that the thermostat picked from the list is the one on the wall. */
export function DeviceConfirmation({ navigation }: ScreenProps) {
  const { finish, successDialog } = useFinishConnection();
  const { step, disconnect } = useIdentify(finish);
  // A lost link has a dialog of its own.
  const isLost = useAppSelector(getThermostatShowKeepAliveErrorModalSelector);

  // A layout effect puts the button in place before the screen is painted, so a back button that
  // skips `disconnect` doesn't show first. It runs again when `disconnect` changes, to keep the
  // button from calling an outdated one.
  useLayoutEffect(
    () => navigation.setOptions({ headerLeft: () => <GoBackButton onPress={disconnect} /> }),
    [navigation, disconnect],
  );
  useHardwareBack(() => {
    // Nothing waits for the disconnection here. Returning true marks the key as handled; otherwise
    // the system would also go back by itself.
    void disconnect();
    return true;
  });

  return (
    <Page ground="grey">
      <InstructionCard
        title={t('thermostat.deviceConfirmation.pairingInstructions')}
        text={t('thermostat.deviceConfirmation.thermostatButtonPress')}
      >
        <ThermostatPicture />
      </InstructionCard>

      <LoadingSpinner isVisible={step === 'reading' || step === 'disconnecting'} />
      {successDialog}
      <ErrorModal
        isVisible={step === 'notIdentified' && !isLost}
        errorType={ErrorType.identify}
        primaryButtonLabel={t('thermostat.retryConnection')}
        primaryAction={disconnect}
      />
      <ErrorModal isVisible={step === 'notDisconnected'} errorType={ErrorType.disconnect} primaryAction={disconnect} />
    </Page>
  );
}
