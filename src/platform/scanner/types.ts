export type ScannerViewProps = {
  /** Told the text of the code in the middle of the picture, and undefined once it has left it. */
  onCode: (text: string | undefined) => void;
  /** There is no camera, or it doesn't start. */
  onFail: () => void;
};
