/**
 * Offers a file of the app's document folder through the phone's share sheet. Ends when the sheet has been closed;
 * closing it without a choice is no error.
 */
export type ShareFile = (path: string, title: string, mimeType: string) => Promise<void>;

type Fetching = {
  /** Ends the download, and deletes the file. */
  signal: AbortSignal;
  /** A sign of life: something has arrived. */
  onProgress: () => void;
  /** The file is there, and the sheet opens. */
  onFetched: () => void;
};

/** Offers what lies at an address in the same way, as a file that is named after its answer. */
export type ShareAddress = (address: string, fetching: Fetching) => Promise<void>;
