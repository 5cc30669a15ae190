export type Permissions = {
  hasCamera(): Promise<boolean>;
  /** Asks the user, unless the phone knows the answer already. */
  requestCamera(): Promise<boolean>;
  /** Opens the app's page in the phone's settings. */
  openSettings(): Promise<void>;
};
