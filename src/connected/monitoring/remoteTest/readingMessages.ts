/** What the app writes on the socket for live readings, and how it reads what comes back. */
import { buildConfiguration } from '@/platform/buildConfiguration';
import { AppSyncSocketEvent } from '@/server/connectedSystems/protocol';

const { WS_URL = '', WS_HOST = '', WS_API_KEY = '', AUDIENCE = '' } = buildConfiguration;

/** All measurements of one moment, as they arrive. */
export type TestReading = Record<string, unknown>;

const utf8ToB64 = (text: string) => btoa(String.fromCharCode(...new TextEncoder().encode(text)));

/** Holds the API key: it belongs into no log and no error text. The server wants the Base64 texts as they are. */
export function socketAddress() {
  const header = utf8ToB64(JSON.stringify({ 'x-api-key': WS_API_KEY, host: WS_HOST }));
  return `${WS_URL}?header=${header}&payload=${utf8ToB64('{}')}`;
}

const getDataQuery = `subscription subscribe($serialNumber: String!) {
  subscribe(serialNumber: $serialNumber) {
    liquidLineTemperature liquidLinePressure dateTime blowerRpm deltaT outdoorTemperature returnAirTemperature
    subCooling suctionPressure suctionTemperature superHeat supplyAirTemperature
    CommandName CommandResponse ErrorMessage
  }
}`;

export const initMessage = { type: AppSyncSocketEvent.ConnectionInitiated };

export const SubscriptionStartMessage = (id: string, serialNumber: string, idToken: string) => ({
  id,
  payload: {
    data: JSON.stringify({ query: getDataQuery, variables: { serialNumber } }),
    extensions: {
      authorization: { host: WS_HOST, 'x-api-key': WS_API_KEY, Authorization: `Bearer ${idToken}`, audience: AUDIENCE },
    },
  },
  type: AppSyncSocketEvent.Start,
});

export const stopMessage = (id: string) => ({ type: AppSyncSocketEvent.Stop, id });

type ServerMessage = { type?: string; payload?: { data?: { subscribe?: TestReading } } };

/** What is no JSON counts as a message of no type. */
export function readMessage(text: string): ServerMessage {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
}
