/** The native half of the BLE library, with one simulated thermostat in range. */
import { EventEmitter, once } from 'node:events';
import { Platform } from 'react-native';
import { gatt, type Thermostat, thermostat } from '../../simulator/devices/thermostat';
import { thermostats } from '../../simulator/devices/thermostats';
import { withCallbacks } from './withCallbacks';

const isIos = Platform.OS === 'ios';
const data = thermostats['4F02'];

/** An iPhone hides addresses. */
const id = isIos ? '6f1c2a90-54d7-4b0e-9a63-0c8e1d7b52f4' : 'A1:B2:C3:D4:4F:02';
const peripheral = { id, name: data.name, rssi: -50, advertising: { localName: data.localName } };
/** Android lists whatever else the phone is connected to. */
const watch = { id: 'F0:03:8C:7D:41:06', name: 'Watch', rssi: 0, advertising: { localName: 'Watch' } };
const channel = (uuid: string) => ({ service: gatt.service, characteristic: uuid });

/** The commands that the thermostat has answered. */
export const answered: string[] = [];
const device = thermostat(data, { fault: () => null, omitted: () => null, onAnswered: (name) => answered.push(name) });

/**
 * Undefined while nobody is connected. Importers see each change, as an export is a live binding.
 */
export let link: ReturnType<Thermostat['connect']> | undefined;
/**
 * Handed to the device as a function, so a size agreed after connecting counts at once.
 */
let mtu = isIos ? 185 : 23;
let isNotifying = false;

const events = new EventEmitter();
const event = (name: string) => (listener: () => void) => {
  events.on(name, listener);
  return { remove: () => events.off(name, listener) };
};

/**
 * Without a subscription the reply is lost, not kept for later.
 */
function notify(value: number[]) {
  if (isNotifying) events.emit('value', { peripheral: id, ...channel(gatt.replies), value });
}

/**
 * Only iOS reports the change as an event.
 */
function setNotifying(next: boolean) {
  isNotifying = next;
  if (isIos) events.emit('notificationState', { peripheral: id, ...channel(gatt.replies), isNotifying });
}

/**
 * The link is cleared before the event, so listeners already find it gone. A second call does
 * nothing and reports nothing.
 */
function drop() {
  if (!link) return;
  link.end();
  link = undefined;
  events.emit('disconnect', { peripheral: id });
}

const scanTimers: NodeJS.Timeout[] = [];

/**
 * Emptying the list while clearing it stops both the repeated report and the time limit;
 * `clearTimeout` ends intervals, too.
 */
function endScan() {
  for (const timer of scanTimers.splice(0)) clearTimeout(timer);
  events.emit('stopScan', {});
}

/**
 * Peripheral, service and characteristic must all match and a link must be open; otherwise it
 * throws a plain string, not an `Error`.
 */
function linkAt(address: string[], characteristic: string) {
  const isRight = address.join() === [id, gatt.service, characteristic].join();
  if (!link || !isRight) throw 'Characteristic not found';
  return link;
}

/**
 * Commands act on the one link and the events tell the outcome. Subscribing and writing need
 * `connect` first, because both go through `linkAt`.
 */
export const bleRadio = {
  checkState: (answer: (state: string) => void) => answer('on'),
  onDidUpdateState: event('state'),
  onDiscoverPeripheral: event('discover'),
  onStopScan: event('stopScan'),
  onDisconnectPeripheral: event('disconnect'),
  onDidUpdateValueForCharacteristic: event('value'),
  onDidUpdateNotificationStateFor: event('notificationState'),
  ...withCallbacks({
    start() {},
    scan({ seconds }: { seconds: number }) {
      // Reported every 100 ms, but not while connected.
      const report = () => link || events.emit('discover', peripheral);
      scanTimers.push(setInterval(report, 100), setTimeout(endScan, seconds * 1000));
    },
    stopScan() {
      // On Android the event comes after this call has returned, on iOS before.
      if (isIos) endScan();
      else setTimeout(endScan);
    },
    getConnectedPeripherals: () => [...(link ? [peripheral] : []), ...(isIos ? [] : [watch])],
    async connect(wanted: string) {
      if (wanted !== id) throw 'Invalid peripheral uuid';
      // On iOS a second connect waits until the present link drops and then fails, as happens
      // within the 50 ms that `disconnect` takes there. On Android it replaces the link.
      if (isIos && link) {
        await once(events, 'disconnect');
        throw `Peripheral did disconnect: ${id}`;
      }
      link = device.connect({ mtu: () => mtu, notify, drop });
    },
    /** An iPhone answers first. */
    disconnect() {
      if (isIos) setTimeout(drop, 50);
      else drop();
    },
    retrieveServices: () => ({ ...peripheral, characteristics: [gatt.requests, gatt.replies].map(channel) }),
    readRSSI: () => peripheral.rssi,
    // Android grants whatever size is asked for.
    requestMTU(_: string, wanted: number) {
      if (isIos) throw 'Not supported';
      mtu = wanted;
      return mtu;
    },
    startNotification(...address: string[]) {
      setNotifying(Boolean(linkAt(address, gatt.replies)));
    },
    stopNotification() {
      // Stopping twice raises no second event.
      if (isNotifying) setNotifying(false);
    },
    writeWithoutResponse(to: string, service: string, characteristic: string, bytes: number[], largestWrite: number) {
      const far = linkAt([to, service, characteristic], gatt.requests);
      // Pieces go in order: 50 bytes with a largest write of 20 arrive as 20, 20 and 10. The size
      // must be above 0, or the loop wouldn't advance.
      for (let at = 0; at < bytes.length; at += largestWrite) far.receive(bytes.slice(at, at + largestWrite));
    },
  }),
};
