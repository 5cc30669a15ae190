import { goHome, useCurrentRoute } from '@/core/navigation/navigate';
import { AccountRoutes, type RouteName, ThermostatRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { ErrorModal, ErrorType } from '@/ui/dialogs/ErrorModal';
import { getThermostatShowKeepAliveErrorModalSelector } from '../thermostatSlice';
import { dismissSession } from './session';
import { useStageNotice } from './useStageNotice';

/** These go on without the thermostat: they only need its serial number. */
const undisturbed: (RouteName | undefined)[] = [ThermostatRoutes.DealerSelection, AccountRoutes.SignIn];

/** Says that the connected thermostat no longer answers, and leads home. First it tells of equipment that may run on. */
export function KeepAliveErrorModal() {
  const isStageToldFirst = useStageNotice();
  const isLost = useAppSelector(getThermostatShowKeepAliveErrorModalSelector);
  const route = useCurrentRoute();

  function close() {
    void dismissSession();
    goHome();
  }

  return (
    <ErrorModal
      isVisible={isLost && !isStageToldFirst && !undisturbed.includes(route)}
      errorType={ErrorType.keepAlive}
      primaryAction={close}
    />
  );
}
