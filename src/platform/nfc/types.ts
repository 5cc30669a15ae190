/** Access to one NFC tag at a time. Frames and answers are the tag chip's own bytes. */
export type Nfc = {
  /** Whether the phone can talk to the control boards' tags at all. */
  isSupported(): Promise<boolean>;
  isEnabled(): Promise<boolean>;
  openSettings(): void;

  /** Waits until the phone touches a tag. Rejects with `NfcEnded` when that doesn't happen. */
  waitForTag(message: string): Promise<void>;
  /** The tag's identifier as hexadecimal text. */
  readTagId(): Promise<string>;
  /** Rejects when the tag has gone, or with `NfcEnded`. */
  send(frame: number[]): Promise<number[]>;
  /** For a frame that the tag obeys in silence. An answer all the same is handed on. */
  sendUnanswered(frame: number[]): Promise<number[]>;
  /** Changes the text of the sheet that an iPhone shows during a session. Other phones show none. */
  setMessage(message: string): void;
  /** Ends the session, or the wait for a tag. An iPhone's sheet closes with a tick, or with the problem given. */
  close(problem?: string): void;
};

/** The session ended without the tag's doing. */
export class NfcEnded extends Error {
  reason: 'cancelled' | 'timedOut';

  constructor(reason: 'cancelled' | 'timedOut') {
    super(reason);
    this.reason = reason;
  }
}
