import type { RootState } from '@/core/store/rootState';
import { createSimpleReduxSelectors } from '@/core/store/sliceGenerators';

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
export const getOrbisIndoorUnitAlertsBySerialNoSelector = entryOf('indoorUnitAlertsBySerialNo');
export const getOrbisOutdoorUnitAlertsBySerialNoSelector = entryOf('outdoorUnitAlertsBySerialNo');
export const getOrbisAlertsBySystemIdSelector = entryOf('alertsBySystemId');
export const getOrbisNotificationsBySerialNoSelector = entryOf('notificationsBySerialNo');

/** The systems as the search has found them. */
export const getOrbisSystemsByPropertyIdSelector = (propertyId: string) => (state: RootState) =>
  state.orbis.propertiesById[propertyId]?.systems;
