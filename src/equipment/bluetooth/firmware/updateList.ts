import type { FirmwareDeviceDetail } from '../moduleRecords';
import { FirmwareService, type UpdatableBoard } from './FirmwareService';
import { ManifestService } from './ManifestService';
import { fileNameOf } from './manifestDocument';
import { splitVersion, type Version } from './versions';

/** One board to update, and the version that it is to get. */
export type FirmwareUpdate = Version & {
  id: UpdatableBoard;
  order: number;
  kspr: string;
  fileName: string;
  crc: number;
};

/** The module comes last: it carries the others' files, and goes silent while it installs its own. */
const orders: Record<UpdatableBoard, number> = { pcm: 1, primaryControl: 1, vfd: 2, secondaryControl: 2, btm: 3 };

const isByte = (value: number) => value >= 0 && value <= 255;

function updateOf({ id }: FirmwareDeviceDetail): FirmwareUpdate {
  const kspr = FirmwareService.getCurrentVersionInfo()[id]?.kspr ?? '';
  const fileName = fileNameOf(ManifestService.getLatestFirmwareUrl(kspr));
  if (!fileName) throw new Error('No filename could be parsed from the URL');
  const crc = ManifestService.getLatestFirmwareCrc(kspr);
  const version = splitVersion(ManifestService.getLatestFirmwareVersion(kspr) ?? '');
  if (!isByte(version.major) || !isByte(version.minor)) throw new Error(`The version of ${kspr} is unreadable`);
  return { id, order: orders[id], kspr, fileName, crc, ...version };
}

export const updateList = (outdated: FirmwareDeviceDetail[]) =>
  outdated.map(updateOf).sort((one, other) => one.order - other.order);
