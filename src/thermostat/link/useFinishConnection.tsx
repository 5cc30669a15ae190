import { useCallback, useState } from 'react';
import { bleCommand, systemType } from '@/core/constants/enums';
import { ThermostatRoutes } from '@/core/navigation/routes';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useAppSelector } from '@/core/store/hooks';
import { getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { ModalType, StatusModal } from '@/ui/dialogs/StatusModal';
import { getThermostatConnectedPeripheralSelector } from '../thermostatSlice';
import { sendWhenFree } from './sendWhenFree';

const systemTypePath = 'zones/0/system_type';

/**
 * The end of both roads to a thermostat. `finish` finds out whether it is set up to the end, and rejects when it doesn't
 * answer; `successDialog` then leads to its summary or to its set-up.
 */
export function useFinishConnection() {
  const navigation = useAppNavigation();
  const isConnected = useAppSelector(getThermostatConnectedPeripheralSelector) !== null;
  const [thermostat, setThermostat] = useState<{ isSetUp: boolean }>();
  if (thermostat && !isConnected) setThermostat(undefined);

  const finish = useCallback(async () => {
    const values = await sendWhenFree({ method: bleCommand.READ, params: [systemTypePath] });
    const { halfApplied, thermostatSerialNumber } = getState().thermostat;
    setThermostat({ isSetUp: values[systemTypePath] !== systemType.NONE && !halfApplied[thermostatSerialNumber] });
  }, []);

  function goOn() {
    setThermostat(undefined);
    if (thermostat?.isSetUp)
      navigation.navigate(ThermostatRoutes.ThermostatSummary, { isFromDeviceConfirmation: true });
    else navigation.navigate(ThermostatRoutes.SystemSetup);
  }

  const successDialog = (
    <StatusModal
      isVisible={thermostat !== undefined}
      waits
      modalType={ModalType.success}
      message={t('thermostat.connectionInstructions.connectionSuccess')}
      actions={{ primary: { label: t('thermostat.continue'), action: goOn } }}
    />
  );

  return { finish, successDialog };
}
