export type MapsApp = 'apple' | 'google';

export type OutsideLinks = {
  /** Hands an address to the app that the phone keeps for it. Rejects when there is none. */
  openAddress(address: string): Promise<void>;
  /** Opens the dialer with a number as people write it: "(555) 010-2000 ext. 12". */
  dial(phone: string): Promise<void>;
  /** Opens driving directions to a postal address. Android has one maps app; on iOS the user chooses. */
  openDirections(destination: string, app?: MapsApp): Promise<void>;
};
