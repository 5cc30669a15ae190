import { equipmentModule } from '@/platform/equipmentModule';
import { type EquipmentFrame, frameSize, isRefusal, payloadOf } from '../bus/frames';
import { retryWait } from './nativeErrors';
import { pause, unlessEnded } from './waits';

const retriesForEachPiece = 5;

/** A refusal counts as an answer unless this says otherwise: older boards lack some tables. */
export type ReplyRules = { failsWhenRefused?: boolean };

/** The payload of a frame's reply. A long one comes in pieces: the same frame is sent again for each. */
export async function exchange(frame: EquipmentFrame, serial: string, sessionEnd?: AbortSignal, rules?: ReplyRules) {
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
  if (rules?.failsWhenRefused && isRefusal(reply)) throw new Error('The device has refused the command');
  return payloadOf(reply);
}
