/** In degrees. */
export type Position = { latitude: number; longitude: number };

export type Location = {
  /** Asks the user to let the app see the position, unless that is settled already. Gives the answer. */
  requestLocation(): Promise<boolean>;
  /** The phone's position, found exactly and no older than five seconds. Rejects when the app may not see it. */
  currentPosition(): Promise<Position>;
};
