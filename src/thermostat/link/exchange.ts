import { central } from '@/platform/ble';
import { bleService } from './bleService';
import type { CommandResult } from './commandResult';
import { bytesOfText, collector, cut, textOfBytes } from './fragments';
import { failure, linkError } from './linkCodes';
import type { Request } from './packets';
import { ignore } from './waiting';

const commandTimeout = 10_000;
/** A reply has to begin within 5 s, or the request goes out again half a second later. There is time for that once. */
const resendAfter = 5000 + 500;

/**
 * Writes one request to the connected thermostat and gives its reply, or a failure with one of the link's codes.
 * It rejects in one case: with the time-out's failure, when the time is up or the link drops.
 */
export async function exchange(request: Request): Promise<CommandResult> {
  const { device } = bleService;
  if (!device) return failure(linkError.NO_CONNECTED_DEVICE);
  const { id, mtu, requests, replies } = device;
  if (!requests || !replies) return failure(linkError.INVALID_SERVICE_UUID);

  const outcome = Promise.withResolvers<CommandResult>();
  const timeOut = () => outcome.reject(failure(linkError.COMMAND_TIMEOUT_ERROR));
  const failToWrite = () => outcome.resolve(failure(linkError.COMMAND_WRITE_ERROR));
  let isOver = false;
  let attempts = 0;
  let resendTimer: ReturnType<typeof setTimeout> | undefined;
  const collect = collector();

  const write = async () => {
    const attempt = ++attempts;
    resendTimer = setTimeout(() => write().catch(failToWrite), resendAfter);
    for (const fragment of cut(bytesOfText(request.text()), mtu)) {
      // A write that hung and returns at last must not mix its fragments into the re-send.
      if (isOver || attempt !== attempts) return;
      // A fragment that doesn't go out shows as a missing reply.
      await central.writeWithoutResponse(requests, fragment, mtu).catch(ignore);
    }
  };

  const begin = async () => {
    await central.stopNotifications(replies);
    await central.startNotifications(replies);
    if (!isOver) await write();
  };

  const timer = setTimeout(timeOut, commandTimeout);
  const removers = [
    central.onDisconnect((dropped) => dropped === id && timeOut()),
    central.onValue(({ peripheral, characteristic, bytes }) => {
      // What comes before the request is written is a late reply to an earlier one.
      if (attempts === 0 || peripheral !== id || characteristic !== replies.characteristic) return;
      clearTimeout(resendTimer);
      const reply = collect(bytes);
      if (reply) outcome.resolve(resultOf(reply, request));
    }),
  ];
  begin().catch(failToWrite);

  try {
    return await outcome.promise;
  } finally {
    isOver = true;
    clearTimeout(timer);
    clearTimeout(resendTimer);
    for (const remove of removers) remove();
  }
}

function resultOf(reply: number[], request: Request) {
  if (reply.length === 0) return failure(linkError.EMPTY_RESPONSE_RECEIVED);
  try {
    return request.readReply(textOfBytes(reply));
  } catch {
    return failure(linkError.ERROR_PROCESSING_RESPONSE);
  }
}
