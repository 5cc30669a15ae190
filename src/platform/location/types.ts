/** In degrees. */
export type Position = { latitude: number; longitude: number };

export type Location = {
  /** Whether the phone's location services are switched on. */
  isLocationOn(): Promise<boolean>;
  /** Whether the app may see the exact position; on an iPhone, any position. Never asks. */
  hasLocationPermission(): Promise<boolean>;
  /** Asks the user to let the app see the position, unless that is settled already. Gives the answer. */
  requestLocation(): Promise<boolean>;
  /** The phone's position, found exactly and no older than five seconds. Rejects when the app may not see it. */
  currentPosition(): Promise<Position>;
};
