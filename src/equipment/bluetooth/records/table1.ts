import { ascii } from '../../bytes/section';
import { record } from './record';

/** Who a device is. Every device answers it. */
export const table1Block4 = record({
  description: { at: 0, as: ascii(24) },
  deviceLocation: { at: 24, as: ascii(24) },
  /** Part number, hyphen and software version: "KSPR410275-03.05". */
  softwareReleaseNumberChannel: { at: 48, as: ascii(16) },
  modelNumber: { at: 64, as: ascii(20) },
  factorySerialNumber: { at: 84, as: ascii(12) },
  unitSerialNumber: { at: 96, as: ascii(24) },
});
