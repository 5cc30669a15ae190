export type DeviceInfo = {
  /** Version name of the installed app, such as 5.4.1. */
  appVersion(): string;
  buildNumber(): string;
  systemName: string;
  systemVersion: string;
  deviceModel: string;
  isEmulator: boolean;
};
