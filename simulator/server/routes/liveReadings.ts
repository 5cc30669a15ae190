/** The socket that carries a system's live readings while its equipment is tested from afar. */
import { buildSchema, type ExecutionResult, parse, subscribe } from 'graphql';
import type { WebSocket } from 'ws';
import { developmentValues } from '@/platform/buildConfiguration/developmentValues.ts';
import { addSwitches } from '../control.ts';
import { liveReadings } from '../data/equipment/remoteTest.ts';
import { allEquipment, type Equipment, findEquipment } from '../data/equipment/state.ts';
import type { Socket } from '../http.ts';
import { typeOf } from '../sampleTypes.ts';
import { readBearer } from '../tokens.ts';

const { WS_URL = '', WS_API_KEY, AUDIENCE } = developmentValues;

/**
 * Laid over each reading: "sound" changes nothing, "missing" blanks one sensor, "outside" replaces
 * one value. The keys are also the allowed values of the `sensors` switch.
 */
const sensors = { sound: {}, missing: { suctionPressure: null }, outside: { supplyAirTemperature: '201' } };

const switches = addSwitches({
  readingsEvery: 2000,
  homeownerEndsTest: false,
  /** What comes in place of the next reading: "complete", "error", "closed" or "garbled", which is no JSON. */
  readingsSocket: 'sound',
  sensors: 'sound' as keyof typeof sensors,
});

/**
 * The fields of `Reading` come from a sample of the first equipment, so at least one must exist
 * when the module loads. A field that the sample lacks can't be asked for.
 */
const schema = buildSchema(`
  type Query { nothing: String }
  type Subscription { subscribe(serialNumber: String!): Reading }
  ${typeOf('Reading', liveReadings(allEquipment[0] as Equipment))}
`);

/**
 * Produces readings until the subscriber stops. The switches are read on every turn, so a change
 * during a test shows with the next reading. For an unknown serial number the loop is never
 * entered and the stream ends at once.
 */
async function* readings(username: string, serialNumber: string) {
  const equipment = findEquipment(username, serialNumber);
  while (equipment) {
    // Both ways of ending also clear the test on the equipment itself, before the next reading is
    // built.
    if (switches.homeownerEndsTest || switches.readingsSocket === 'complete') equipment.test = undefined;
    if (switches.readingsSocket === 'complete') return;
    if (switches.readingsSocket === 'error') throw new Error('InternalFailure');
    // The stream goes on after the homeowner ends the test: each further reading carries this
    // message until the client stops or closes.
    const ErrorMessage = switches.homeownerEndsTest ? 'DISCONNECT_USER_ENDED' : null;
    yield { subscribe: { ...liveReadings(equipment), ...sensors[switches.sensors], ErrorMessage } };
    // Waits after the reading and not before it, so the first one arrives without delay.
    await new Promise((done) => setTimeout(done, switches.readingsEvery));
  }
}

type Start = { data: string; extensions: { authorization: Record<string, string> } };

/** Throws when the subscription isn't allowed. */
async function open({ data, extensions: { authorization } }: Start, host: string) {
  // The user's ID token is required here, and its subject decides below whose equipment is
  // searched. The client chooses only the serial number.
  const token = readBearer('id', authorization.Authorization);
  const isMeant = authorization.host === host && authorization.audience === AUDIENCE;
  if (!token || authorization['x-api-key'] !== WS_API_KEY || !isMeant) {
    throw new Error('UnauthorizedException');
  }
  const { query, variables } = JSON.parse(data);
  const rootValue = {
    subscribe: ({ serialNumber }: { serialNumber: string }) => readings(token.sub, serialNumber),
  };
  const opened = await subscribe({ schema, document: parse(query), variableValues: variables, rootValue });
  // `subscribe` returns errors in the query as a result instead of throwing. Thrown here, they
  // reach the catch in `start` and go out as an "error" message.
  if ('errors' in opened) throw opened.errors?.[0];
  return opened as AsyncGenerator<ExecutionResult>;
}

/**
 * Checks the handshake before any message is read. A missing `header` parameter, broken base64 or
 * text that is no JSON throws inside the block and counts as unknown.
 */
function isKnown(url: URL) {
  try {
    // A plus sign arrives as a space.
    const keys = JSON.parse(atob(url.searchParams.get('header')?.replaceAll(' ', '+') ?? ''));
    return keys['x-api-key'] === WS_API_KEY && keys.host === url.host && url.searchParams.get('payload') === 'e30=';
  } catch {
    return false;
  }
}

function connect(client: WebSocket, url: URL) {
  if (client.protocol !== 'graphql-ws' || !isKnown(url)) return client.close(4401, 'Unauthorized');
  // Subscriptions of this one socket by the client's id. An id in the map means that its readings
  // are still wanted; removing it is how a subscription is ended.
  const running = new Map<string, AsyncGenerator>();
  const send = (type: string, more: object = {}) => client.send(JSON.stringify({ type, ...more }));
  const keepAlive = setInterval(() => send('ka'), 30_000);

  async function start(id: string, payload: Start) {
    try {
      // Opened before it is registered and acknowledged, so a refused subscription gets "error"
      // without a "start_ack".
      const opened = await open(payload, url.host);
      running.set(id, opened);
      send('start_ack', { id });
      for await (const data of opened) {
        // After a "stop" the id is missing, so the reading just made is dropped. Returning also
        // closes the generator, which ends the loop in `readings`.
        if (!running.has(id)) return;
        if (switches.readingsSocket === 'closed') return client.close();
        if (switches.readingsSocket === 'garbled') client.send('<html>');
        else send('data', { id, payload: data });
      }
      // True only if the stream ended by itself. After a "stop" the id is already gone, so
      // "complete" isn't sent twice.
      if (running.delete(id)) send('complete', { id });
    } catch (error) {
      send('error', { id, payload: { errors: [{ message: String(error) }] } });
    }
  }

  client.on('message', (text) => {
    const { type, id, payload } = JSON.parse(String(text));
    if (type === 'connection_init') send('connection_ack', { payload: { connectionTimeoutMs: 300_000 } });
    // Not awaited, so that later messages such as "stop" are handled while the readings run.
    // `start` catches errors from opening and reading the stream itself.
    if (type === 'start') void start(id, payload);
    if (type === 'stop' && running.delete(id)) send('complete', { id });
  });
  // Emptying the map makes every running loop end at its next reading instead of sending to a
  // closed socket. The timer must be cleared as well, or it would go on firing.
  client.on('close', () => {
    running.clear();
    clearInterval(keepAlive);
  });
}

/**
 * Only the path of the address counts here. `new URL` throws on an empty address, so without
 * `WS_URL` the module doesn't load.
 */
export const sockets: Socket[] = [{ path: new URL(WS_URL).pathname, connect }];
