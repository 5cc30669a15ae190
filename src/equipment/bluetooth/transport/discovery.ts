import { isLocationPermissionEnabled } from '@/core/access/accessChecks';
import { equipmentModule } from '@/platform/equipmentModule';
import type { DiscoveredModule } from '@/platform/equipmentModule/types';
import { isLocationOn } from '@/platform/location';
import { reportLinkProblem } from './linkProblems';
import { unlessEnded } from './waits';

type Handlers = {
  onDevicesChanged?: (modules: DiscoveredModule[]) => void;
  onEnd?: () => void;
  /** Without an error when location is off. */
  onError?: (error?: unknown) => void;
};

/** The ways to end the subscriptions of the discovery that runs, or is about to. */
let subscriptions: (() => void)[] = [];

/** A module can stand in a list several times, each time with a part of what is known about it. */
function onePerModule(reported: DiscoveredModule[]) {
  const modules = new Map<string, DiscoveredModule>();
  for (const { serialNumber, deviceName, model } of reported) {
    const known = modules.get(serialNumber);
    modules.set(serialNumber, {
      serialNumber,
      deviceName: deviceName || (known?.deviceName ?? ''),
      model: model || (known?.model ?? ''),
    });
  }
  return [...modules.values()];
}

export function stopDiscovery() {
  const ending = subscriptions;
  subscriptions = [];
  for (const end of ending) end();
  try {
    equipmentModule.stopDiscovery();
  } catch {
    // Screens stop when they close, also in a build without the native module. Nothing runs there.
  }
}

/** Takes the place of an earlier discovery. */
export async function startDiscovery({ onDevicesChanged, onEnd, onError }: Handlers) {
  stopDiscovery();
  const mine = subscriptions;
  const answers = await Promise.all([isLocationOn(), isLocationPermissionEnabled()]);
  if (subscriptions !== mine) return;
  if (answers.includes(false)) {
    reportLinkProblem('locationOff');
    onError?.();
    return;
  }
  mine.push(
    equipmentModule.on('deviceDiscoveryEnded', () => onEnd?.()),
    equipmentModule.on('deviceDiscoveryNearbyDevicesChanged', (list) => onDevicesChanged?.(onePerModule(list))),
    equipmentModule.on('deviceDiscoveryErrorEncountered', (error) => {
      onError?.(error);
      equipmentModule.stopDiscovery();
    }),
  );
  equipmentModule.startDiscovery();
}

/** Searches until the wanted module is in reach, or until the signal comes. */
export async function findModule(isWanted: (module: DiscoveredModule) => boolean, signal?: AbortSignal) {
  let mine: typeof subscriptions | undefined;
  const search = () =>
    new Promise<void>((found, failed) => {
      startDiscovery({ onDevicesChanged: (modules) => modules.some(isWanted) && found(), onError: failed }).catch(
        failed,
      );
      mine = subscriptions;
    });
  try {
    await unlessEnded(signal, search);
  } finally {
    // The screen that the user has gone back to may have begun a discovery of its own.
    if (subscriptions === mine) stopDiscovery();
  }
}
