/** What a simulated thermostat checks in each command, and what it answers. */
import { decipher, encipher, fromUtf8, toBase64, toUtf8 } from '@/thermostat/link/cipher';
import { deviceError, failure } from '@/thermostat/link/linkCodes';
import { packets, requestPadding } from '@/thermostat/link/packets';
import type { SettingValue } from './thermostatSettings.ts';
import { proofOf, type ThermostatData } from './thermostats.ts';

/** What stands behind the setting paths. `write` takes all of the values or none, and tells which. */
export type Paths = {
  read: (path: string) => SettingValue | undefined;
  write: (changes: Record<string, unknown>) => boolean;
};

export type Request = {
  cmd?: number;
  config?: { Data?: string };
} & Partial<Record<'tenant_id' | 'nonce' | 'echo' | 'fmt' | 'payload' | 'data', string>>;

/** `note` is for the bench's log. */
export type Answer = { reply: object; note?: string };

type Operation = { read?: string[]; write?: Record<string, unknown>[] };

const ok = { st: 'ok' };
const invalid = failure(deviceError.INVALID_INPUT);

/** The commands of one connection, which has a session key of its own. */
export function thermostatCommands(data: ThermostatData, paths: Paths) {
  // `bootstrapRequest` sets the nonce, `bootstrapReply` needs it and sets the key, and the
  // commands with enciphered content need the key. A new connection starts over.
  let nonce = '';
  let key = '';

  function localControl({ read, write }: Operation) {
    if (read) {
      // A path without a value is left out rather than refused, so the phone must notice what is
      // missing. The closing ok comes even if nothing was found.
      const values = read
        .filter((path) => paths.read(path) !== undefined)
        .map((path) => ({ [path]: paths.read(path) }));
      return { rsp: [...values, ok], note: `read ${read.join(', ')}` };
    }
    // The entries become one change, so they are taken or refused together: [{a: 1}, {b: 2}] is
    // written as {a: 1, b: 2}. For a path named twice the last value counts.
    const changes = Object.assign({}, ...(write ?? []));
    const isTaken = write && paths.write(changes);
    const listed = Object.entries(changes).map(([path, value]) => `${path} = ${value}`);
    // The `dropsInWrite` fault looks for a note that starts with "write", so the note of a refused
    // change must start otherwise.
    return { rsp: [isTaken ? ok : invalid], note: `${isTaken ? 'write' : 'refused'} ${listed.join(', ')}` };
  }

  /** What doesn't decipher throws, and is refused. */
  const answers: Record<keyof typeof packets, (request: Request) => Answer> = {
    bootstrapRequest: ({ tenant_id }) => {
      if (tenant_id !== 'velmora') return { reply: failure(deviceError.TENANT_MISMATCH) };
      nonce = Math.random().toString(16).slice(2);
      return { reply: { ...ok, text: proofOf(data, nonce), nonce, id: data.serialNumber } };
    },
    // Here the phone's `nonce` field carries the session key, enciphered with the thermostat's
    // secret.
    bootstrapReply: ({ nonce: signature = '' }) => {
      if (!nonce) return { reply: invalid };
      key = toBase64(decipher(signature, data.secret, 'pkcs7'));
      return { reply: ok };
    },
    // Runs only after the fan button: the connection holds the request until then, and sends the
    // timeout itself.
    identify: () => ({ reply: { ...ok, key: 4 } }),
    keepAlive: ({ echo = '' }) => ({
      reply: decipher(echo, key, 'zeros').length === 36 ? { ...ok, rsp: echo } : invalid,
    }),
    // A refused setting shows only inside the enciphered `rsp`, as the outer reply has no `st`. A
    // wrong format or an unreadable payload is refused in the open.
    localControl: ({ fmt, payload = '' }) => {
      if (fmt !== 'CEL') return { reply: failure(deviceError.NOT_SUPPORTED) };
      const { rsp, note } = localControl(JSON.parse(fromUtf8(decipher(payload, key, requestPadding))).Operation);
      return { reply: { fmt, payload: encipher(toUtf8(JSON.stringify({ Operation: { rsp } })), key, 'pkcs7') }, note };
    },
    disconnect: () => ({ reply: ok }),
    wifiScan: () => ({ reply: { ...ok, networks: [{ ssid: 'Holloway Home', rssi: -52 }] } }),
    wifiSetup: ({ data: credentials = '' }) => {
      const { ssid } = JSON.parse(fromUtf8(decipher(credentials, key, 'zeros')));
      return { reply: { ...ok, ssid } };
    },
    readConfiguration: () => ({
      reply: { ...ok, config: { Data: encipher(toUtf8(data.serialNumber), key, 'pkcs7') } },
    }),
    writeConfiguration: ({ config }) => ({
      reply: { ...ok, size: decipher(config?.Data ?? '', key, requestPadding).length },
    }),
    factoryReset: () => ({ reply: ok }),
  };

  return (request: Request): Answer => {
    const name = commandName(request);
    try {
      // A command number that `packets` lacks is NOT_SUPPORTED. A known command whose content
      // isn't the JSON it expects throws, and ends as INVALID_INPUT.
      return name ? answers[name](request) : { reply: failure(deviceError.NOT_SUPPORTED) };
    } catch {
      return { reply: invalid };
    }
  };
}

export const commandName = ({ cmd }: Request) =>
  (Object.keys(packets) as (keyof typeof packets)[]).find((name) => packets[name].cmd === cmd);
