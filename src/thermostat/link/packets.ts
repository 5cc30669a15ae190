/** Every request to the thermostat is one JSON object: the command's number in "cmd", and at most two more members. */
import { decipher, encipher, fromBase64, fromUtf8, type Padding, toBase64, toUtf8 } from './cipher';
import { type CommandResult, isBlank } from './commandResult';

/**
 * The padding of a local-control request and of a configuration image. It is that of the thermostat's own replies;
 * no real thermostat has confirmed yet that it takes the same.
 */
export const requestPadding: Padding = 'pkcs7';

export type Packet<Given> = {
  cmd: number;
  plain?: (given: Given) => object;
  /** Follows the plain members. */
  enciphered?: (given: Given, key: string) => object;
  reshapeReply?: (reply: CommandResult, key: string) => CommandResult;
  /** The reply waits for somebody at the thermostat, so that a re-send is nothing unusual. */
  needsButton?: boolean;
};

const packet = <Given = void>(row: Packet<Given>) => row;

export const packets = {
  wifiSetup: packet<{ ssid: string; pw: string }>({
    cmd: 1,
    enciphered: ({ ssid, pw }, key) => ({ data: encipher(toUtf8(JSON.stringify({ ssid, pw })), key, 'zeros') }),
  }),
  bootstrapRequest: packet<string>({ cmd: 2, plain: (tenant) => ({ tenant_id: tenant }) }),
  identify: packet({ cmd: 3, needsButton: true }),
  bootstrapReply: packet<string>({ cmd: 4, plain: (signature) => ({ nonce: signature }) }),
  wifiScan: packet<number>({ cmd: 5, plain: (page) => ({ req: page }) }),
  keepAlive: packet<string>({
    cmd: 6,
    enciphered: (echo, key) => ({ echo: encipher(toUtf8(echo), key, 'zeros') }),
    reshapeReply: (reply) => ({ ...reply, EchoStatus: reply.st === 'ok' && !isBlank(reply.rsp) }),
  }),
  disconnect: packet({ cmd: 7 }),
  readConfiguration: packet<number>({
    cmd: 10,
    plain: (type) => ({ type }),
    reshapeReply: (reply, key) => ({
      ...reply,
      data: toBase64(decipher((reply.config as { Data: string }).Data, key, 'pkcs7')),
    }),
  }),
  writeConfiguration: packet<string>({
    cmd: 11,
    enciphered: (image, key) => ({
      config: { Data: encipher(fromBase64(image), key, requestPadding), Timestamp: Date.now() / 1000 },
    }),
  }),
  localControl: packet<{ text: string; format?: string }>({
    cmd: 12,
    plain: ({ format = 'qs' }) => ({ fmt: format }),
    enciphered: ({ text }, key) => ({ payload: encipher(toUtf8(text), key, requestPadding) }),
    // The status travels inside the payload; what stands beside it doesn't count.
    reshapeReply: ({ payload }, key) => {
      if (isBlank(payload)) return { payload: {} };
      const text = fromUtf8(decipher(String(payload), key, 'pkcs7'));
      return { payload: isBlank(text) ? { st: 'fail' } : membersOf(text) };
    },
  }),
  factoryReset: packet({ cmd: 13 }),
};

const membersOf = (json: string): CommandResult => ({ ...JSON.parse(json) });

/** `text` is asked anew for a re-send. `readReply` throws when the reply makes no sense. */
export type Request = { text: () => string; readReply: (text: string) => CommandResult; needsButton?: boolean };

export function requestOf<Given>(row: Packet<Given>, given: Given, key: string): Request {
  /** Without a usable key the packet goes out all the same, and the thermostat's answer decides. */
  const enciphered = () => {
    try {
      return row.enciphered?.(given, key);
    } catch {
      return undefined;
    }
  };
  return {
    text: () => JSON.stringify({ cmd: row.cmd, ...row.plain?.(given), ...enciphered() }),
    needsButton: row.needsButton,
    readReply: (text) => row.reshapeReply?.(membersOf(text), key) ?? membersOf(text),
  };
}
