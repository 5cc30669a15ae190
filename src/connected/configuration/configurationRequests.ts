/** Which request reads and writes which product. Units are addressed by the serial number of their wall control. */
import { constants } from '@/core/constants';
import { graphqlClient } from '@/server/connectedSystems/client';
import { getControlConfigParams } from '@/server/connectedSystems/controlConfigParams';
import type { ConfigurationRecord } from '@/server/connectedSystems/equipmentQueries';
import { orbisMutations } from '@/server/connectedSystems/mutations';
import { orbisQueries } from '@/server/connectedSystems/queries';
import { sendChange } from '@/server/connectedSystems/sendChange';
import type { ProductRules } from './configurationState';

/**
 * The type selects the request and the set of edit rules; systemType matters to the requests only
 * for a wall control.
 */
export type Product = { type: string; serialNo: string; systemType: string };

const { INDOOR_CONTROL_TYPE, OUTDOOR_CONTROL_TYPE, PRODUCT_TYPE } = constants;

/**
 * A query name is used twice, to find the query and to pick the answer out of the response, so it
 * has to equal the response field.
 */
const products = {
  indoorUnit: { query: 'queryIduConfigurationBySerialNo', update: 'updateIduConfigBySerialNo' },
  outdoorUnit: { query: 'queryOduConfigurationBySerialNo', update: 'updateOduConfigBySerialNo' },
  wallControl: { query: 'queryWallControlConfigBySerialNo', update: 'updateWallControlConfigBySerialNo' },
} as const;

/**
 * Any type that is neither the indoor nor the outdoor one counts as a wall control.
 */
function getObjectKeyValue(type: string) {
  if (type === INDOOR_CONTROL_TYPE) return 'indoorUnit';
  return type === OUTDOOR_CONTROL_TYPE ? 'outdoorUnit' : 'wallControl';
}

/**
 * Bypasses the cache, so each call asks the server. An answer without data gives null, while a
 * rejected query is passed on to the caller.
 */
export async function readConfiguration({ type, serialNo: id, systemType }: Product) {
  const key = getObjectKeyValue(type);
  const name = products[key].query;
  const { data } = await graphqlClient.query<Partial<Record<string, { data: ConfigurationRecord | null } | null>>>({
    query: orbisQueries[name],
    variables: key === 'wallControl' ? { id, systemType } : { id },
    fetchPolicy: 'no-cache',
  });
  return data?.[name]?.data ?? null;
}

/**
 * The Ecobee mutation is for the wall control alone: an indoor unit in an Ecobee system is still
 * written with updateIduConfigBySerialNo. Reading makes no such split and sends systemType along
 * instead.
 */
export function writeConfiguration({ type, serialNo: id, systemType }: Product, data: Record<string, unknown>) {
  const key = getObjectKeyValue(type);
  const isEcobee = key === 'wallControl' && systemType === PRODUCT_TYPE.ECOBEE;
  const name = isEcobee ? 'updateEcobeeWallControlConfigBySerialNo' : products[key].update;
  return sendChange(orbisMutations[name], { id, data });
}

/** Only two kinds of system have edit rules. */
export async function readRules({ type, systemType }: Product): Promise<ProductRules> {
  const { controlConfigEditParams: sets, systemConditionsParams: ranges } = (await getControlConfigParams()).data;
  const byKind = new Map([
    [PRODUCT_TYPE.ECOBEE as string, sets?.ecobee],
    [PRODUCT_TYPE.SOLVANE, sets?.solvane],
  ]);
  // For other systems editRules is undefined, but the ranges are still returned.
  return { editRules: byKind.get(systemType)?.[getObjectKeyValue(type)], ranges };
}
