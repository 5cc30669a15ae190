import { equipmentModule } from '@/platform/equipmentModule';
import type { Bytes } from '../../bytes/codecs';
import { type EquipmentFrame, frameSize, isRefusal, isWrite, payloadOf } from '../bus/frames';
import { retryWait } from './nativeErrors';
import { pause, unlessEnded } from './waits';

const retriesForEachPiece = 5;

/**
 * The payload of a frame's reply. A long one comes in pieces: the same frame is sent again for each. A read that is
 * refused has an answer, but no data: older boards lack some tables.
 */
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

  const reply = [...(await nextPiece(true))];
  while (reply.length < frameSize(reply)) reply.push(...(await nextPiece(false)));
  if (!isRefusal(reply)) return payloadOf(reply);
  if (isWrite(frame)) throw new Error('The device has refused the command');
  return [];
}
