/** What the maker's manifests say about the latest firmware. It is kept on the phone, for cellars without a network. */
import { getAppName } from '@/core/configuration/config';
import { getState } from '@/core/store/storeAccess';
import { buildConfiguration as build } from '@/platform/buildConfiguration';
import { keyValueStore } from '@/platform/keyValueStore';
import { encodePathSegment } from '@/server/rest/encodeForUrl';
import { send } from '@/server/rest/sendRequest';
import { fileNameOf, type ManifestEntry, type ManifestSet, readManifest } from './manifestDocument';

const storageKey = 'manifestVersions';

/** Pairing waits for the manifests, and can do without them. */
const manifestTimeout = 15_000;

/** The wall control tells which brand a system was sold under. */
const wallControlBrands: Partial<Record<string, string>> = {
  'SOLVXVMWIF01-A': 'velmora',
  'SOLVXVMWIF01-B': 'velmora',
  'SOLVXVMTCH01-A': 'velmora',
  'SOLVXVMTCH01-B': 'velmora',
  'SOLVXOSWIF01-A': 'ostrel',
  'SOLVXOSWIF01-B': 'ostrel',
  'SOLVXOSTCH01-A': 'ostrel',
  'SOLVXOSTCH01-B': 'ostrel',
};

let versionUpdates: ManifestSet = {};
let restoring: Promise<void> | undefined;

const isSound = ([kspr, entry]: [string, ManifestEntry]) =>
  entry.kspr === kspr &&
  [entry.version, entry.firmwareUrl, entry.crc].every((text) => typeof text === 'string') &&
  Object.values(entry.releaseNotesByBrand).every((address) => typeof address === 'string') &&
  Array.isArray(entry.thermostatRequirements);

async function readStoredSet() {
  try {
    const stored: ManifestSet = JSON.parse((await keyValueStore.get(storageKey)) ?? '{}');
    if (Object.entries(stored).every(isSound)) versionUpdates = { ...stored, ...versionUpdates };
  } catch {
    // The next load replaces a damaged record.
  }
}

async function load(addresses: string[], failure: string) {
  await ManifestService.restore();
  const fetchText = (address: string) => send(address, { timeout: manifestTimeout }, (answer) => answer.text());
  const documents = await Promise.all(addresses.map(fetchText)).catch((cause) => {
    throw new Error(failure, { cause });
  });
  for (const xml of documents) ManifestService.formatResponse(xml);
  void ManifestService.updateLocalManifestVersions(versionUpdates);
}

export const ManifestService = {
  /** Takes up the set that the last run stored, once. Whoever reads the set without a load waits for this first. */
  restore() {
    restoring ??= readStoredSet();
    return restoring;
  },

  loadRemoteManifestVersions: () =>
    load(
      [build.VFD_MANIFEST_FILE_URL ?? '', build.BTM_MANIFEST_FILE_URL ?? ''],
      'Unable to load latest HVAC firmware from server',
    ),

  /** For the boards whose part numbers stand in the `bluetooth` slice: one that hasn't told its own has no manifest. */
  loadRemoteDeluxeManifestVersions() {
    const { bluetooth } = getState();
    const partNumbers = [
      bluetooth.deluxeBluetoothModuleKSPR,
      bluetooth.deluxePrimaryControlModuleKSPR,
      bluetooth.deluxeSecondaryControlModuleKSPR,
    ];
    return load(
      partNumbers
        .filter(Boolean)
        .map((kspr) => `${build.DELUXE_BTM_MANIFEST_FILE_URL ?? ''}/${encodePathSegment(kspr)}`),
      'Unable to load latest deluxe HVAC firmware from server',
    );
  },

  /** A release without a file can't be installed, and doesn't count. */
  formatResponse(xml: string) {
    for (const entry of readManifest(xml)) {
      if (fileNameOf(entry.firmwareUrl)) versionUpdates = { ...versionUpdates, [entry.kspr]: entry };
    }
  },

  async updateLocalManifestVersions(set: ManifestSet) {
    versionUpdates = set;
    await keyValueStore.set(storageKey, JSON.stringify(set)).catch(() => {}); // This run has it all the same.
  },

  getLatestManifestUpdates: () => versionUpdates,
  getLatestFirmwareVersion: (kspr: string) => versionUpdates[kspr]?.version,
  getLatestFirmwareUrl: (kspr: string) => versionUpdates[kspr]?.firmwareUrl,
  getLatestFirmwareCrc: (kspr: string) => Number.parseInt(versionUpdates[kspr]?.crc ?? '', 10),

  /** Empty when there are none for the brand. */
  getLatestFirmwareReleaseNotesUrl(kspr: string, wallControlModel = '') {
    const brand = wallControlBrands[wallControlModel] ?? getAppName() ?? '';
    return versionUpdates[kspr]?.releaseNotesByBrand?.[brand] ?? '';
  },

  /** Whether the thermostat is new enough for the latest firmware of all these boards. */
  verifyThermostatAllowsUpdate: (
    partNumbers: string[],
    { thermostatKspr, thermostatVersion }: { thermostatKspr: string; thermostatVersion: number },
  ) =>
    !partNumbers.some((partNumber) => {
      const needed = versionUpdates[partNumber]?.thermostatRequirements?.find(({ kspr }) => kspr === thermostatKspr);
      if (!needed) return false;
      if (needed.op !== 'gte') throw new Error('Unknown operator found during thermostat version verification');
      return thermostatVersion < Number.parseFloat(needed.version ?? '');
    }),
};
