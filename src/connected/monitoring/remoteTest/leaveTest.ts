import { tellThatEquipmentMayRun } from '@/core/tellThatEquipmentMayRun';
import { closeLiveConnection } from '@/server/connectedSystems/liveConnection';
import { isOwnTest, runningTest, stopTest, watchRunningTests } from '@/server/connectedSystems/runningTests';
import { auth } from '@/server/signIn/useAuth';

watchRunningTests((isLost) => isLost && tellThatEquipmentMayRun('check'));

/** The systems whose test was left, and whose user knows that it may run on. */
const told = new Set<string>();

/** For whoever goes without waiting. Tells whether the system's equipment is known to be off. */
export function leaveTest(id: string) {
  told.delete(id);
  return endTest(id);
}

/** Stops what was left running. Its user is told once when the equipment doesn't agree. */
export async function endTest(id: string) {
  if (!runningTest(id)) return true;
  const isOff = await stopTest(id);
  closeLiveConnection(id);
  if (!isOff && runningTest(id) && !told.has(id)) {
    told.add(id);
    const takeAway = tellThatEquipmentMayRun(auth.isloggedIn() && isOwnTest(id) ? () => void leaveTest(id) : 'check');
    const unwatch = watchRunningTests(() => {
      if (runningTest(id)) return;
      unwatch();
      told.delete(id);
      takeAway?.();
    });
  }
  return isOff;
}
