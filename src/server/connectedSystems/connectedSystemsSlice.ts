import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { createSimpleReduxSetters } from '@/core/store/sliceGenerators';
import { forgetServerData } from '../serverData';
import type {
  AlertRecord,
  DataSharingInfo,
  NotificationRecord,
  ProductRecord,
  PropertyRecord,
  SystemRecord,
} from './customerQueries';
import type { EquipmentRecord, WallControlInfoRecord } from './equipmentQueries';

type WallControlStatus = EquipmentRecord & { isDisconnected: boolean; isRuntimeReportEnabled: boolean };

type VppInfo = Pick<SystemRecord, 'vppEligibility' | 'vppActivity'>;

/** Entries are replaced whole. An answer without data is kept as such. */
type Kept<Entry> = Record<string, Entry | null | undefined>;

export type OrbisState = {
  /** Customers' homes that were picked in a search. */
  propertiesById: Kept<PropertyRecord>;
  systemsById: Kept<SystemRecord>;
  productsBySystemId: Kept<ProductRecord[]>;
  /** This and what follows `BySerialNo` goes by the wall control's `addressNumber`. */
  wallControlsBySerialNo: Kept<WallControlInfoRecord>;
  wallControlsStatusBySerialNo: Kept<WallControlStatus>;
  wallControlsZoningBySerialNo: Kept<EquipmentRecord[]>;
  outdoorUnitAlertsBySerialNo: Kept<AlertRecord[]>;
  indoorUnitAlertsBySerialNo: Kept<AlertRecord[]>;
  alertsBySystemId: Kept<AlertRecord[]>;
  notificationsBySerialNo: Kept<NotificationRecord[]>;
  /** What is selected; empty texts while nothing is. */
  propertyId: string;
  systemId: string;
  wallControl: ProductRecord;
  /** What the homeowner allows for the selected system. */
  dataSharingInfo: DataSharingInfo;
  refresh: { refreshing: boolean; success: boolean };
  /** Ends the live connection to a thermostat a minute after a refresh or relearn. */
  cancelConnectionTimer?: ReturnType<typeof setTimeout> | number;
  relearn: { success: boolean };
  /** The dialogs that are open. */
  modals: Record<'relearnLoading' | 'relearnConfirmation' | 'relearnFailure' | 'refreshFailure', boolean>;
  /** Demand response of each system. */
  vppInfo: Kept<VppInfo>;
};

const noWallControl: ProductRecord = {
  name: '',
  modelNo: '',
  serialNo: '',
  firmware: '',
  type: '',
  systemType: '',
  isPlcEquipped: '',
  esn: '',
  refrigerantType: '',
};

const initialState: OrbisState = {
  propertiesById: {},
  systemsById: {},
  productsBySystemId: {},
  wallControlsBySerialNo: {},
  wallControlsStatusBySerialNo: {},
  wallControlsZoningBySerialNo: {},
  outdoorUnitAlertsBySerialNo: {},
  indoorUnitAlertsBySerialNo: {},
  alertsBySystemId: {},
  notificationsBySerialNo: {},
  propertyId: '',
  systemId: '',
  wallControl: noWallControl,
  dataSharingInfo: { viewStatus: false, viewConfig: false, editConfig: false },
  refresh: { refreshing: false, success: false },
  relearn: { success: false },
  modals: { relearnLoading: false, relearnConfirmation: false, relearnFailure: false, refreshFailure: false },
  vppInfo: {},
};

/** How its refresh or relearn went is no news about the next one. */
function leaveWallControl(state: OrbisState) {
  state.wallControl = noWallControl;
  state.refresh = initialState.refresh;
  state.relearn = initialState.relearn;
}

/** Without a key an entry belongs to nobody: it would show wherever a key is missing. */
function keep<Entry>(entries: Kept<Entry>, key: string, entry: Entry | null | undefined) {
  if (key) entries[key] = entry;
}

type BySystem<Entry> = PayloadAction<{ systemId: string } & Entry>;
type BySerialNo<Entry> = PayloadAction<{ serialNo: string } & Entry>;
type Alerts = { alerts: AlertRecord[] | null | undefined };

/** What the connected-system screens share: the customer who is open, with systems, equipment, readings and alerts. */
export const orbisSlice = createSlice({
  name: 'orbis',
  initialState,
  reducers: {
    ...createSimpleReduxSetters(initialState, ['refresh', 'relearn', 'propertyId', 'wallControl', 'dataSharingInfo']),
    /** Wall control and permissions belong to the selected system: they never stand under another one's name. */
    setSystemId: (state, { payload }: PayloadAction<string>) => {
      if (payload === state.systemId) return;
      state.systemId = payload;
      state.dataSharingInfo = initialState.dataSharingInfo;
      leaveWallControl(state);
    },
    clearWallControl: leaveWallControl,
    setPropertyById: (state, { payload }: PayloadAction<PropertyRecord>) => {
      keep(state.propertiesById, payload.id, { ...payload });
    },
    setSystemById: (state, { payload }: PayloadAction<SystemRecord>) => {
      keep(state.systemsById, payload.systemId, { ...payload });
    },
    setProductsBySystemId: (state, { payload }: BySystem<{ products: ProductRecord[] | null }>) => {
      keep(state.productsBySystemId, payload.systemId, payload.products);
    },
    setVppInfo: (state, { payload }: BySystem<{ vppInfo: VppInfo }>) => {
      keep(state.vppInfo, payload.systemId, payload.vppInfo);
    },
    setAlertsBySystemId: (state, { payload }: BySystem<Alerts>) => {
      keep(state.alertsBySystemId, payload.systemId, payload.alerts);
    },
    setIndoorUnitAlertsBySerialNo: (state, { payload }: BySerialNo<Alerts>) => {
      keep(state.indoorUnitAlertsBySerialNo, payload.serialNo, payload.alerts);
    },
    setOutdoorUnitAlertsBySerialNo: (state, { payload }: BySerialNo<Alerts>) => {
      keep(state.outdoorUnitAlertsBySerialNo, payload.serialNo, payload.alerts);
    },
    setWallControlBySerialNo: (state, { payload }: BySerialNo<{ wallControl: WallControlInfoRecord | null }>) => {
      keep(state.wallControlsBySerialNo, payload.serialNo, payload.wallControl);
    },
    setWallControlStatusBySerialNo: (state, { payload }: BySerialNo<{ wallControlStatus: WallControlStatus }>) => {
      keep(state.wallControlsStatusBySerialNo, payload.serialNo, payload.wallControlStatus);
    },
    setWallControlZoningBySerialNo: (state, { payload }: BySerialNo<{ wallControlZoning: EquipmentRecord[] }>) => {
      keep(state.wallControlsZoningBySerialNo, payload.serialNo, payload.wallControlZoning);
    },
    setNotificationsBySerialNo: (state, { payload }: BySerialNo<{ notifications: NotificationRecord[] | null }>) => {
      keep(state.notificationsBySerialNo, payload.serialNo, payload.notifications);
    },
    /** Shows or hides dialogs; those that aren't named stay as they are. */
    setOrbisModal: (state, { payload }: PayloadAction<Partial<OrbisState['modals']>>) => {
      Object.assign(state.modals, payload);
    },
    /** At most one timer is pending: the one before never fires. */
    setCancelConnectionTimer: (state, { payload }: PayloadAction<OrbisState['cancelConnectionTimer']>) => {
      clearTimeout(state.cancelConnectionTimer);
      state.cancelConnectionTimer = payload;
    },
  },
  extraReducers: (builder) => builder.addCase(forgetServerData, () => initialState),
});

export const {
  clearWallControl,
  setAlertsBySystemId,
  setCancelConnectionTimer,
  setDataSharingInfo,
  setIndoorUnitAlertsBySerialNo,
  setNotificationsBySerialNo,
  setOrbisModal,
  setOutdoorUnitAlertsBySerialNo,
  setProductsBySystemId,
  setPropertyById,
  setPropertyId,
  setRefresh,
  setRelearn,
  setSystemById,
  setSystemId,
  setVppInfo,
  setWallControl,
  setWallControlBySerialNo,
  setWallControlStatusBySerialNo,
  setWallControlZoningBySerialNo,
} = orbisSlice.actions;
