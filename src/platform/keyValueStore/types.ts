/** Plain texts that outlive the app's end. Anything secret belongs into `secureStore`. */
export type KeyValueStore = {
  get: (key: string) => Promise<string | null>;
  set: (key: string, value: string) => Promise<void>;
  remove: (key: string) => Promise<void>;
};
