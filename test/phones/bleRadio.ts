/** The native half of the BLE library, with one simulated thermostat in range. */
import { EventEmitter } from 'node:events';
import { Platform } from 'react-native';
import { gatt, type Thermostat, thermostat } from '../../simulator/devices/thermostat';
import { thermostats } from '../../simulator/devices/thermostats';
import { withCallbacks } from './withCallbacks';

const isIos = Platform.OS === 'ios';
const data = thermostats['4F02'];

/** An iPhone hides addresses and writes UUIDs in capitals. */
const id = isIos ? '6F1C2A90-54D7-4B0E-9A63-0C8E1D7B52F4' : 'A1:B2:C3:D4:4F:02';
const written = (uuid: string) => (isIos ? uuid.toUpperCase() : uuid);
const peripheral = { id, name: data.name, rssi: -50, advertising: { localName: data.localName } };
const channel = (uuid: string) => ({ service: written(gatt.service), characteristic: written(uuid) });

/** The commands that the thermostat has answered. */
export const answered: string[] = [];
const device = thermostat(data, { fault: () => null, omitted: () => null, onAnswered: (name) => answered.push(name) });

export let link: ReturnType<Thermostat['connect']> | undefined;
let mtu = isIos ? 185 : 23;
let isNotifying = false;

const events = new EventEmitter();
const event = (name: string) => (listener: () => void) => {
  events.on(name, listener);
  return { remove: () => events.off(name, listener) };
};

function notify(value: number[]) {
  if (isNotifying) events.emit('value', { peripheral: id, ...channel(gatt.replies), value });
}

function drop() {
  if (!link) return;
  link.end();
  link = undefined;
  setTimeout(() => events.emit('disconnect', { peripheral: id }));
}

function linkAt(address: string[], characteristic: string) {
  const isRight = address.join().toLowerCase() === [id, gatt.service, characteristic].join().toLowerCase();
  if (!link || !isRight) throw 'Characteristic not found';
  return link;
}

export const bleRadio = {
  checkState: (answer: (state: string) => void) => answer('on'),
  onDidUpdateState: event('state'),
  onDiscoverPeripheral: event('discover'),
  onStopScan: event('stopScan'),
  onDisconnectPeripheral: event('disconnect'),
  onDidUpdateValueForCharacteristic: event('value'),
  ...withCallbacks({
    start() {},
    scan: () => void setTimeout(() => events.emit('discover', peripheral)),
    stopScan: () => void events.emit('stopScan', {}),
    getConnectedPeripherals: () => (link ? [peripheral] : []),
    connect(wanted: string) {
      if (wanted !== id) throw 'Invalid peripheral uuid';
      link = device.connect({ mtu: () => mtu, notify, drop });
    },
    disconnect: drop,
    retrieveServices: () => ({ ...peripheral, characteristics: [gatt.requests, gatt.replies].map(channel) }),
    readRSSI: () => peripheral.rssi,
    requestMTU(_: string, wanted: number) {
      if (isIos) throw 'Not supported';
      mtu = wanted;
      return mtu;
    },
    startNotification(...address: string[]) {
      isNotifying = Boolean(linkAt(address, gatt.replies));
    },
    stopNotification() {
      isNotifying = false;
    },
    writeWithoutResponse(to: string, service: string, characteristic: string, bytes: number[], largestWrite: number) {
      const far = linkAt([to, service, characteristic], gatt.requests);
      for (let at = 0; at < bytes.length; at += largestWrite) far.receive(bytes.slice(at, at + largestWrite));
    },
  }),
};
