/*
 * Watches the store for the sign that the thermostat stopped answering, stops the timer kept there
 * and shows an error dialog. Closing the dialog clears the connection's traces from the store,
 * ends the session and goes home. On the undisturbed routes only the dialog is held back: the flag
 * stays set, so the dialog appears as soon as the user moves to another route.
 */
import { useEffect } from 'react';
import { endSession } from '../../thermostat/link/session';
import { ErrorModal, ErrorType } from '../../ui/dialogs/ErrorModal';
import { goHome, useCurrentRoute } from '../navigation/navigate';
import { AccountRoutes, type RouteName, ThermostatRoutes } from '../navigation/routes';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import {
  getThermostatIntervalIdSelector,
  getThermostatShowKeepAliveErrorModalSelector,
  setShowKeepAliveErrorModal,
  setThermostatSerialNumber,
} from '../store/slices/thermostatSlice';

/** These go on without the thermostat: they only need its serial number. */
const undisturbed: (RouteName | undefined)[] = [ThermostatRoutes.DealerSelection, AccountRoutes.SignIn];

/** Says that the connected thermostat no longer answers, and leads home. */
export function KeepAliveErrorModal() {
  const dispatch = useAppDispatch();
  const isLost = useAppSelector(getThermostatShowKeepAliveErrorModalSelector);
  const timer = useAppSelector(getThermostatIntervalIdSelector);
  const route = useCurrentRoute();

  // This doesn't wait for the dialog to be closed, so the timer also stops on routes where the
  // dialog is hidden.
  useEffect(() => {
    if (isLost && timer) clearInterval(timer);
  }, [isLost, timer]);

  function close() {
    dispatch(setShowKeepAliveErrorModal(false));
    dispatch(setThermostatSerialNumber(''));
    // Going home doesn't wait for the session to end.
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
