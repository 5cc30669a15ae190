/** The credential service of the equipment's Bluetooth modules. */
import { randomUUID } from 'node:crypto';
import { developmentValues } from '@/platform/buildConfiguration/developmentValues.ts';
import { addSwitches } from '../control.ts';
import { type Answer, type Route, type SimRequest, status } from '../http.ts';
import { readBearer } from '../tokens.ts';

const state = addSwitches({ activatedUnits: [] as string[] });

const service = '/equipment-credentials/bluetooth-auth';
const environment = developmentValues.BLUETOOTH_AUTH_API_ENV;

/**
 * Wraps a handler so that it runs only when the Authorization header carries an app token. Without
 * one the answer is 401 and the wrapped handler never sees the request, so `state` stays as it
 * was.
 */
const withAppToken = (answer: (request: SimRequest) => Answer) => (request: SimRequest) =>
  readBearer('app', request.headers.authorization) ? answer(request) : status(401, { message: 'Invalid access token' });

/**
 * Every call makes a fresh UUID, so asking twice for the same module gives two different keys.
 * Either header missing means 400.
 */
const key = ({ headers }: SimRequest) =>
  headers.username && headers.deviceid ? { json: { Code: `module-key-${randomUUID()}` } } : status(400);

function createDevice({ json }: SimRequest) {
  // Exactly one unit per request: an empty list, two units or a bare object leave `unit` undefined
  // and end in the 400 below.
  const unit = Array.isArray(json) && json.length === 1 ? json[0] : undefined;
  // Tested by type and not by truth, so that a latitude or longitude of 0 counts as a position.
  const hasPosition = typeof unit?.GPSLatitude === 'number' && typeof unit.GPSLongitude === 'number';
  if (!hasPosition || !unit.DeviceName || typeof unit.Description !== 'string') return status(400);
  // Names are unique across all callers; a repeated activation answers 409 and adds nothing.
  if (state.activatedUnits.includes(unit.DeviceName)) return status(409, { message: 'The device exists' });
  state.activatedUnits.push(unit.DeviceName);
  return status(201, [unit]);
}

export const routes: Route[] = [
  { method: 'GET', path: `${service}/${environment}`, answer: withAppToken(key) },
  { method: 'POST', path: `${service}/create-device-info/${environment}`, answer: withAppToken(createDevice) },
];
