/*
 * Joins the feature slices and the caches of the server requests into one state, and handles two
 * actions that concern more than one slice. Restoring replaces whole slices and ends there;
 * forgetting server data empties the caches first and then goes on to the slices like other
 * actions. The list of APIs serves twice, for the middlewares in makeStore and for the emptying,
 * so a new API belongs there as well as in the state type and the combined reducer.
 */
import { combineReducers, createAction, type Reducer } from '@reduxjs/toolkit';
import { featureFlagsSlice } from '@/core/store/featureFlagsSlice';
import { jobsSlice } from '@/core/store/jobsSlice';
import { networkSlice } from '@/core/store/networkSlice';
import type { RootState } from '@/core/store/rootState';
import { bluetoothSlice } from '@/equipment/bluetooth/bluetoothSlice';
import { nfcDefermentSlice } from '@/equipment/board/nfcDefermentSlice';
import { nfcSlice } from '@/equipment/board/nfcSlice';
import { orbisSlice } from '@/server/connectedSystems/connectedSystemsSlice';
import { createAccountApi } from '@/server/rest/accountApi';
import { catalogAuthAPI, catalogPublicAPI } from '@/server/rest/catalogApi';
import { documentsAuthAPI, documentsPublicAPI } from '@/server/rest/documentsApi';
import { modelAPI } from '@/server/rest/modelApi';
import { partsAvailabilitySlice } from '@/server/rest/partsStock';
import { accountSlice } from '@/server/rest/pendingSignUp';
import { storeLocatorAPI } from '@/server/rest/storeLocatorApi';
import { warrantyAPI } from '@/server/rest/warrantyApi';
import { forgetServerData } from '@/server/serverData';
import { oktaAuthApi } from '@/server/signIn/identityProvider';
import { oktaAuthSlice } from '@/server/signIn/oktaAuthSlice';
import { apiAuthSlice } from '@/server/tokens/appToken';
import { userSliceApi } from '@/server/user/profileApi';
import { userSlice } from '@/server/user/userSlice';
import { shopifyAdminApi } from '@/shop/api/adminApi';
import { shopifyStorefrontApi } from '@/shop/api/storefrontApi';
import { shopMarloSlice } from '@/shop/shopMarloSlice';
import { halfAppliedSlice } from '@/thermostat/halfAppliedSlice';
import { thermostatSlice } from '@/thermostat/thermostatSlice';
import { searchHistorySlice } from '@/toolbox/home/searchHistorySlice';
import { literatureHistorySlice } from '@/toolbox/literature/literatureHistorySlice';

/** The caches of the server requests, in the order in which an action passes their middlewares. */
export const serverApis = [
  catalogPublicAPI,
  modelAPI,
  storeLocatorAPI,
  warrantyAPI,
  documentsPublicAPI,
  catalogAuthAPI,
  documentsAuthAPI,
  createAccountApi,
  oktaAuthApi,
  shopifyAdminApi,
  shopifyStorefrontApi,
  userSliceApi,
] as const;

/**
 * Parameters of type never[] let a reducer with any state and action types fit, which unknown[]
 * would refuse. The state is then read from what the reducer returns.
 */
type StateOf<Part extends { reducer: (...given: never[]) => unknown }> = ReturnType<Part['reducer']>;

/** Written out, because its members are then worked out one by one: slices and APIs may use it in their own files. */
declare module '@/core/store/rootState' {
  // Merges with the interface in that module, so other files can import the type without importing
  // this one and closing a circle of imports.
  interface RootState {
    /**
     * For an API the key has to equal its reducerPath, because its own selectors and
     * withoutServerData look its state up by that.
     */
    catalogAuthAPI: StateOf<typeof catalogAuthAPI>;
    catalogPublicAPI: StateOf<typeof catalogPublicAPI>;
    documentsAuthAPI: StateOf<typeof documentsAuthAPI>;
    documentsPublicAPI: StateOf<typeof documentsPublicAPI>;
    modelAPI: StateOf<typeof modelAPI>;
    storeLocatorAPI: StateOf<typeof storeLocatorAPI>;
    warrantyAPI: StateOf<typeof warrantyAPI>;
    createAccountApi: StateOf<typeof createAccountApi>;
    oktaAuthApi: StateOf<typeof oktaAuthApi>;
    userSliceApi: StateOf<typeof userSliceApi>;
    shopifyAdminApi: StateOf<typeof shopifyAdminApi>;
    shopifyStorefrontApi: StateOf<typeof shopifyStorefrontApi>;
    /**
     * Names of slices are used as text elsewhere: recordable compares them both with these keys
     * and with the first part of an action's type. A new name here has to be carried over there.
     */
    account: StateOf<typeof accountSlice>;
    apiAuth: StateOf<typeof apiAuthSlice>;
    bluetooth: StateOf<typeof bluetoothSlice>;
    featureFlags: StateOf<typeof featureFlagsSlice>;
    halfApplied: StateOf<typeof halfAppliedSlice>;
    jobs: StateOf<typeof jobsSlice>;
    orbis: StateOf<typeof orbisSlice>;
    literatureHistory: StateOf<typeof literatureHistorySlice>;
    network: StateOf<typeof networkSlice>;
    nfc: StateOf<typeof nfcSlice>;
    nfcSuccessModalDeferment: StateOf<typeof nfcDefermentSlice>;
    oktaAuth: StateOf<typeof oktaAuthSlice>;
    partsAvailability: StateOf<typeof partsAvailabilitySlice>;
    searchHistory: StateOf<typeof searchHistorySlice>;
    shopMarlo: StateOf<typeof shopMarloSlice>;
    thermostat: StateOf<typeof thermostatSlice>;
    user: StateOf<typeof userSlice>;
  }
}

/**
 * The annotation makes the compiler refuse this if a member of RootState has no reducer. Slices
 * that an action doesn't touch keep their identity, and keepState relies on that to see whether
 * anything needs writing.
 */
const slices: Reducer<RootState> = combineReducers({
  catalogAuthAPI: catalogAuthAPI.reducer,
  catalogPublicAPI: catalogPublicAPI.reducer,
  documentsAuthAPI: documentsAuthAPI.reducer,
  documentsPublicAPI: documentsPublicAPI.reducer,
  modelAPI: modelAPI.reducer,
  storeLocatorAPI: storeLocatorAPI.reducer,
  warrantyAPI: warrantyAPI.reducer,
  createAccountApi: createAccountApi.reducer,
  oktaAuthApi: oktaAuthApi.reducer,
  userSliceApi: userSliceApi.reducer,
  shopifyAdminApi: shopifyAdminApi.reducer,
  shopifyStorefrontApi: shopifyStorefrontApi.reducer,
  account: accountSlice.reducer,
  apiAuth: apiAuthSlice.reducer,
  bluetooth: bluetoothSlice.reducer,
  featureFlags: featureFlagsSlice.reducer,
  halfApplied: halfAppliedSlice.reducer,
  jobs: jobsSlice.reducer,
  orbis: orbisSlice.reducer,
  literatureHistory: literatureHistorySlice.reducer,
  network: networkSlice.reducer,
  nfc: nfcSlice.reducer,
  nfcSuccessModalDeferment: nfcDefermentSlice.reducer,
  oktaAuth: oktaAuthSlice.reducer,
  partsAvailability: partsAvailabilitySlice.reducer,
  searchHistory: searchHistorySlice.reducer,
  shopMarlo: shopMarloSlice.reducer,
  thermostat: thermostatSlice.reducer,
  user: userSlice.reducer,
});

/** Puts slices back as they were when the app ended. */
export const restoreState = createAction<Partial<RootState>>('root/restore');

/**
 * Empties the caches but keeps the rest of each API's state, such as its configuration and
 * subscriptions, which a full reset would lose.
 */
function withoutServerData(state: RootState): RootState {
  const emptied = serverApis.map(({ reducerPath, reducer }) => {
    // Called with undefined, a reducer starts from its initial state, so these three parts come
    // back empty.
    const { queries, mutations, provided } = reducer(undefined, forgetServerData());
    // The old state is spread first, so the empty parts replace the filled ones.
    return [reducerPath, { ...state[reducerPath], queries, mutations, provided }];
  });
  // The other slices are taken over as the same objects, so this step alone gives keepState
  // nothing to write.
  return { ...state, ...Object.fromEntries(emptied) };
}

/**
 * The state is undefined at the very first action, and then both special cases are passed over so
 * that the slices can build their initial state.
 */
export const rootReducer: Reducer<RootState> = (state, action) => {
  // Replaces top-level members whole: a payload of only { jobs } leaves the user as it is, but its
  // jobs must be complete. fromRecord sees to that by filling missing fields from the current
  // state. The slices themselves never get this action.
  if (state && restoreState.match(action)) return { ...state, ...action.payload };
  // The slices still receive the action after the caches are emptied, so one that handles it can
  // do so in the same step.
  return slices(state && forgetServerData.match(action) ? withoutServerData(state) : state, action);
};
