/** A module that installs its own firmware drops the link, and has to be found again. */
import type { BusName } from '../bus/busAddresses';
import { readCommand } from '../bus/frames';
import { findModule } from '../transport/discovery';
import { isStillStarting } from '../transport/nativeErrors';
import { TRModule2 } from '../transport/TRModule2';
import { pause } from '../transport/waits';
import { exchange, type UpdateLink } from './updateLink';

/** Until then the module may still advertise with its old firmware. */
const restartTime = 55_000;
const timeBetweenAttempts = 10_000;

/** Leaves a session open in which `witness` has answered. */
async function listenForDeviceToComeBackOnline(link: UpdateLink, witness: BusName, tries = 2) {
  for (let left = tries; ; left--) {
    await findModule(({ serialNumber }) => serialNumber === link.serial, link.signal);
    await TRModule2.startSession(link.serial);
    try {
      await exchange(link, readCommand(witness, 1, 4));
      return;
    } catch (error) {
      if (left === 0 || !isStillStarting(error)) throw error;
      await TRModule2.closeSession();
      await pause(timeBetweenAttempts, link.signal);
    }
  }
}

export async function sitOutRestart(link: UpdateLink, witness: BusName) {
  TRModule2.stopKeepAlive();
  await pause(restartTime, link.signal);
  await listenForDeviceToComeBackOnline(link, witness);
}
