import { configureStore } from '@reduxjs/toolkit';
import { provideStore } from '@/core/store/storeAccess';
import { recordActions } from '@/platform/sessionRecorder';
import { endHangingLookUps, provideServerApis } from '@/server/serverData';
import { recordable } from './recordable';
import { rootReducer, serverApis } from './rootReducer';

/** A fresh store, which services use from now on. The app makes one; each test may make its own. */
export function makeStore() {
  const store = configureStore({
    reducer: rootReducer,
    middleware: (defaults) =>
      // The state holds functions and timers on purpose, and reducers freeze what they return.
      defaults({ serializableCheck: false, immutableCheck: false }).concat(
        endHangingLookUps,
        ...serverApis.map((api) => api.middleware),
        recordActions(recordable),
      ),
  });
  provideStore(store);
  provideServerApis(serverApis);
  return store;
}
