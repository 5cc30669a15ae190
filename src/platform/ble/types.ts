/** "Unknown" is the answer only when the radio can't be started. */
export type RadioState = 'PoweredOn' | 'PoweredOff' | 'Resetting' | 'Unauthorized' | 'Unsupported' | 'Unknown';

/** The phone's Bluetooth radio as a whole. */
export type Radio = {
  state(): Promise<RadioState>;
  /** Calls the listener at each change, never with "Unknown". Returns the way to stop that. */
  watchState(listener: (state: RadioState) => void): () => void;
  /** Android only: asks the user to switch the radio on. Rejects when that is refused. */
  enable(): Promise<void>;
};

/** A device as it shows itself before a connection. */
export type Peripheral = { id: string; name?: string; localName?: string; rssi: number };

/** One characteristic of one peripheral. UUIDs are always in their long form and in small letters. */
export type Channel = { peripheral: string; service: string; characteristic: string };

/** Takes a listener, and returns the way to remove that one again. */
type Event<Value> = (listener: (value: Value) => void) => () => void;

/** The phone as the one who looks for peripherals and connects to them. */
export type Central = {
  start(): Promise<void>;
  /** Reports everything in range, again and again. Resolves when the scan has begun, and rejects when it can't. */
  scan(seconds: number): Promise<void>;
  stopScan(): Promise<void>;
  connectedPeripherals(): Promise<Peripheral[]>;

  /** An iPhone waits for ever for a peripheral that is out of range; `disconnect` ends that. */
  connect(id: string): Promise<void>;
  disconnect(id: string): Promise<void>;
  /** Has to be asked once after each connection, before any channel is used. */
  channels(id: string, services?: string[]): Promise<Channel[]>;
  readRssi(id: string): Promise<number>;
  /** Android only. Gives the size that was granted, which may be smaller or larger. */
  requestMtu(id: string, mtu: number): Promise<number>;
  /** Android only. */
  bond(id: string): Promise<void>;

  read(channel: Channel): Promise<number[]>;
  write(channel: Channel, bytes: number[], largestWrite?: number): Promise<void>;
  writeWithoutResponse(channel: Channel, bytes: number[], largestWrite: number): Promise<void>;
  startNotifications(channel: Channel): Promise<void>;
  stopNotifications(channel: Channel): Promise<void>;

  onDiscover: Event<Peripheral>;
  onScanEnd: Event<void>;
  /** Gives the peripheral's id, whichever side ended the connection. */
  onDisconnect: Event<string>;
  onValue: Event<Channel & { bytes: number[] }>;
};
