/*
 * Passes each call on to the maker's native module, which is looked up anew every time, so that
 * loading this code can't fail without it.
 */
import { NativeEventEmitter, NativeModules } from 'react-native';
import type { EquipmentModule, NativeOperations, Paced } from './types';

/** The maker's module is added to a build by hand. An app without it starts all the same. */
function native(): NativeOperations {
  if (!NativeModules.TRModule) throw new Error('Native TR Module not linked');
  return NativeModules.TRModule;
}

export const equipmentModule: EquipmentModule = {
  // `async` turns the error of a missing module into a rejection, so callers handle it like any
  // other failure of the promise.
  isAuthorized: async () => native().isAuthorized(),
  authorize: async (key) => native().authorize(key),
  requestSync: async () => native().requestSync(),
  logout: async () => native().logout(),
  requestGeolocationSync: async () => native().requestGeolocationSync(),
  // Without a promise to reject, a missing module throws at once here.
  startDiscovery: () => native().startDiscovery(),
  stopDiscovery: () => native().stopDiscovery(),
  startSession: async (serial) => native().startSession(serial),
  stopSession: async (serial) => native().stopSession(serial),
  sendCommand: async (frame, serial) => native().sendCommand(frame, serial),
  install: async (deviceName, serial) => native().install(deviceName, serial),
  on(event, listener) {
    // Called for its check alone, before an emitter is built on the module.
    native();
    const subscription = new NativeEventEmitter(NativeModules.TRModule).addListener(event, listener as () => void);
    return () => subscription.remove();
  },
};

export const paced: Paced = (milliseconds) => milliseconds;
