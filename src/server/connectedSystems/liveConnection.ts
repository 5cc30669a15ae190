/**
 * A co-branded thermostat takes commands only over a live connection. Whoever has opened one calls
 * `closeLiveConnectionLater` when he is done, so it ends a minute after its last use. `id` is always the wall control's
 * serial number.
 */

import { constants } from '@/core/constants';
import { inTime } from '@/core/inTime';
import { dispatch, getState } from '@/core/store/storeAccess';
import type { UserDetails } from '../user/userSlice';
import { graphqlClient } from './client';
import { setCancelConnectionTimer } from './connectedSystemsSlice';
import { orbisMutations } from './mutations';
import { type Command, Commands } from './protocol';

/** Whose connection the stored timer closes. */
let closing = '';

const holds = new Set<{ id: string }>();

/**
 * Whether what this app began there must have ended by itself, as after hours without a network. A command that comes so
 * late would hit what another user does at the thermostat.
 */
export const isLongOver = (beganAt: number) => Date.now() - beganAt > 3_600_000;

/** The connections that this app has opened, or may have, and still has to close; for whom, and when it last used them. */
const opened = new Map<string, { user: UserDetails | null; usedAt: number }>();

/** Nobody's connection is closed in the session of another. */
function isOpened(id: string) {
  const connection = opened.get(id);
  if (!connection || isLongOver(connection.usedAt)) return false;
  return connection.user === getState().user.userDetails;
}

/** How long a sign-out waits for its disconnects. */
const patience = 3000;

export async function sendCommand(id: string, command: Command) {
  const { data } = await graphqlClient.mutate({
    mutation: orbisMutations.publishCommand,
    variables: { id, data: { command } },
  });
  const code = data?.publishCommand?.code;
  if (command === Commands.DisconnectCommand && code === 200) opened.delete(id);
  return code;
}

/** The last try, whatever comes of it. Never rejects. */
async function disconnect(id: string) {
  if (!isOpened(id)) return;
  opened.delete(id);
  await sendCommand(id, Commands.DisconnectCommand).catch(() => {});
}

const isHeld = (id: string) => [...holds].some((hold) => hold.id === id);

/** Tells whether this thermostat's disconnect was pending. Another one's goes out at once: there is only one timer. */
function holdBackDisconnect(id: string) {
  if (getState().orbis.cancelConnectionTimer === undefined) return false;
  dispatch(setCancelConnectionTimer(undefined));
  if (closing !== id) void disconnect(closing);
  return closing === id;
}

/** Closes the connection in a minute, unless it is held. A later call takes the place of this one. */
export function closeLiveConnectionLater(id: string) {
  if (isHeld(id) || !isOpened(id)) return;
  holdBackDisconnect(id);
  closing = id;
  const timer = setTimeout(() => {
    void disconnect(id);
    dispatch(setCancelConnectionTimer(undefined));
  }, constants.ONE_MINUTE_IN_MILLIS);
  dispatch(setCancelConnectionTimer(timer));
}

/** Only the code 200 means that the connection stands; it then stays open. Rejects when the request fails. */
export async function openLiveConnection(id: string) {
  const wasOpen = holdBackDisconnect(id);
  const user = getState().user.userDetails;
  try {
    const { data } = await graphqlClient.mutate({
      mutation: orbisMutations.activateEcobeeControlBySerialNo,
      variables: { id },
    });
    const code = data?.activateEcobeeControlBySerialNo?.code;
    if (code === 200) opened.set(id, { user, usedAt: Date.now() });
    else if (wasOpen) closeLiveConnectionLater(id);
    return code;
  } catch (error) {
    // Without an answer it may have been opened all the same.
    opened.set(id, { user, usedAt: Date.now() });
    closeLiveConnectionLater(id);
    throw error;
  }
}

/** Closes it at once, unless it is held. One that doesn't agree is asked again when its minute is over. */
export function closeLiveConnection(id: string) {
  if (isOpened(id) && !isHeld(id)) sendCommand(id, Commands.DisconnectCommand).catch(() => {});
}

/**
 * Keeps a connection that was opened from being closed, also by a refresh that ends meanwhile. The returned function
 * lets go: a minute later it is closed, unless that has been done already.
 */
export function holdLiveConnection(id: string) {
  const hold = { id };
  holds.add(hold);
  holdBackDisconnect(id);
  // Whoever holds it uses it, but not while the app sleeps: then this timer stands still.
  const use = setInterval(() => {
    if (isOpened(id)) opened.set(id, { user: getState().user.userDetails, usedAt: Date.now() });
  }, constants.ONE_MINUTE_IN_MILLIS);
  return () => {
    clearInterval(use);
    if (holds.delete(hold)) closeLiveConnectionLater(id);
  };
}

/**
 * Opens the connection for one task. Rejects when it can't be opened, or the task fails. What one user has begun isn't
 * sent in the name of the next.
 */
export async function overLiveConnection<Result>(id: string, task: () => Promise<Result>) {
  if ((await openLiveConnection(id)) !== 200 || !isOpened(id)) throw new Error('The thermostat does not connect');
  const letGo = holdLiveConnection(id);
  try {
    return await task();
  } finally {
    letGo();
  }
}

/** For a sign-out, after which no token could close them. Never rejects, and ends within seconds. */
export async function closeLiveConnections() {
  holds.clear();
  dispatch(setCancelConnectionTimer(undefined));
  await inTime(patience, Promise.all([...opened.keys()].map(disconnect))).catch(() => {});
}
