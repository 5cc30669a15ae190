/** What the bench beside the browser, and whole-app runs, can ask of the app itself. On a phone nobody asks. */
export type Controls = {
  offerControl(name: string, action: (...args: never[]) => unknown): void;
  /** Throws when the screen that is being opened shall fail. */
  failIfAsked(): void;
};
