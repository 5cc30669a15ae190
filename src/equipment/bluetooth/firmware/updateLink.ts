import type { Bytes } from '../../bytes/codecs';
import type { BusName, ModuleType } from '../bus/busAddresses';
import { type EquipmentCommand, readCommand } from '../bus/frames';
import { TRModule2 } from '../transport/TRModule2';
import { Ended } from '../transport/waits';

/** The module that an update speaks to. */
export type UpdateLink = {
  serial: string;
  destination: ModuleType;
  /** Whom the keep-alive asks afterwards. */
  keepAlive?: BusName;
  /** Once it is aborted, waits and the next exchange reject with `Ended`. What is under way is finished. */
  signal?: AbortSignal;
};

export async function exchange(link: UpdateLink, ...commands: EquipmentCommand[]): Promise<Bytes[]> {
  // Bluetooth may have gone off between two polls; the user has been told so.
  if (link.signal?.aborted || TRModule2.hasHandledStateChange) throw new Ended();
  return TRModule2.sendCommandsSynchronously(commands, link.serial, link.keepAlive);
}

/** One block of the module's update table. */
export async function readUpdateBlock(link: UpdateLink, block: number) {
  const [reply = []] = await exchange(link, readCommand(link.destination, 7, block));
  return reply;
}

/** A busy module is asked again after this time. */
export const pollInterval = 1000;
