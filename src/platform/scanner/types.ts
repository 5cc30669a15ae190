export type ScannerViewProps = {
  /** Told the text of the code that the camera is aimed at, and undefined once that has left the picture. */
  onCode: (text: string | undefined) => void;
  /** There is no camera, or it doesn't start. */
  onFail: () => void;
};
