/** One fault row of the equipment behind a Bluetooth module. */
export type FaultDetail = {
  diagnosticCode: number;
  expansionCode: string;
  diagnosticCodeType?: string;
  description: string;
  zingtreeUrl: string;
  time: string | null;
};

/** One board behind a Bluetooth module and its firmware. */
export type FirmwareDeviceDetail = {
  id: 'pcm' | 'vfd' | 'btm' | 'primaryControl' | 'secondaryControl';
  name: string;
  currentVersion: string;
  latestVersion: string;
  releaseNotesUrl: string;
  /** Missing when the board hasn't told its version. */
  isUpdated?: boolean;
};
