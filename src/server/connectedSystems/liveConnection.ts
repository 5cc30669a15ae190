/** A co-branded thermostat takes commands only over a live connection, which the app opens and closes again. */
import { constants } from '@/core/constants';
import { dispatch } from '@/core/store/storeAccess';
import { graphqlClient } from './client';
import { setCancelConnectionTimer } from './connectedSystemsSlice';
import { orbisMutations } from './mutations';
import { type Command, Commands } from './protocol';

/** Opens the connection to the wall control with this serial number. Only the code 200 means that it stands. */
export async function openLiveConnection(id: string) {
  const { data } = await graphqlClient.mutate({
    mutation: orbisMutations.activateEcobeeControlBySerialNo,
    variables: { id },
  });
  return data?.activateEcobeeControlBySerialNo?.code;
}

export async function sendCommand(id: string, command: Command) {
  const { data } = await graphqlClient.mutate({
    mutation: orbisMutations.publishCommand,
    variables: { id, data: { command } },
  });
  return data?.publishCommand?.code;
}

/** Closes the connection in a minute. A later call takes the place of this one. */
export function closeLiveConnectionLater(id: string) {
  const timer = setTimeout(() => {
    // Nobody waits for the outcome.
    sendCommand(id, Commands.DisconnectCommand).catch(() => {});
    dispatch(setCancelConnectionTimer(undefined));
  }, constants.ONE_MINUTE_IN_MILLIS);
  dispatch(setCancelConnectionTimer(timer));
}
