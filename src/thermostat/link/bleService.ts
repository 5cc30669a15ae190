import { inTime } from '@/core/inTime';
import { central } from '@/platform/ble';
import type { Channel, Peripheral } from '@/platform/ble/types';
import { androidApiLevel } from '@/platform/permissions';
import { thermostatGatt } from './linkCodes';
import { handleAndroidPermissions } from './scanPermission';
import { ignore, pause } from './waiting';

export type BlePeripheral = Peripheral & { name: string; connected?: boolean };

/** The way to a connected thermostat. It lacks the channels that the peripheral doesn't offer. */
export type BleDevice = { id: string; mtu: number; requests?: Channel; replies?: Channel };

const scanSeconds = 5;
/** For a scan whose end the phone never reports. */
const longestScan = 15_000;
/** A thermostat needs a moment after the connection before it lists its services. */
const settlingTime = 900;
const longestConnect = 15_000;
const mtuSizes = { iPhone: 185, wanted: 200, smallest: 23 };

/** Finds peripherals, and connects to one of them. */
export class BleService {
  /** What the last scan found, in the order of discovery. */
  peripherals = new Map<string, BlePeripheral>();
  /** Where commands go: the peripheral of the last `connect`, if that succeeded. */
  device?: BleDevice;
  onScanning?: (isScanning: boolean) => void;

  private onList?: (peripherals: BlePeripheral[]) => void;
  private running?: PromiseWithResolvers<boolean> & { timer: ReturnType<typeof setTimeout> };
  private removers: (() => void)[] = [];

  /** May be called again and again. Rejects when Android wants a permission first. */
  async start() {
    await handleAndroidPermissions();
    await central.start().catch(ignore);
    this.removeListeners();
    this.removers = [central.onDiscover((found) => this.add(found)), central.onScanEnd(() => this.endScan(true))];
  }

  removeListeners() {
    for (const remove of this.removers.splice(0)) remove();
  }

  /**
   * Scans with an empty list, unless a scan is running. From now on `onList` alone hears of each new peripheral.
   * Resolves at the end of the scan: false when it couldn't start.
   */
  scan(onList: (peripherals: BlePeripheral[]) => void) {
    this.onList = onList;
    if (this.running) return this.running.promise;

    const timer = setTimeout(() => void this.stopScan().catch(ignore), longestScan);
    const scan = { ...Promise.withResolvers<boolean>(), timer };
    this.running = scan;
    this.peripherals = new Map();
    this.onScanning?.(true);

    const begin = async () => {
      await this.start();
      // A connected thermostat no longer advertises.
      const connected = await central.connectedPeripherals().catch(() => []);
      for (const peripheral of connected) this.add({ ...peripheral, connected: true });
      if (this.running === scan) await central.scan(scanSeconds);
    };
    begin().catch(() => this.running === scan && this.endScan(false));
    return scan.promise;
  }

  async stopScan() {
    if (!this.running) return;
    this.endScan(true);
    await central.stopScan();
  }

  private endScan(hasRun: boolean) {
    clearTimeout(this.running?.timer);
    this.running?.resolve(hasRun);
    this.running = undefined;
    this.onScanning?.(false);
  }

  private add(peripheral: Peripheral & { connected?: boolean }) {
    if (this.peripherals.has(peripheral.id)) return;
    this.peripherals.set(peripheral.id, { ...peripheral, name: peripheral.name || 'NO NAME' });
    this.onList?.([...this.peripherals.values()]);
  }

  /** Never rejects: `device` tells how it went. */
  async connect({ id }: Peripheral) {
    this.device = undefined;
    this.device = await inTime(longestConnect, openDevice(id)).catch(() => this.disconnect(id));
  }

  /** Never rejects, and holds nobody up: the link may be gone already. */
  async disconnect(id: string) {
    await inTime(2000, central.disconnect(id)).catch(ignore);
    return undefined;
  }
}

async function openDevice(id: string): Promise<BleDevice> {
  await central.connect(id);
  await pause(settlingTime);
  const channels = await central.channels(id);
  await central.readRssi(id).catch(ignore);
  const mtu = androidApiLevel()
    ? await central.requestMtu(id, mtuSizes.wanted).catch(() => mtuSizes.smallest)
    : mtuSizes.iPhone;
  const offered = (uuid: string) =>
    channels.find(({ service, characteristic }) => service === thermostatGatt.service && characteristic === uuid);
  return { id, mtu, requests: offered(thermostatGatt.requests), replies: offered(thermostatGatt.replies) };
}

export const bleService = new BleService();
