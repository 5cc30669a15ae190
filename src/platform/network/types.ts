export type Network = {
  /** Whether the phone is connected to a network. As long as that isn't known it counts as connected. */
  isConnected(): Promise<boolean>;
  /** Tells the present state, once known, and each change of it. Returns the way to stop that. */
  watchNetwork(listener: (connected: boolean) => void): () => void;
};
