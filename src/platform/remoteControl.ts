import type { RemoteControls } from './remoteControl.types';

/** Nothing controls the app from outside on a phone. */
export function offerRemoteControl(_controls: RemoteControls) {}
