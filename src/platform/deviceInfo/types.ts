export type DeviceInfo = {
  /** Version name of the installed app, such as 5.4.1. */
  appVersion(): string;
  buildNumber(): string;
  /** The app's name as it stands under its icon. */
  displayName(): string;
  /** Tells this phone from others, for this maker's apps alone. It belongs in no log. */
  deviceId(): Promise<string>;
  systemName: string;
  systemVersion: string;
  deviceModel: string;
  isEmulator: boolean;
};
