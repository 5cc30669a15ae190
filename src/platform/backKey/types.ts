export type BackKey = {
  /**
   * Hears the system's back key until the returned function is called. The newest listener is asked first; one that
   * answers true has dealt with the key, so the older ones aren't asked and the app stays where it is.
   */
  onBackKey(listener: () => boolean): () => void;
};
