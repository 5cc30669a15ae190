import { type EventSubscription, Platform } from 'react-native';
import BleManager, {
  BleScanCallbackType,
  BleScanMatchMode,
  BleScanMode,
  BleState,
  type Peripheral as Report,
} from 'react-native-ble-manager';
import { androidApiLevel, hasAndroidPermissions } from '../permissions';
import type { Central, Channel, Peripheral, Radio, RadioState } from './types';

const stateNames: Record<BleState, RadioState> = {
  [BleState.On]: 'PoweredOn',
  [BleState.Off]: 'PoweredOff',
  [BleState.TurningOn]: 'PoweredOff',
  [BleState.TurningOff]: 'PoweredOff',
  [BleState.Resetting]: 'Resetting',
  [BleState.Unauthorized]: 'Unauthorized',
  [BleState.Unsupported]: 'Unsupported',
  [BleState.Unknown]: 'Unknown',
};

let started: Promise<void> | undefined;

/** Only once: on an iPhone each start makes a new central, and the old one's connections are lost. */
function start() {
  started ??= BleManager.start({ showAlert: false }).catch((error) => {
    started = undefined;
    throw error;
  });
  return started;
}

/** An iPhone knows its radio's state a moment after the start, or once the user has answered its permission question. */
async function state() {
  // Android refuses to start without a radio, and tells the state all the same.
  const isStarted = await start().then(
    () => true,
    () => false,
  );
  for (;;) {
    const now = stateNames[await BleManager.checkState()];
    if (now !== 'Unknown' || !isStarted) return now;
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
}

const remover = (subscription: EventSubscription) => () => subscription.remove();

export const radio: Radio = {
  state,
  watchState(listener) {
    // The library also reports whenever somebody asks for the state.
    let last: RadioState | undefined;
    const subscription = BleManager.onDidUpdateState((event) => {
      const [before, now] = [last, stateNames[event.state]];
      if (now === 'Unknown') return;
      last = now;
      if (before && before !== now) listener(now);
    });
    state().catch(() => {});
    return remover(subscription);
  },
  enable: () => BleManager.enableBluetooth(),
};

/** Both phones shorten the UUIDs that the Bluetooth standard has numbered. */
const longUuid = (uuid: string) => (uuid.length <= 8 ? `${uuid.padStart(8, '0')}-0000-1000-8000-00805f9b34fb` : uuid);

const channelOf = ({ peripheral, service, characteristic }: Channel): Channel => ({
  peripheral,
  service: longUuid(service),
  characteristic: longUuid(characteristic),
});

const peripheralOf = ({ id, name, rssi, advertising }: Report): Peripheral => ({
  id,
  name,
  localName: advertising?.localName,
  rssi,
});

const at = ({ peripheral, service, characteristic }: Channel) => [peripheral, service, characteristic] as const;

const onDisconnect: Central['onDisconnect'] = (listener) =>
  remover(BleManager.onDisconnectPeripheral(({ peripheral }) => listener(peripheral)));

/** What the work gives in this time, or nothing. */
function within<Result>(milliseconds: number, work: Promise<Result>) {
  const end = Promise.withResolvers<undefined>();
  const timer = setTimeout(end.resolve, milliseconds);
  return Promise.race([work, end.promise]).finally(() => clearTimeout(timer));
}

/** Ends with the link, or after 2 s: there may have been none. */
function linkEnd(id: string) {
  const end = Promise.withResolvers<void>();
  const remove = onDisconnect((dropped) => dropped === id && end.resolve());
  return within(2000, end.promise).finally(remove);
}

/** An iPhone answers a disconnect while the link is still up. Its end would then fail the next connection. */
let isReady: Promise<unknown> = Promise.resolve();

export const central: Central = {
  start,
  async scan(seconds) {
    // With the radio off the library neither scans nor complains.
    if ((await state()) !== 'PoweredOn') throw new Error('Bluetooth is not on');
    await BleManager.scan({
      serviceUUIDs: [],
      seconds,
      allowDuplicates: true,
      callbackType: BleScanCallbackType.AllMatches,
      matchMode: BleScanMatchMode.Sticky,
      scanMode: BleScanMode.LowLatency,
    });
  },
  stopScan: () => BleManager.stopScan(),
  async connectedPeripherals() {
    // Without the permission, Android would end the app.
    if (androidApiLevel() >= 31 && !(await hasAndroidPermissions(['BLUETOOTH_CONNECT']))) return [];
    return (await BleManager.getConnectedPeripherals([])).map(peripheralOf);
  },

  connect: (id) => isReady.then(() => BleManager.connect(id)),
  disconnect(id) {
    if (Platform.OS === 'ios') isReady = linkEnd(id);
    return BleManager.disconnect(id);
  },
  async channels(id, services) {
    // An iPhone never answers for a peripheral that has none.
    const found = await within(10_000, BleManager.retrieveServices(id, services));
    if (!found) throw new Error('The peripheral lists no services');
    return (found.characteristics ?? []).map((each) => channelOf({ ...each, peripheral: id }));
  },
  readRssi: (id) => BleManager.readRSSI(id),
  requestMtu: (id, mtu) => BleManager.requestMTU(id, mtu),
  bond: (id) => BleManager.createBond(id),

  read: (channel) => BleManager.read(...at(channel)),
  write: (channel, bytes, largestWrite) => BleManager.write(...at(channel), bytes, largestWrite),
  writeWithoutResponse: (channel, bytes, largestWrite) =>
    BleManager.writeWithoutResponse(...at(channel), bytes, largestWrite),
  async startNotifications(channel) {
    let isRefused = false;
    // An iPhone answers a refusal as it answers success. Only this event, which comes before, tells them apart.
    const subscription = BleManager.onDidUpdateNotificationStateFor(({ peripheral, characteristic, isNotifying }) => {
      const isMeant = peripheral === channel.peripheral && longUuid(characteristic) === channel.characteristic;
      if (isMeant) isRefused = !isNotifying;
    });
    try {
      await BleManager.startNotification(...at(channel));
    } finally {
      subscription.remove();
    }
    if (isRefused) throw new Error('The peripheral refuses to notify');
  },
  stopNotifications: (channel) => BleManager.stopNotification(...at(channel)),

  onDiscover: (listener) => remover(BleManager.onDiscoverPeripheral((report) => listener(peripheralOf(report)))),
  onScanEnd: (listener) => remover(BleManager.onStopScan(() => listener())),
  onDisconnect,
  onValue: (listener) =>
    remover(
      BleManager.onDidUpdateValueForCharacteristic((event) => listener({ ...channelOf(event), bytes: event.value })),
    ),
};
