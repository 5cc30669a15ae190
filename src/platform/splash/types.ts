export type Splash = {
  /** Keeps the boot splash on screen until `hideSplash`. Call it while the app's code loads. */
  keepSplash(): void;
  hideSplash(): void;
};
