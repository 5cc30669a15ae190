/** `deviceName` is empty until the module is activated, and then the unit's serial number. */
export type DiscoveredModule = { serialNumber: string; deviceName: string; model: string };

export type ModuleEvents = {
  deviceDiscoveryEnded: unknown;
  deviceDiscoveryNearbyDevicesChanged: DiscoveredModule[];
  deviceDiscoveryErrorEncountered: unknown;
  installProgressStateChanged: { state: number };
};

/** What the native module `TRModule` can do. It rejects with errors that have a `code` and a `message`, both texts. */
export type NativeOperations = {
  isAuthorized(): Promise<boolean>;
  authorize(key: string): Promise<void>;
  /** Brings the credentials for the modules up to date with the cloud. */
  requestSync(): Promise<void>;
  logout(): Promise<void>;
  requestGeolocationSync(): Promise<void>;
  startDiscovery(): void;
  stopDiscovery(): void;
  startSession(serial: string): Promise<void>;
  stopSession(serial: string): Promise<void>;
  /** Gives one piece of the reply. The same frame again gives the next piece. */
  sendCommand(frame: number[], serial: string): Promise<number[]>;
  /** Gives a new module the name under which its unit is registered in the cloud. */
  install(deviceName: string, serial: string): Promise<void>;
};

/** The radio to the Bluetooth modules of outdoor units and deluxe furnaces. */
export type EquipmentModule = NativeOperations & {
  /** Returns the way to stop listening. */
  on<Name extends keyof ModuleEvents>(event: Name, listener: (payload: ModuleEvents[Name]) => void): () => void;
};

/** How long a wait for equipment really takes. Only the bench's fast clock shortens it. */
export type Paced = (milliseconds: number) => number;
