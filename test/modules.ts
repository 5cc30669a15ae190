/** For tests against the simulated Bluetooth modules. */
import { makeStore } from '@/app/store/makeStore';
import { setModuleType, setSerialNumber } from '@/equipment/bluetooth/bluetoothSlice';
import { TRModule2 } from '@/equipment/bluetooth/transport/TRModule2';
import { bench } from '@/platform/bench.web';
import { type ModuleName, modulePlans } from '../simulator/devices/modules/modulePlans';

/** A new store, and new modules that answer at once. */
export async function freshModules() {
  await TRModule2.closeSession();
  TRModule2.stopDiscovery();
  TRModule2.hasHandledStateChange = false;
  const switches = {
    bluetooth: 'on',
    position: 'columbus',
    moduleAuthorized: true,
    moduleExchangeTime: 0,
    moduleSignal: 'good',
    moduleActivation: 'fine',
    credentialSync: 'fine',
    signalLostAfter: null,
    wallControlUnplugged: false,
    refusedCommand: '',
    updateTrouble: 'none',
    deluxeRecipeOld: false,
    deluxeRefusesWrites: false,
  };
  for (const [name, value] of Object.entries(switches)) bench.set(name, value);
  bench.run('resetModules');
  return makeStore();
}

/** The same, with a session open to one of them. */
export async function connectTo(name: ModuleName) {
  const store = await freshModules();
  const { serialNumber: serial, type } = modulePlans[name];
  store.dispatch(setSerialNumber(serial));
  store.dispatch(setModuleType(type));
  await TRModule2.startSession(serial, type);
  return { store, serial };
}

/** Such as "read pcm 3/2". */
export const sentCommands = () => bench.run('moduleCommands') as string[];
