import { equipmentModule } from '@/platform/equipmentModule';
import type { Bytes } from '../../bytes/codecs';
import { beginsAlike, type EquipmentFrame, frameSize, isRefusal, isWrite, payloadOf } from '../bus/frames';
import { retryWait } from './nativeErrors';
import { pause, unlessEnded } from './waits';

const retriesForEachPiece = 5;

/** What a refused read gives: older boards lack some tables. A table that is there but empty gives another empty list. */
export const refused: Bytes = [];
export const isEmptyTable = (payload: Bytes) => payload.length === 0 && payload !== refused;

/** The payload of a frame's reply. A long one comes in pieces: the same frame is sent again for each. */
export async function exchange(frame: EquipmentFrame, serial: string, sessionEnd?: AbortSignal): Promise<Bytes> {
  async function nextPiece(isFirst: boolean) {
    for (let retries = retriesForEachPiece; ; retries--) {
      try {
        const piece = await unlessEnded(sessionEnd, () => equipmentModule.sendCommand(frame, serial));
        if (isFirst || piece.length > 0) return piece;
      } catch (error) {
        const wait = retryWait(error);
        if (!wait || retries === 0) throw error;
        await pause(wait, sessionEnd);
      }
      if (retries === 0) throw new Error('The reply broke off');
    }
  }

  let reply = await nextPiece(true);
  let restarts = 0;
  while (reply.length < frameSize(reply)) {
    const piece = await nextPiece(false);
    // After a failure a module may go on with the rest, or begin the reply anew.
    const isAnew = beginsAlike(piece, reply);
    if (isAnew && restarts++ === retriesForEachPiece) throw new Error('The reply broke off');
    reply = isAnew ? piece : [...reply, ...piece];
  }
  if (isRefusal(reply) && isWrite(frame)) throw new Error('The device has refused the command');
  // A reply without a body doesn't even name its table.
  return isRefusal(reply) || !frameSize(reply) ? refused : payloadOf(reply);
}
