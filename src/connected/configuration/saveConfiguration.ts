import { overLiveConnection } from '@/server/connectedSystems/liveConnection';
import type { SaveOutcome } from '@/server/connectedSystems/sendChange';
import { changesOf } from './compressorRule';
import { type Product, readConfiguration, writeConfiguration } from './configurationRequests';
import type { Configuration } from './configurationState';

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

/** Writes the staged changes and tells how that went. Never rejects. */
export async function saveConfiguration(product: Product, configuration: Configuration): Promise<SaveOutcome> {
  if (!configuration.isEcobee) return writeConfiguration(product, payloadOf(configuration));

  async function send(): Promise<SaveOutcome> {
    // What goes along with the changes may have been set anew since the screen opened.
    const record = await readConfiguration(product);
    return record ? writeConfiguration(product, payloadOf({ ...configuration, record })) : 'noConnection';
  }
  // The thermostat may have ended the connection while the technician was choosing.
  return overLiveConnection(product.serialNo, send).catch(() => 'noConnection');
}
