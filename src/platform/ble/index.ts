import type { EventSubscription } from 'react-native';
import BleManager, {
  BleScanCallbackType,
  BleScanMatchMode,
  BleScanMode,
  BleState,
  type Peripheral as Report,
} from 'react-native-ble-manager';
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

/** An iPhone writes UUIDs in capitals, and both phones shorten those that the Bluetooth standard has numbered. */
const longUuid = (uuid: string) =>
  (uuid.length <= 8 ? `${uuid.padStart(8, '0')}-0000-1000-8000-00805f9b34fb` : uuid).toLowerCase();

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
  connectedPeripherals: async () => (await BleManager.getConnectedPeripherals([])).map(peripheralOf),

  connect: (id) => BleManager.connect(id),
  disconnect: (id) => BleManager.disconnect(id),
  async channels(id, services) {
    const { characteristics = [] } = await BleManager.retrieveServices(id, services);
    return characteristics.map((found) => channelOf({ ...found, peripheral: id }));
  },
  readRssi: (id) => BleManager.readRSSI(id),
  requestMtu: (id, mtu) => BleManager.requestMTU(id, mtu),
  bond: (id) => BleManager.createBond(id),

  read: (channel) => BleManager.read(...at(channel)),
  write: (channel, bytes, largestWrite) => BleManager.write(...at(channel), bytes, largestWrite),
  writeWithoutResponse: (channel, bytes, largestWrite) =>
    BleManager.writeWithoutResponse(...at(channel), bytes, largestWrite),
  startNotifications: (channel) => BleManager.startNotification(...at(channel)),
  stopNotifications: (channel) => BleManager.stopNotification(...at(channel)),

  onDiscover: (listener) => remover(BleManager.onDiscoverPeripheral((report) => listener(peripheralOf(report)))),
  onScanEnd: (listener) => remover(BleManager.onStopScan(() => listener())),
  onDisconnect: (listener) => remover(BleManager.onDisconnectPeripheral(({ peripheral }) => listener(peripheral))),
  onValue: (listener) =>
    remover(
      BleManager.onDidUpdateValueForCharacteristic((event) => listener({ ...channelOf(event), bytes: event.value })),
    ),
};
