/**
 * Offers a file of the app's document folder through the phone's share sheet. Ends when the sheet has been closed;
 * closing it without a choice is no error.
 */
export type ShareFile = (path: string, title: string, mimeType: string) => Promise<void>;
