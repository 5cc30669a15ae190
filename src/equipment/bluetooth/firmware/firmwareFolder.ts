/** The firmware files on the phone. A file that stands there under its name is whole and checked. */
import { Mutex } from 'async-mutex';
import { files } from '@/platform/files';
import { send } from '@/server/rest/sendRequest';
import { crc16ccitt } from './crc16ccitt';
import { fileNameOf, type ManifestEntry, type ManifestSet } from './manifestDocument';

const firmwareFolder = 'firmware';

const downloadTimeout = 5 * 60_000;

/** The pass after a sign-in may still run when the technician starts another, and would delete its files. */
const onePass = new Mutex();

const pathOf = (name: string) => `${firmwareFolder}/${name}`;

export const doesFileExist = async (name: string) => (await files.list(firmwareFolder)).includes(name);

/** Fails when it isn't the file that the manifest means, and removes it: the next download fetches it anew. */
export async function readFirmwareFile(name: string, crc: number) {
  const bytes = await files.readBytes(pathOf(name));
  if (crc16ccitt(bytes) === crc) return bytes;
  await files.remove(pathOf(name));
  throw new Error(`The checksum of ${name} is wrong`);
}

async function download(name: string, { firmwareUrl, crc }: ManifestEntry) {
  const bytes = new Uint8Array(await send(firmwareUrl, { timeout: downloadTimeout }, (answer) => answer.arrayBuffer()));
  // Should the app end while it writes, the next pass clears the piece away.
  const unfinished = `${name}.unfinished`;
  await files.write(pathOf(unfinished), bytes);
  await readFirmwareFile(unfinished, Number.parseInt(crc, 10));
  await files.rename(pathOf(unfinished), pathOf(name));
}

/** Fails with the first failure, but only when all have ended. */
async function allToTheirEnd(work: Promise<void>[]) {
  await Promise.allSettled(work);
  await Promise.all(work);
}

/** Leaves exactly the files of the set in the folder. Those that are there already aren't fetched again. */
export const downloadFirmware = (set: ManifestSet) =>
  onePass.runExclusive(async () => {
    const wanted = new Map<string, ManifestEntry>();
    for (const entry of Object.values(set)) {
      const name = fileNameOf(entry.firmwareUrl);
      if (name && !wanted.has(name)) wanted.set(name, entry);
    }
    const present = await files.list(firmwareFolder);
    await allToTheirEnd(present.filter((name) => !wanted.has(name)).map((name) => files.remove(pathOf(name))));
    const missing = [...wanted].filter(([name]) => !present.includes(name));
    await allToTheirEnd(missing.map(([name, entry]) => download(name, entry)));
  });
