import { table1Block4 } from '@/equipment/bluetooth/records/table1';
import type { Bytes } from '@/equipment/bytes/codecs';

export type BoardFirmware = { partNumber: string; version: string };

/** What a write returns is the data of its reply. */
type Block = { read?: () => Bytes; write?: (data: Bytes) => Bytes | undefined };

/** What one device on the bus answers, by table and block: "7/4". It refuses everything else. */
export type Blocks = Record<`${number}/${number}`, Block>;

/** Table 1 block 4. The firmware is looked at with each read, so an update shows. */
export const identityBlock = (
  description: string,
  firmware: BoardFirmware,
  unit = { model: '', serial: '' },
): Block => ({
  read: () =>
    table1Block4.encode({
      description,
      softwareReleaseNumberChannel: `${firmware.partNumber}-${firmware.version}`,
      modelNumber: unit.model,
      unitSerialNumber: unit.serial,
    }),
});
