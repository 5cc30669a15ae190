import { useEffect } from 'react';
import { goHome, useCurrentRoute } from '@/core/navigation/navigate';
import { AccountRoutes, type RouteName, ThermostatRoutes } from '@/core/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ErrorModal, ErrorType } from '@/ui/dialogs/ErrorModal';
import {
  getThermostatIntervalIdSelector,
  getThermostatShowKeepAliveErrorModalSelector,
  setShowKeepAliveErrorModal,
  setThermostatSerialNumber,
} from '../thermostatSlice';
import { endSession } from './session';

/** These go on without the thermostat: they only need its serial number. */
const undisturbed: (RouteName | undefined)[] = [ThermostatRoutes.DealerSelection, AccountRoutes.SignIn];

/** Says that the connected thermostat no longer answers, and leads home. */
export function KeepAliveErrorModal() {
  const dispatch = useAppDispatch();
  const isLost = useAppSelector(getThermostatShowKeepAliveErrorModalSelector);
  const timer = useAppSelector(getThermostatIntervalIdSelector);
  const route = useCurrentRoute();

  useEffect(() => {
    if (isLost && timer) clearInterval(timer);
  }, [isLost, timer]);

  function close() {
    dispatch(setShowKeepAliveErrorModal(false));
    dispatch(setThermostatSerialNumber(''));
    void endSession();
    goHome();
  }

  return (
    <ErrorModal
      isVisible={isLost && !undisturbed.includes(route)}
      errorType={ErrorType.keepAlive}
      primaryAction={close}
    />
  );
}
