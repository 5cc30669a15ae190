/** What a product's card holds, by the kind of its system. */
import { findEcobeeModel } from '@/catalog/models/findModel';
import { constants } from '@/core/constants';
import type { DataSharingInfo, ProductRecord } from '@/server/connectedSystems/customerQueries';

const { ECOBEE, ECOBEE_NI, VELMORA_ELT } = constants.PRODUCT_TYPE;

type Action = 'view' | 'quietView' | 'update' | 'none';

type Contents = {
  /** On the wall control's card. */
  showsUserMode: boolean;
  permissions: (keyof DataSharingInfo)[];
  /** On a unit's card. */
  showsAlerts: boolean;
  withPlc: Action;
  withoutPlc: Action;
};

/** The communicating line, and any kind that isn't known. */
const usual: Contents = {
  showsUserMode: false,
  permissions: ['viewStatus', 'viewConfig', 'editConfig'],
  showsAlerts: true,
  withPlc: 'view',
  withoutPlc: 'view',
};

const byKind = new Map<string, Contents>([
  [ECOBEE, { ...usual, showsUserMode: true, permissions: ['viewStatus', 'editConfig'], withoutPlc: 'update' }],
  [ECOBEE_NI, { ...usual, permissions: ['viewStatus'], showsAlerts: false, withPlc: 'none', withoutPlc: 'update' }],
  [VELMORA_ELT, { ...usual, showsUserMode: true, showsAlerts: false, withPlc: 'quietView', withoutPlc: 'update' }],
]);

export const wallControlContents = ({ systemType }: ProductRecord) => byKind.get(systemType) ?? usual;

export function unitContents({ systemType, isPlcEquipped }: ProductRecord, wallControlModel: string) {
  const { showsAlerts, withPlc, withoutPlc } = byKind.get(systemType) ?? usual;
  const lacksPlc = isPlcEquipped === 'false';
  /** Of another make: a co-branded thermostat switches it, but hears nothing from it. */
  const isForeign = systemType === ECOBEE && lacksPlc && findEcobeeModel(wallControlModel);
  return { isForeign, showsAlerts: showsAlerts && !isForeign, action: lacksPlc ? withoutPlc : withPlc };
}
