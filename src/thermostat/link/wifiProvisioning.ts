/** A client of the FreeRTOS Wi-Fi provisioning service, whose messages are CBOR maps with their type in "w". */
import { decode, encode } from 'cborg';
import { central } from '@/platform/ble';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { androidApiLevel } from '@/platform/permissions';
import { textOfBytes } from './fragments';
import { ignore } from './waiting';

const networkConfig = {
  service: 'a9d7166a-d72e-40a9-a002-48044cc30100',
  toPhone: 'a9d7166a-d72e-40a9-a002-48044cc30102',
  toDevice: 'a9d7166a-d72e-40a9-a002-48044cc30103',
};

const messageType = { listNetworks: 1, network: 2, networkSaved: 4 };

export type ProvisioningMessage = { w: number; [member: string]: unknown };

/** `macAddress` is the BSSID in decimal numbers, such as "0:17:34:51:68:85". */
export type WifiNetwork = ProvisioningMessage & { macAddress: string };

function send(peripheral: string, message: ProvisioningMessage, largestWrite?: number) {
  const channel = { peripheral, service: networkConfig.service, characteristic: networkConfig.toDevice };
  return central.write(channel, [...encode(message)], largestWrite);
}

/** Connects afresh, without the thermostat's session. */
export async function reconnect(id: string) {
  await central.disconnect(id).catch(ignore);
  await central.connect(id).catch(ignore);
}

/** Asks for at most ten networks ("h"), found within three seconds ("t"). They come one by one. */
export async function listNetworks(id: string) {
  const channels = await central.channels(id);
  if (androidApiLevel()) await central.requestMtu(id, 100);
  for (const channel of channels) central.startNotifications(channel).catch(ignore);
  for (const channel of channels)
    if (channel.service === networkConfig.service) central.write(channel, [1]).catch(ignore);
  await send(id, { h: 10, t: 3, w: messageType.listNetworks });
}

export async function saveNetwork(id: string, message: ProvisioningMessage) {
  await central.channels(id);
  await send(id, message, 512);
}

function messageOf(bytes: number[]): ProvisioningMessage | undefined {
  try {
    return decode(Uint8Array.from(bytes));
  } catch {
    return undefined;
  }
}

type Listeners = { onNetwork: (network: WifiNetwork) => void; onSaved: (response: ProvisioningMessage) => void };

/** Returns the way to stop listening. */
export const watchResponses = ({ onNetwork, onSaved }: Listeners) =>
  central.onValue(({ service, characteristic, bytes }) => {
    if (service !== networkConfig.service || characteristic !== networkConfig.toPhone) return;
    const message = messageOf(bytes);
    if (message?.w === messageType.networkSaved) onSaved(message);
    if (message?.w === messageType.network) {
      onNetwork({ ...message, macAddress: Array.from((message.b ?? []) as ArrayLike<number>).join(':') });
    }
  });

/** The account-binding token in hexadecimal digits; anything else with one character for each byte. */
export async function readCharacteristicAsText(id: string, uuid: string) {
  const channels = await central.channels(id);
  if (channels.length === 0) return '';
  const channel = channels.find(({ characteristic }) => characteristic === uuid.toLowerCase());
  if (!channel) throw new Error('The peripheral lacks this characteristic');
  const bytes = await central.read(channel);
  const isToken = uuid === buildConfiguration.ACCOUNT_BINDING_TOKEN_CHARACTERISTIC_UUID;
  return isToken ? bytes.map((byte) => byte.toString(16).padStart(2, '0')).join('') : textOfBytes(bytes);
}
