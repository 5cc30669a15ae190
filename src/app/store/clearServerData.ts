import { graphqlClient } from '../../server/connectedSystems/client';
import { setCancelConnectionTimer } from '../../server/connectedSystems/connectedSystemsSlice';
import { forgetServerData } from './rootReducer';
import { setDealerControlStatus } from './slices/thermostatSlice';
import { dispatch } from './storeAccess';

/** Called at every sign-in, so that nobody sees the customers of the user before. Jobs and histories stay. */
export async function clearServerData() {
  dispatch(setCancelConnectionTimer(undefined));
  dispatch(forgetServerData());
  dispatch(setDealerControlStatus(''));
  await graphqlClient.clearStore();
}
