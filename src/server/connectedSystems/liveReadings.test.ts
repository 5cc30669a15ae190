/*
 * Speaks the subscription protocol with the simulator over a real WebSocket, from the handshake
 * through a remote test to the stop, and checks what a wrong key, token or serial number gets.
 * Incoming messages queue up in a stream that the tests read one by one, so their reads must
 * follow the order in which the server sends. Both tests share one simulator and one signed-in
 * user.
 */
import { simulator } from '../../../test/simulator';
import { runInThisContext } from 'node:vm';
import { makeStore } from '@/app/store/makeStore';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { auth } from '../signIn/useAuth';
import { getIdToken } from '../tokens/idToken';
import { graphqlClient } from './client';
import { orbisMutations } from './mutations';
import { AppSyncSocketEvent as Event, RUN_TEST_DEFAULTS } from './protocol';

const { WS_URL, WS_HOST, WS_API_KEY, AUDIENCE } = buildConfiguration;
// Under Jest the phone's socket leads nowhere: take Node's own.
const NodeSocket: typeof WebSocket = runInThisContext('WebSocket');

const wallControl = '2419W004417';
const query = `subscription subscribe($serialNumber: String!) {
  subscribe(serialNumber: $serialNumber) {
    liquidLineTemperature liquidLinePressure dateTime blowerRpm deltaT outdoorTemperature returnAirTemperature
    subCooling suctionPressure suctionTemperature superHeat supplyAirTemperature
    CommandName CommandResponse ErrorMessage
  }
}`;

/**
 * Readings come as text, numbers too, such as '0' or '0.0'. Acknowledgements carry no reading,
 * hence the optional parts.
 */
type Message = { type: string; id?: string; payload?: { data?: { subscribe: Record<string, string | null> } } };

/** Opens the socket as the app does, and reads what comes one message after the other. */
function openSocket(key = WS_API_KEY) {
  // The WebSocket constructor takes no request headers, so the key and the host travel in the
  // address as Base64 of their JSON. The empty payload `{}` becomes `e30=`.
  const header = btoa(JSON.stringify({ 'x-api-key': key, host: WS_HOST }));
  const socket = new NodeSocket(`${WS_URL}?header=${header}&payload=${btoa('{}')}`, 'graphql-ws');
  // The stream keeps messages that arrive while no one is reading, so none is lost between two
  // calls of `next`.
  const messages = new ReadableStream<Message>({
    start(stream) {
      socket.onmessage = ({ data }) => stream.enqueue(JSON.parse(data));
      // What is queued can still be read after the close; from then on `next` gives undefined,
      // which is how a test notices a closed socket.
      socket.onclose = () => stream.close();
    },
  }).getReader();
  const next = async () => (await messages.read()).value;
  return {
    socket,
    next,
    send: (message: object) => socket.send(JSON.stringify(message)),
    /** The next reading that fulfils the condition. */
    async reading(isMeant: (reading: Record<string, string | null>) => boolean) {
      for (;;) {
        // A message without a reading, or a closed socket, ends the search with undefined instead
        // of leaving the loop waiting.
        const found = (await next())?.payload?.data?.subscribe;
        if (!found || isMeant(found)) return found;
      }
    },
  };
}

/**
 * The serial number serves as the subscription's id too: the answers repeat it, and the stop
 * message names it. `data` is JSON text inside the message, so `send` encodes it a second time.
 */
const subscription = (token: string, serialNumber = wallControl) => ({
  id: serialNumber,
  payload: {
    data: JSON.stringify({ query, variables: { serialNumber } }),
    extensions: {
      authorization: { host: WS_HOST, 'x-api-key': WS_API_KEY, Authorization: `Bearer ${token}`, audience: AUDIENCE },
    },
  },
  type: Event.Start,
});

beforeAll(async () => {
  await simulator.start();
  await simulator.set({ readingsEvery: 20 });
  makeStore();
  await auth.login('dwhitfield7', 'Warm-House-7');
});
afterAll(simulator.stop);

test('the readings follow a remote test until the homeowner or the technician ends it', async () => {
  const { socket, next, send, reading } = openSocket();
  // Sending on a socket that is still connecting throws, so the open event has to come first.
  await new Promise((opened) => socket.addEventListener('open', opened));
  send({ type: Event.ConnectionInitiated });
  expect(await next()).toMatchObject({ type: Event.ConnectionAcknowledged });
  send(subscription((await getIdToken()) ?? ''));
  expect(await next()).toEqual({ type: Event.StartAcknowledged, id: wallControl });
  expect(await next()).toMatchObject({
    type: Event.Data,
    id: wallControl,
    payload: { data: { subscribe: { blowerRpm: '0', deltaT: '0.0', ErrorMessage: null } } },
  });

  await graphqlClient.mutate({
    mutation: orbisMutations.runDiagnosticsTestBySerialNo,
    variables: { id: wallControl, data: { ...RUN_TEST_DEFAULTS, cool_stage: 1 } },
  });
  // Readings from before the test may still be queued with a blower at '0'; they are skipped.
  const cooling = await reading(({ blowerRpm }) => blowerRpm !== '0');
  // Cooling shows in supply air that is colder than the return air. The numbers are needed because
  // text compares by character: '9.5' would come after '10.0'.
  expect(Number(cooling?.supplyAirTemperature)).toBeLessThan(Number(cooling?.returnAirTemperature));

  await simulator.set({ readingsEvery: 20, homeownerEndsTest: true });
  expect(await reading(({ ErrorMessage }) => ErrorMessage !== null)).toMatchObject({
    ErrorMessage: 'DISCONNECT_USER_ENDED',
  });

  send({ type: Event.Stop, id: wallControl });
  let last = await next();
  // Readings already under way may arrive after the stop, so they are passed over until another
  // type of message comes.
  while (last?.type === Event.Data) last = await next();
  expect(last).toEqual({ type: Event.Complete, id: wallControl });
  socket.close();
});

test('strangers get no readings', async () => {
  const { next } = openSocket('guessed-key');
  // With a wrong key the socket closes without a single message.
  expect(await next()).toBeUndefined();

  const { socket, next: answer, send } = openSocket();
  await new Promise((opened) => socket.addEventListener('open', opened));
  send(subscription('guessed-token'));
  // `[{}]` asks for exactly one error, whatever it contains.
  expect(await answer()).toMatchObject({ type: Event.Error, id: wallControl, payload: { errors: [{}] } });
  send(subscription((await getIdToken()) ?? '', 'not-a-customer'));
  expect(await answer()).toMatchObject({ type: Event.StartAcknowledged });
  // A valid token with a serial number that isn't the customer's is acknowledged at first, then
  // completed without any reading between.
  expect(await answer()).toEqual({ type: Event.Complete, id: 'not-a-customer' });
  socket.close();
});
