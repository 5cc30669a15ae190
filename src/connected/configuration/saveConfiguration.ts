import { constants } from '@/core/constants';
import { overLiveConnection } from '@/server/connectedSystems/liveConnection';
import { changesOf } from './compressorRule';
import { type Product, writeConfiguration } from './configurationRequests';
import type { Configuration } from './configurationState';

/** With `noConnection` nothing has been sent. */
type Outcome = 'saved' | 'noConnection' | 'disconnected' | 'unacknowledged' | 'failed';

/** The changes alone; but a co-branded thermostat is always told its overcool value. */
export function payloadOf(configuration: Configuration) {
  const { settings, zones } = changesOf(configuration);
  const { acOvercoolMax } = configuration.record;
  return {
    ...(configuration.isEcobee && acOvercoolMax != null && { acOvercoolMax }),
    ...settings,
    ...(zones.length > 0 && { zones }),
  };
}

async function send(product: Product, configuration: Configuration): Promise<Outcome> {
  const answer = await writeConfiguration(product, payloadOf(configuration)).catch(() => undefined);
  if (answer?.code === 200) return 'saved';
  const reason = answer?.code === 503 ? answer.data?.[0]?.name : undefined;
  if (reason === constants.ERRORS.DISCONNECTED) return 'disconnected';
  return reason === constants.ERRORS.UNACKNOWLEDGED ? 'unacknowledged' : 'failed';
}

/** Writes the staged changes and tells how that went. Never rejects. */
export async function saveConfiguration(product: Product, configuration: Configuration): Promise<Outcome> {
  if (!configuration.isEcobee) return send(product, configuration);
  // The thermostat may have ended the connection while the technician was choosing.
  return overLiveConnection(product.serialNo, () => send(product, configuration)).catch(() => 'noConnection');
}
