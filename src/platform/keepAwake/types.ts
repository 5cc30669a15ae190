export type KeepAwake = {
  /** The display stays on for as long as the component that calls this is mounted. */
  useKeepAwake(): void;
};
