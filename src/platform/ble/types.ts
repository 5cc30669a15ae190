/** "Unknown" is the answer only when the phone hasn't made up its mind within a second. */
export type RadioState = 'PoweredOn' | 'PoweredOff' | 'Resetting' | 'Unauthorized' | 'Unsupported' | 'Unknown';

/** The phone's Bluetooth radio as a whole. */
export type Radio = {
  state(): Promise<RadioState>;
  /** Calls the listener at each change, never with "Unknown". Returns the way to stop that. */
  watchState(listener: (state: RadioState) => void): () => void;
  /** Android only: asks the user to switch the radio on. Rejects when that is refused. */
  enable(): Promise<void>;
};
