/*
 * Simulates the phone's Bluetooth in the browser, with the simulator's thermostats as the
 * peripherals that can be connected. Scans report whatever is in reach and not yet linked; connect
 * then joins a thermostat to an entry in links, which holds the MTU and whether replies are passed
 * on. Requests go to the thermostat through that entry, and its replies come back as events. A
 * link ends through the thermostat's drop, whichever side starts it, so that both sides forget it.
 */
import { gatt } from '../../../simulator/devices/thermostat';
import { type ThermostatData, type ThermostatName, thermostats } from '../../../simulator/devices/thermostats';
import { benchSwitch } from '../bench.web';
import { androidApiLevel } from '../permissions/index.web';
import { connectThermostat, dropThermostats, fault } from './thermostats.web';
import type { Central, Channel, Peripheral, Radio, RadioState } from './types';

const states = {
  on: 'PoweredOn',
  off: 'PoweredOff',
  refused: 'Unauthorized',
  missing: 'Unsupported',
} satisfies Record<string, RadioState>;

export const bluetooth = benchSwitch<keyof typeof states>('bluetooth', 'on');

export const radio: Radio = {
  state: async () => states[bluetooth.get()],
  // The switch's own words are translated before the listener hears them, as in state.
  watchState: (listener) => bluetooth.watch((now) => listener(states[now])),
  async enable() {
    // Only a radio that is off can be switched on; "refused" and "missing" stay and lead to the
    // rejection.
    if (bluetooth.get() === 'off') bluetooth.set('on');
    if (bluetooth.get() !== 'on') throw new Error('User refused to enable');
  },
};

/** What an Android phone grants, whatever it is asked for. */
const grantedMtu = benchSwitch('grantedMtu', 200);

// Without this, links would outlive the radio, since the thermostats don't watch the switch
// themselves.
bluetooth.watch((now) => now !== 'on' && dropThermostats());

function event<Value>() {
  const listeners = new Set<(value: Value) => void>();
  return {
    on(listener: (value: Value) => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    tell(value: Value) {
      // The copy keeps a listener that is added during the round from hearing the current value.
      for (const listener of [...listeners]) listener(value);
    },
  };
}

const discovered = event<Peripheral>();
const scanEnded = event<void>();
const disconnected = event<string>();
const notified = event<Channel & { bytes: number[] }>();

/**
 * These only fill the scan results; connect looks among the thermostats alone and rejects their
 * ids.
 */
const bystanders: Peripheral[] = [
  { id: '5C:EB:68:10:22:9A', name: 'Trail Buds', rssi: -48 },
  { id: 'F0:03:8C:7D:41:06', rssi: -83 },
];

/**
 * The id is the code with a colon after each pair but the last, so "A1B2C3" becomes "A1:B2:C3".
 * Signal strength falls by 12 with each place: -45, -57, -69.
 */
const thermostatsInReach = () =>
  Object.entries<ThermostatData>(fault.get() === 'outOfReach' ? {} : thermostats).map(([key, data], place) => ({
    key: key as ThermostatName,
    peripheral: {
      id: data.code.replace(/..(?!$)/g, '$&:'),
      name: data.name,
      localName: data.localName,
      rssi: -45 - 12 * place,
    },
  }));

type Link = { peripheral: Peripheral; mtu: number; isNotifying: boolean; far: ReturnType<typeof connectThermostat> };
const links = new Map<string, Link>();

function linkTo(id: string) {
  const link = links.get(id);
  if (!link) throw new Error('Peripheral is not connected');
  return link;
}

const channelsOf = (peripheral: string): Channel[] =>
  fault.get() === 'lacksService'
    ? []
    : [gatt.requests, gatt.replies].map((characteristic) => ({ peripheral, service: gatt.service, characteristic }));

/**
 * The channel is checked before the link, so a wrong characteristic is reported even when nothing
 * is connected.
 */
function linkAt(channel: Channel, characteristic: string) {
  if (channel.service !== gatt.service || channel.characteristic !== characteristic) {
    throw new Error('Characteristic not found');
  }
  return linkTo(channel.peripheral);
}

const scanTimers: ReturnType<typeof setTimeout>[] = [];

function endScan() {
  // The list holds an interval and a timeout; clearTimeout stops both kinds. Emptying it also ends
  // any other scan still running.
  for (const timer of scanTimers.splice(0)) clearTimeout(timer);
  scanEnded.tell();
}

/** A connected thermostat no longer advertises. */
function reportAll() {
  const inRange = [...bystanders, ...thermostatsInReach().map(({ peripheral }) => peripheral)];
  for (const peripheral of inRange)
    if (bluetooth.get() === 'on' && !links.has(peripheral.id)) discovered.tell(peripheral);
}

const notOffered = () => Promise.reject(new Error('The characteristic does not offer that'));

export const central: Central = {
  start: async () => {},
  async scan(seconds) {
    if (bluetooth.get() !== 'on') throw new Error('Bluetooth is not on');
    // With 5 seconds, reports come at 400 ms and so on up to 4800 ms, and the end at 5000 ms.
    scanTimers.push(setInterval(reportAll, 400), setTimeout(endScan, seconds * 1000));
  },
  stopScan: async () => endScan(),
  connectedPeripherals: async () => [...links.values()].map(({ peripheral }) => peripheral),

  async connect(id) {
    const found = thermostatsInReach().find(({ peripheral }) => peripheral.id === id);
    if (!found || bluetooth.get() !== 'on') throw new Error('Connection error');
    // A second connect keeps the existing link with its MTU and its notifications.
    if (links.has(id)) return;
    // The callbacks look the link up by id when they are called, because it is stored only after
    // this call returns. Replies sent before notifications are started are dropped, not kept for
    // later.
    const far = connectThermostat(found.key, {
      mtu: () => linkTo(id).mtu,
      notify: (bytes) =>
        links.get(id)?.isNotifying &&
        notified.tell({ peripheral: id, service: gatt.service, characteristic: gatt.replies, bytes }),
      drop: () => {
        links.delete(id);
        // Whoever has just got a reply deals with that first.
        setTimeout(() => disconnected.tell(id));
      },
    });
    links.set(id, { peripheral: found.peripheral, mtu: androidApiLevel() ? 23 : 185, isNotifying: false, far });
  },
  // Dropping from the far end frees the thermostat first and then calls the drop above, which
  // removes the link and tells the listeners. Without a link nothing happens.
  disconnect: async (id) => links.get(id)?.far.drop(),
  channels: async (id) => channelsOf(linkTo(id).peripheral.id),
  readRssi: async (id) => linkTo(id).peripheral.rssi,
  async requestMtu(id) {
    // The thermostat asks for the MTU through its callback, so it sees the new size from here on.
    linkTo(id).mtu = grantedMtu.get();
    return grantedMtu.get();
  },
  bond: async (id) => void linkTo(id),

  read: notOffered,
  write: notOffered,
  writeWithoutResponse: async (channel, bytes) => linkAt(channel, gatt.requests).far.receive(bytes),
  async startNotifications(channel) {
    linkAt(channel, gatt.replies).isNotifying = true;
  },
  async stopNotifications(channel) {
    linkAt(channel, gatt.replies).isNotifying = false;
  },

  onDiscover: discovered.on,
  onScanEnd: scanEnded.on,
  onDisconnect: disconnected.on,
  onValue: notified.on,
};
