/**
 * Offers a file of the app's document folder through the phone's share sheet. Ends when the sheet has been closed;
 * closing it without a choice is no error.
 */
export type ShareFile = (path: string, title: string, mimeType: string) => Promise<void>;

type Fetching = {
  /** Ends the download. */
  signal: AbortSignal;
  /** A sign of life: something has arrived. */
  onProgress: () => void;
  /** What the file's name ends in by its answer, such as ".xlsx". */
  extension?: string;
};

/**
 * Fetches what lies at an address, as a file that is named after its answer, and gives the way to offer it as `ShareFile`
 * does, again and again. The file stays until the next one is fetched: the app that took it may read it late.
 */
export type FetchForSharing = (address: string, fetching: Fetching) => Promise<() => Promise<void>>;
