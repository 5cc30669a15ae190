/** The signed-in session and the user's lasting preferences. Everything here outlives the app's end. */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '@/core/store/rootState';
import { createSimpleReduxSelectors, createSimpleReduxSetters } from '@/core/store/sliceGenerators';
import type { DistributorLocation } from '../rest/distributorLocation';

/** What the app reads of the back-end's profile. */
export type UserDetails = {
  userId: string;
  /** "Pending" while the account awaits approval, else "Active". */
  userStatus?: string;
  firstName?: string;
  lastname?: string;
  email?: string;
  phone?: string;
  /** A company's administrator may look at customers' settings, but not change them. */
  isAdmin?: boolean;
  company?: { id?: string; name?: string };
  brands?: { brandCode?: string; brandName?: string }[];
  companyTypes?: Record<string, string>[];
};

export type UserState = {
  deviceUUID: string | null;
  /** One store for each `userId`; a guest's stands under "Guest". */
  favoriteStore: Record<string, DistributorLocation>;
  onboarded: boolean;
  brands: string[];
  /** The remembered sign-in name, as typed. */
  username: string | null;
  userDetails: UserDetails | null;
  /** Kept in the phone's protected storage, apart from the rest of this record. */
  idToken: string | null;
  /** Whole seconds since 1970, like `idTokenExpiration`. */
  refreshTokenExpire: number | null;
  idTokenExpiration: number | null;
  isFetching: boolean;
  isSuccess: boolean;
  isError: boolean;
  errorMessage: string | null;
  /** Who has seen the notice that the account was approved, by `userId`. */
  activeAccountAcknowledged: Record<string, boolean>;
  /** Who signs in by fingerprint or face, by name in small letters. */
  userBiometrics: Record<string, boolean | null>;
  /** The first sync of the equipment-Bluetooth module has been done. */
  bluetoothSetupStatus: boolean;
  bluetoothSyncInProgress: boolean;
  companyType: string | null;
  tdhId: string | null;
  /** The dealer's PIN for the co-branded thermostat. */
  ecobeeId: string | null;
};

export const initialState: UserState = {
  deviceUUID: null,
  favoriteStore: {},
  onboarded: false,
  brands: [],
  username: null,
  userDetails: null,
  idToken: null,
  refreshTokenExpire: null,
  idTokenExpiration: null,
  isFetching: false,
  isSuccess: false,
  isError: false,
  errorMessage: null,
  activeAccountAcknowledged: {},
  userBiometrics: {},
  bluetoothSetupStatus: false,
  bluetoothSyncInProgress: false,
  companyType: null,
  tdhId: null,
  ecobeeId: null,
};

export const userSlice = createSlice({
  name: 'user',
  initialState,
  reducers: {
    setOnboarded: (state) => {
      state.onboarded = true;
    },
    setFavoriteStore: (state, { payload }: PayloadAction<{ username: string; favStoreData: DistributorLocation }>) => {
      state.favoriteStore[payload.username] = structuredClone(payload.favStoreData);
    },
    setActiveAccountAcknowledged: (state, { payload }: PayloadAction<{ username: string; status: boolean }>) => {
      state.activeAccountAcknowledged[payload.username] = payload.status;
    },
    setUserBiometrics: (state, { payload }: PayloadAction<{ username: string; status: boolean | null }>) => {
      state.userBiometrics[payload.username] = payload.status;
    },
    setIDToken: (state, { payload }: PayloadAction<string | null>) => {
      state.idToken = payload;
    },
    setUserCompanyType: (state, { payload }: PayloadAction<string | null>) => {
      state.companyType = payload;
    },
    ...createSimpleReduxSetters(initialState, [
      'deviceUUID',
      'brands',
      'userDetails',
      'username',
      'refreshTokenExpire',
      'idTokenExpiration',
      'bluetoothSetupStatus',
      'bluetoothSyncInProgress',
      'tdhId',
      'ecobeeId',
    ]),
  },
});

export const {
  setOnboarded,
  setDeviceUUID,
  setBrands,
  setFavoriteStore,
  setUserDetails,
  setUsername,
  setIDToken,
  setRefreshTokenExpire,
  setIdTokenExpiration,
  setActiveAccountAcknowledged,
  setUserBiometrics,
  setBluetoothSetupStatus,
  setBluetoothSyncInProgress,
  setUserCompanyType,
  setTdhId,
  setEcobeeId,
} = userSlice.actions;

export const {
  getUserActiveAccountAcknowledgedSelector,
  getUserBluetoothSetupStatusSelector,
  getUserBluetoothSyncInProgressSelector,
  getUserCompanyTypeSelector,
  getUserEcobeeIdSelector,
  getUserTdhIdSelector,
  getUserIdTokenSelector,
  getUserOnboardedSelector,
} = createSimpleReduxSelectors('user', [
  'activeAccountAcknowledged',
  'bluetoothSetupStatus',
  'bluetoothSyncInProgress',
  'companyType',
  'ecobeeId',
  'tdhId',
  'idToken',
  'onboarded',
]);

export const getUserSelector = (state: RootState) => state.user;
export const getUserFavoriteStoreSelector = (state: RootState) => state.user.favoriteStore;
export const getUserBrandsSelector = (state: RootState) => state.user.brands;
export const getUserBiometricsSelector = (state: RootState) => state.user.userBiometrics;
export const getUserDetailsSelector = (state: RootState) => state.user.userDetails;
export const getUsernameSelector = (state: RootState) => state.user.username;
