/** Carries firmware files from the phone to the module, which stores each for its board. */
import { readCommand, writeCommand } from '../bus/frames';
import { fileChunk, table7Block3, table7Block4, table7Block5, table7Block6, table7Block12 } from '../records/table7';
import { pause } from '../transport/waits';
import { readFirmwareFile } from './firmwareFolder';
import { exchange, pollInterval, readUpdateBlock, type UpdateLink } from './updateLink';
import type { FirmwareUpdate } from './updateList';
import { chunkSize, transferErrors, UpdateState, yes } from './updateProtocol';

/** `progress` runs from 0 to 1 for each file. `avgDownloadSpeed` is the mean time for a chunk, in milliseconds. */
type TransferProgress = { progress: number; avgDownloadSpeed: number };

const transferFailed = 'An error occurred during the file transfer';

/** A module that asks for so many chunks without getting any further never will. */
const mostRepeats = 100;

const abortCurrentDownload = (link: UpdateLink) =>
  exchange(link, writeCommand(link.destination, 7, 3, table7Block3.encode({ fwAbortCmd: yes })));

/** Clears away what an earlier update has left in the module. */
async function prepareForDownload(link: UpdateLink) {
  const { fwUpdateState: state } = table7Block4(await readUpdateBlock(link, 4));
  if (state === UpdateState.receiving || state === UpdateState.readyToInstall) await abortCurrentDownload(link);
  else if (state === UpdateState.installing) throw new Error('A firmware version is currently installing');
  else if (state !== UpdateState.idle) throw new Error('Unknown software update state');
}

/** How many chunks each file has, not rounded. */
const calculateTotalRequestCount = (updates: FirmwareUpdate[]) =>
  Promise.all(updates.map(async ({ fileName, crc }) => (await readFirmwareFile(fileName, crc)).length / chunkSize));

async function waitUntilReadyForDownload(link: UpdateLink, tries = 30) {
  for (let left = tries; ; left--) {
    const status = table7Block6(await readUpdateBlock(link, 6));
    if (status.fileTxReadyFlag === 1) return status;
    if (status.fileTxError) throw new Error(transferErrors[status.fileTxError] ?? 'Unknown error');
    if (left <= 0) throw new Error(transferFailed);
    await pause(pollInterval, link.signal);
  }
}

function announce({ kspr, major, minor, fileName, crc }: FirmwareUpdate, file: Uint8Array, link: UpdateLink) {
  const target = { fwUpdateAvailableFlag: yes, targetDeviceIdentifier: kspr, majorVersion: major, minorVersion: minor };
  const header = { fileTxCmd: 1, fileTxFilename: fileName, fileTxSize: file.length, fileTxCrc: crc };
  return exchange(
    link,
    writeCommand(link.destination, 7, 3, table7Block3.encode(target)),
    writeCommand(link.destination, 7, 5, table7Block5.encode(header)),
  );
}

async function sendChunk(file: Uint8Array, index: number, link: UpdateLink) {
  const bytes = [...file.subarray(index * chunkSize, (index + 1) * chunkSize)];
  const chunk = fileChunk.encode({ fileTxSequenceNumber: index, length: bytes.length, bytes });
  const [reply = [], status = []] = await exchange(
    link,
    writeCommand(link.destination, 7, 12, chunk),
    readCommand(link.destination, 7, 6),
  );
  const { fileTxReadyFlag, fileTxSequenceNumber: next } = table7Block12(reply);
  if (next === undefined) throw new Error(transferFailed);
  return { isReady: fileTxReadyFlag !== 0, next, percent: table7Block6(status).fileTxProgress };
}

/** Sends one file. The module alone says which chunk comes next. */
async function reprogramDownload(
  update: FirmwareUpdate,
  link: UpdateLink,
  onProgress?: (progress: TransferProgress) => void,
) {
  const file = await readFirmwareFile(update.fileName, update.crc);
  await announce(update, file, link);

  const chunkCount = Math.ceil(file.length / chunkSize);
  let reply: Awaited<ReturnType<typeof sendChunk>> | undefined;
  let meanTime = 0;
  let furthest = 0;
  let repeats = 0;
  for (let index = 0; index < chunkCount; index = reply.next) {
    const start = Date.now();
    // A module that names the last chunk and takes no more has ended the file. Whether it is whole shows before the installation.
    if (reply && !reply.isReady && index === chunkCount - 1) return;
    if (!reply?.isReady) await waitUntilReadyForDownload(link);
    reply = await sendChunk(file, index, link);

    repeats = reply.next > furthest ? 0 : repeats + 1;
    furthest = Math.max(furthest, reply.next);
    if (repeats > mostRepeats) throw new Error(transferFailed);

    meanTime = (meanTime * reply.next + Date.now() - start) / (reply.next + 1);
    if (reply.percent !== undefined) onProgress?.({ progress: reply.percent / 100, avgDownloadSpeed: meanTime });
  }
}

export const DownloadFirmwareService = { prepareForDownload, calculateTotalRequestCount, reprogramDownload };
