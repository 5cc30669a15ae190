/** What a page around the app may ask of it. */
export type RemoteControls = {
  /** The names of all screens. */
  routes: () => string[];
  open: (name: string, params?: object) => void;
};
