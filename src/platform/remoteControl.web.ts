import { benchAction } from './bench.web';
import type { RemoteControls } from './remoteControl.types';

/** Lets the bench and the whole-app runs open any screen. */
export function offerRemoteControl({ routes, open }: RemoteControls) {
  benchAction('routes', routes);
  benchAction('open', open);
}
