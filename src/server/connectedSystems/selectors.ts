import { constants } from '@/core/constants';
import type { RootState } from '@/core/store/rootState';
import { createSimpleReduxSelectors } from '@/core/store/sliceGenerators';
import type { ProductRecord } from './customerQueries';

export const {
  getOrbisCancelConnectionTimerSelector,
  getOrbisDataSharingInfoSelector,
  getOrbisModalsSelector,
  getOrbisPropertyIdSelector,
  getOrbisRefreshSelector,
  getOrbisRelearnSelector,
  getOrbisSystemIdSelector,
  getOrbisVppInfoSelector,
  getOrbisWallControlSelector,
} = createSimpleReduxSelectors('orbis', [
  'cancelConnectionTimer',
  'dataSharingInfo',
  'modals',
  'propertyId',
  'refresh',
  'relearn',
  'systemId',
  'vppInfo',
  'wallControl',
]);

type Orbis = RootState['orbis'];
type KeyedField = Extract<keyof Orbis, `${string}By${string}`>;

/** Each makes a selector of one entry, by the key that the field's name tells. */
const entryOf =
  <Field extends KeyedField>(field: Field) =>
  (key: string) =>
  (state: RootState) => {
    const entries: Orbis[Field] = state.orbis[field];
    return entries[key] as Orbis[Field][string];
  };

export const getOrbisPropertyByIdSelector = entryOf('propertiesById');
export const getOrbisSystemByIdSelector = entryOf('systemsById');
export const getOrbisProductsBySystemIdSelector = entryOf('productsBySystemId');
export const getOrbisWallControlBySerialNoSelector = entryOf('wallControlsBySerialNo');
export const getOrbisWallControlStatusBySerialNoSelector = entryOf('wallControlsStatusBySerialNo');
export const getOrbisWallControlZoningBySerialNoSelector = entryOf('wallControlsZoningBySerialNo');
export const getOrbisNotificationsBySerialNoSelector = entryOf('notificationsBySerialNo');

/**
 * The number by which a wall control is asked, and under which its readings are kept. One kind goes by its ESN: its
 * serial number can be missing, or be that of others, too.
 */
export const addressNumber = ({ systemType, serialNo, esn }: ProductRecord) =>
  (systemType === constants.PRODUCT_TYPE.ECOBEE_NI ? esn : serialNo) ?? '';

// What follows belongs to whatever is selected just now; a record that hasn't arrived is missing.

export const selectedProperty = ({ orbis }: RootState) => orbis.propertiesById[orbis.propertyId];
export const selectedSystem = ({ orbis }: RootState) => orbis.systemsById[orbis.systemId];
export const selectedProducts = ({ orbis }: RootState) => orbis.productsBySystemId[orbis.systemId];
export const selectedVppInfo = ({ orbis }: RootState) => orbis.vppInfo[orbis.systemId];
export const selectedConditions = ({ orbis }: RootState) =>
  orbis.wallControlsBySerialNo[addressNumber(orbis.wallControl)];
export const selectedStatus = ({ orbis }: RootState) =>
  orbis.wallControlsStatusBySerialNo[addressNumber(orbis.wallControl)];

/** A wall control shows the alerts of the whole system. */
export const selectedAlerts =
  (productType: string) =>
  ({ orbis }: RootState) => {
    if (productType === constants.WALL_CONTROL_TYPE) return orbis.alertsBySystemId[orbis.systemId];
    const isIndoor = productType === constants.INDOOR_TYPE;
    return (isIndoor ? orbis.indoorUnitAlertsBySerialNo : orbis.outdoorUnitAlertsBySerialNo)[
      addressNumber(orbis.wallControl)
    ];
  };
