export type Orientation = {
  /** The phone lies on its side for as long as the component that calls this is mounted. */
  useLandscape(): void;
};
