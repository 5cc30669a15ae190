import { endThermostatSession } from '../../app/store/slices/thermostatSlice';
import { dispatch } from '../../app/store/storeAccess';

/** Ends the session with the connected thermostat. */
export async function endSession() {
  dispatch(endThermostatSession());
}
