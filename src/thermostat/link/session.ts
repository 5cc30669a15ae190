import { dispatch } from '@/core/store/storeAccess';
import { endThermostatSession } from '../thermostatSlice';

/** Ends the session with the connected thermostat. */
export async function endSession() {
  dispatch(endThermostatSession());
}
