export type PdfViewProps = {
  address: string;
  /** A link inside the document was tapped. */
  onPressLink: (address: string) => void;
  /** A sign of life: something has arrived. */
  onProgress: () => void;
  onLoad: () => void;
  onFail: () => void;
};
