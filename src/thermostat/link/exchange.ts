import { central } from '@/platform/ble';
import { type BleDevice, bleService } from './bleService';
import type { CommandResult } from './commandResult';
import { bytesOfText, collector, cut, textOfBytes } from './fragments';
import { failure, linkError } from './linkCodes';
import type { Request } from './packets';
import { ignore } from './waiting';

const commandTimeout = 10_000;
/** A reply has to begin within 5 s, or the request goes out again half a second later. There is time for that once. */
const resendAfter = 5000 + 500;
/** How long a reply may still be on its way after the exchange, or after the reply before it. */
const longestDelay = 7000;

/** When the last request went out, if it stayed unanswered. */
let unansweredFrom = 0;
export const hasGoneUnansweredSince = (time: number) => unansweredFrom >= time;

/**
 * Stands while an earlier request is owed replies. The next one waits, since little ties a reply to its request. Only an
 * identification neither waits nor is waited for: its answer alone names a "key", that of the button.
 */
let lateReplies: Promise<void> | undefined;
export const areRepliesOwed = () => lateReplies !== undefined;
/** The thermostat that may yet refuse a failed identification, since that went out twice. */
let refusesLate: BleDevice | undefined;

/**
 * Writes one request to the connected thermostat and gives its reply, or a failure with one of the link's codes.
 * It rejects in one case: with the time-out's failure, when the time is up or the link drops.
 */
export async function exchange(request: Request): Promise<CommandResult> {
  if (lateReplies && !request.needsButton) await lateReplies;
  const { device } = bleService;
  if (!device) return failure(linkError.NO_CONNECTED_DEVICE);
  const { id, mtu, requests, replies } = device;
  if (!requests || !replies) return failure(linkError.INVALID_SERVICE_UUID);

  const outcome = Promise.withResolvers<CommandResult>();
  const sentAt = Date.now();
  const timeOut = () => {
    unansweredFrom = sentAt;
    outcome.reject(failure(linkError.COMMAND_TIMEOUT_ERROR));
  };
  const failToWrite = () => outcome.resolve(failure(linkError.COMMAND_WRITE_ERROR));
  let isOver = false;
  let attempts = 0;
  /** Grows each time the whole request is out. */
  let owed = 0;
  let resendTimer: ReturnType<typeof setTimeout> | undefined;
  const collect = collector();

  const resendLater = () => {
    resendTimer = setTimeout(() => write().catch(failToWrite), resendAfter);
  };

  const write = async () => {
    const attempt = ++attempts;
    resendLater();
    const fragments = cut(bytesOfText(request.text()), mtu);
    for (const fragment of fragments) {
      // A write that hung and returns at last must not mix its fragments into the re-send.
      if (isOver || attempt !== attempts) return;
      if (fragment === fragments.at(-1)) owed += 1;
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
    central.onDisconnect((dropped) => {
      if (dropped !== id) return;
      owed = 0;
      timeOut();
    }),
    onFragment(device, (fragment) => {
      // What comes before the whole request is out answers an earlier one.
      if (owed === 0) return;
      clearTimeout(resendTimer);
      const reply = collect(fragment);
      if (!reply) return;
      unansweredFrom = 0;
      if (answersAnother(reply, request, device)) return resendLater();
      owed -= 1;
      outcome.resolve(resultOf(reply, request));
    }),
  ];
  begin().catch(failToWrite);

  try {
    const result = await outcome.promise;
    // Whatever the button still answers names its key too.
    if ('key' in result) owed = 0;
    return result;
  } finally {
    isOver = true;
    clearTimeout(timer);
    clearTimeout(resendTimer);
    for (const remove of removers) remove();
    if (owed > 0 && request.needsButton) refusesLate = device;
    else if (owed > 0) lateReplies = throwAway(owed, device);
  }
}

const onFragment = ({ id, replies }: BleDevice, take: (fragment: number[]) => void) =>
  central.onValue(({ peripheral, characteristic, bytes }) => {
    if (peripheral === id && characteristic === replies?.characteristic) take(bytes);
  });

function membersOf(reply: number[]): CommandResult {
  try {
    return { ...JSON.parse(textOfBytes(reply)) };
  } catch {
    return failure(linkError.ERROR_PROCESSING_RESPONSE);
  }
}

function answersAnother(reply: number[], { needsButton = false }: Request, device: BleDevice) {
  const members = membersOf(reply);
  if ('key' in members || members.st !== 'fail') return 'key' in members !== needsButton;
  // A refusal looks the same for every request, and so does what makes no sense.
  const isOwed = lateReplies !== undefined || refusesLate === device;
  refusesLate = undefined;
  return isOwed;
}

/** Ends with the last reply, with the link, or when no more is to be expected. */
async function throwAway(owed: number, device: BleDevice) {
  const collect = collector();
  const end = Promise.withResolvers<void>();
  let timer = setTimeout(end.resolve, longestDelay);
  let left = owed;
  const removers = [
    central.onDisconnect((dropped) => dropped === device.id && end.resolve()),
    onFragment(device, (fragment) => {
      const reply = collect(fragment);
      if (!reply || 'key' in membersOf(reply)) return;
      left -= 1;
      clearTimeout(timer);
      if (left) timer = setTimeout(end.resolve, longestDelay);
      else end.resolve();
    }),
  ];
  await end.promise;
  lateReplies = undefined;
  clearTimeout(timer);
  for (const remove of removers) remove();
}

function resultOf(reply: number[], request: Request) {
  if (reply.length === 0) return failure(linkError.EMPTY_RESPONSE_RECEIVED);
  try {
    return request.readReply(textOfBytes(reply));
  } catch {
    return failure(linkError.ERROR_PROCESSING_RESPONSE);
  }
}
