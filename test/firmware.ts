/** For tests of firmware updates against the simulated modules, with small files and without a server. */
import { crc16ccitt } from '@/equipment/bluetooth/firmware/crc16ccitt';
import { FirmwareService } from '@/equipment/bluetooth/firmware/FirmwareService';
import { refreshFirmwareValues } from '@/equipment/bluetooth/firmware/firmwareLists';
import { ManifestService } from '@/equipment/bluetooth/firmware/ManifestService';
import { bench } from '@/platform/bench.web';
import { files } from '@/platform/files';
import { firmwareReleases } from '../simulator/devices/firmwareReleases';
import type { ModuleName } from '../simulator/devices/modules/modulePlans';
import { connectTo } from './modules';

export const manifestEntry = (kspr: string, version: string, content = '') => ({
  kspr,
  version,
  firmwareUrl: `https://firmware.example.com/${kspr}.bin`,
  releaseNotesByBrand: {},
  crc: `${crc16ccitt(new TextEncoder().encode(content))}`,
  thermostatRequirements: [],
});

type Published = { content?: string; versions?: Partial<Record<keyof typeof firmwareReleases, string>> };

/** A session with a unit whose boards were read, and a file for each of them on the phone. */
export async function readyToUpdate(name: ModuleName, { content = 'x'.repeat(500), versions }: Published = {}) {
  const connection = await connectTo(name);
  const entries = Object.entries(firmwareReleases).map(([board, { kspr, published }]) =>
    manifestEntry(kspr, versions?.[board as keyof typeof versions] ?? published, content),
  );
  await ManifestService.updateLocalManifestVersions(Object.fromEntries(entries.map((it) => [it.kspr, it])));
  for (const { kspr } of entries) await files.write(`firmware/${kspr}.bin`, content);
  FirmwareService.forget();
  await refreshFirmwareValues();
  bench.run('forgetModuleCommands');
  return connection;
}

/** Lets the fake clock run until the work has settled. */
export async function inTime<T>(work: Promise<T>) {
  let isSettled = false;
  const settled = Promise.allSettled([work]).then(() => (isSettled = true));
  for (let seconds = 0; !isSettled; seconds++) {
    if (seconds > 3600) throw new Error('It has not ended in an hour');
    await Promise.race([settled, jest.advanceTimersByTimeAsync(1000)]);
  }
  return work;
}
