/** Files in the app's own document folder. Paths are relative to it, such as "firmware/image.bin". */
export type Files = {
  /** Writes the whole file, with the folders on its way; replaces an earlier one. Fails when there is no room for all of it. */
  write: (path: string, content: string | Uint8Array) => Promise<void>;
  readText: (path: string) => Promise<string>;
  readBytes: (path: string) => Promise<Uint8Array>;
  /** Names of the files in a folder; none when there is no such folder. */
  list: (folder: string) => Promise<string[]>;
  /** Gives a file another path in one step, so that nothing incomplete ever stands there; replaces an earlier one. */
  rename: (path: string, newPath: string) => Promise<void>;
  /** Deletes a file; one that doesn't exist is no error. */
  remove: (path: string) => Promise<void>;
};
