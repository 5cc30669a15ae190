/** Which firmware the boards behind the connected module run, and whether the manifests know a later one. */
import { constants } from '@/core/constants';
import { t } from '@/core/texts/i18n';
import { buildConfiguration as build } from '@/platform/buildConfiguration';
import {
  getBtmVersionInfo,
  getDeluxePrimaryControlDeviceInfo,
  getDeluxeSecondaryControlDeviceInfo,
  getPcmVersionInfo,
  getVfdVersionInfo,
  getWallControlVersionInfo,
  partNumberOf,
} from '../boardIdentity';
import type { ModuleType } from '../bus/busAddresses';
import type { FirmwareDeviceDetail } from '../moduleRecords';
import { doesFileExist } from './firmwareFolder';
import { ManifestService } from './ManifestService';
import { fileNameOf } from './manifestDocument';
import { decimalVersion, versionPartOf } from './versions';

export type UpdatableBoard = FirmwareDeviceDetail['id'];
export type BoardKind = UpdatableBoard | 'wallControl';

/** The drive's version is a text. Only the wall control has a model number. What the board doesn't tell is empty. */
type BoardVersionInfo = { kspr: string; softwareVersion: number | string; modelNumber?: string };

const isTold = (board?: BoardVersionInfo) => !!board?.kspr && board.softwareVersion !== '';

/** In the order of their rows. */
export const boardsOf = (isIndoor = false): UpdatableBoard[] =>
  isIndoor ? ['primaryControl', 'secondaryControl', 'btm'] : ['pcm', 'btm', 'vfd'];

const versionInfo = (identity = ''): BoardVersionInfo => ({
  kspr: partNumberOf(identity),
  softwareVersion: Number.parseFloat(versionPartOf(identity)),
});

const reads: Record<BoardKind, (serial: string, module?: ModuleType) => Promise<BoardVersionInfo>> = {
  pcm: async (serial) => versionInfo((await getPcmVersionInfo(serial)).softwareReleaseNumberChannel),
  btm: async (serial, module) => versionInfo((await getBtmVersionInfo(serial, module)).softwareReleaseNumberChannel),
  primaryControl: async (serial) =>
    versionInfo((await getDeluxePrimaryControlDeviceInfo(serial)).softwareReleaseNumberChannel),
  secondaryControl: async (serial) =>
    versionInfo((await getDeluxeSecondaryControlDeviceInfo(serial)).softwarePartNumber),
  async vfd(serial) {
    const { vfdKsprNumber: kspr = '', vfdSoftwareVersion: softwareVersion = '' } = await getVfdVersionInfo(serial);
    return { kspr, softwareVersion };
  },
  async wallControl(serial) {
    try {
      const { softwareReleaseNumberChannel, modelNumber } = await getWallControlVersionInfo(serial);
      return { ...versionInfo(softwareReleaseNumberChannel), modelNumber };
    } catch (error) {
      if (build.BYPASS_MISSING_WALL_CONTROL === 'true') return versionInfo('');
      throw error;
    }
  },
};

const nothingKnown = () => ({
  currentVersionInfo: {} as Partial<Record<BoardKind, BoardVersionInfo>>,
  deviceDetails: [] as FirmwareDeviceDetail[],
  allFirmwareFilesDownloaded: false,
  outdoorUnitModelNumber: '',
});

/** Work takes hold of this before it waits, so that a late answer of one unit never counts for the next. */
let known = nothingKnown();

/** Every doubt about the latest version counts as up to date. */
function isUpToDate({ kspr, softwareVersion: current }: BoardVersionInfo) {
  const latest = ManifestService.getLatestFirmwareVersion(kspr);
  if (!latest) return true;
  const latestNumber = Number(decimalVersion(latest));
  if (Number.isNaN(latestNumber)) return true;
  return !(typeof current === 'string' ? current < latest : current < latestNumber);
}

function shown(version: number | string) {
  if (typeof version === 'string') return version;
  return Number.isNaN(version) ? '' : version.toFixed(2);
}

function rowOf(id: UpdatableBoard, board: BoardVersionInfo | undefined, wallControlModel?: string) {
  if (!board) throw new Error(`The version of "${id}" was not read`);
  const latest = ManifestService.getLatestFirmwareVersion(board.kspr) ?? '';
  return {
    id,
    name: t(`bluetooth.firmware.boards.${id}`),
    currentVersion: shown(board.softwareVersion),
    latestVersion:
      shown(id === 'vfd' ? latest : Number.parseFloat(decimalVersion(latest))) || constants.FIRMWARE.UNKNOWN_VERSION,
    releaseNotesUrl: ManifestService.getLatestFirmwareReleaseNotesUrl(board.kspr, wallControlModel),
    isUpdated: isTold(board) ? isUpToDate(board) : undefined,
  };
}

/** A board that hasn't told its version is neither this nor up to date. */
export const isOutdated = ({ isUpdated }: FirmwareDeviceDetail) => isUpdated === false;

const hasFile = (kspr = '') => doesFileExist(fileNameOf(ManifestService.getLatestFirmwareUrl(kspr)) ?? '');

/** Rows and download flag stay as they were built: read the boards first, then build them. */
export const FirmwareService = {
  /** Before another unit is paired. */
  forget() {
    known = nothingKnown();
  },

  /** Fails when a board refuses what it told before. `module` matters for "btm" alone. */
  async loadFirmwareInfoFromBoards(kind: BoardKind, serial: string, module?: ModuleType) {
    const { currentVersionInfo } = known;
    const board = await reads[kind](serial, module);
    if (isTold(currentVersionInfo[kind]) && !isTold(board)) throw new Error(`"${kind}" has refused its version`);
    currentVersionInfo[kind] = board;
  },

  /** Fails when one of the module's boards was never read. */
  async loadHardwareVersions(isIndoor?: boolean) {
    const unit = known;
    const versions = unit.currentVersionInfo;
    await ManifestService.restore();
    const wallControlModel = isIndoor ? undefined : versions.wallControl?.modelNumber;
    const rows = boardsOf(isIndoor).map((id) => rowOf(id, versions[id], wallControlModel));
    const present = await Promise.all(rows.filter(isOutdated).map(({ id }) => hasFile(versions[id]?.kspr)));
    unit.allFirmwareFilesDownloaded = present.every(Boolean);
    unit.deviceDetails = rows;
  },

  loadDeluxeHardwareVersions: (): Promise<void> => FirmwareService.loadHardwareVersions(true),

  async loadOutdoorUnitModelNumber(serial: string) {
    const unit = known;
    unit.outdoorUnitModelNumber = (await getPcmVersionInfo(serial)).modelNumber ?? '';
  },

  areFaultsEnabled(kind: BoardKind) {
    const board = known.currentVersionInfo[kind];
    if (!board) throw new Error(`The version of "${kind}" was not read`);
    return Number(board.softwareVersion) >= Number(build.MINIMUM_PCM_VERSION_FOR_FAULTS ?? '');
  },

  getCurrentVersionInfo: () => known.currentVersionInfo,
  getDeviceDetails: () => known.deviceDetails,
  /** Those of the boards that need an update. */
  areAllFirmwareFilesDownloaded: () => known.allFirmwareFilesDownloaded,
  getOutdoorUnitModelNumber: () => known.outdoorUnitModelNumber,
};
