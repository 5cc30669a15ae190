import type { CommandResult, SettingValue } from './commandResult';
import { exchange } from './exchange';
import { linkError } from './linkCodes';
import { readRequest, readResult, writeRequest, writeResult } from './localControl';
import { type Packet, packets, requestOf } from './packets';
import { type Challenge, fetchSessionKey } from './sessionKey';

/** Of the last handshake. It stands nowhere else: not in the store, not in a cache. */
let sessionKey = '';

const send = <Given>(packet: Packet<Given>, given: Given) => exchange(requestOf(packet, given, sessionKey));

/** Looks like a GUID, but every digit is drawn. */
const newEcho = () =>
  'xxxxxxxx-xxxx-xxxx-xxxx-xxxxxxxxxxxx'.replace(/x/g, () => Math.floor(Math.random() * 16).toString(16));

/** Gives the reply with its "payload", or the link's failure with its "st", a time-out too. */
const localControl = (text: string) =>
  send(packets.localControl, { text, format: 'CEL' }).catch((timeout: CommandResult) => timeout);

/** What a thermostat can be asked. One at a time: `sendCommand` sees to that. */
export const commandService = {
  /** Opens the session. Gives the thermostat's first reply, whose "id" is its serial number. */
  async bootstrap(tenant: string) {
    const reply = await send(packets.bootstrapRequest, tenant);
    if (!['id', 'text', 'nonce'].every((member) => member in reply))
      throw new Error('The thermostat sent no challenge');
    const { id, text, nonce } = reply as Challenge;
    const issued = await fetchSessionKey({ id, text, nonce });
    sessionKey = issued.sessionKey;
    // A signature that the thermostat doesn't take shows in the first enciphered command.
    const { code } = await send(packets.bootstrapReply, issued.signature);
    if (code === linkError.COMMAND_WRITE_ERROR) throw new Error('The signature never reached the thermostat');
    return reply;
  },
  keepAlive: () => send(packets.keepAlive, newEcho()),
  /** Is answered when somebody presses a key on the thermostat. */
  identify: () => send(packets.identify, undefined),
  disconnect: () => send(packets.disconnect, undefined),

  read: async (paths: readonly string[]) => readResult(paths, await localControl(readRequest(paths))),
  async write(values: Record<string, SettingValue>) {
    const reply = await localControl(writeRequest(values));
    return reply.st === 'fail' ? reply : writeResult(reply);
  },

  /** Page 0 starts a new survey, page 1 is the first of its results. */
  scanWifi: (page: 0 | 1) => send(packets.wifiScan, page),
  setUpWifi: (ssid: string, password: string) => send(packets.wifiSetup, { ssid, pw: password }),
  factoryReset: () => send(packets.factoryReset, undefined),
  /** The image is Base64 text, under "data". */
  readConfiguration: (type = 0) => send(packets.readConfiguration, type),
  writeConfiguration: (image: string) => send(packets.writeConfiguration, image),
};
