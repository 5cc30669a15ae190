import { configureStore } from '@reduxjs/toolkit';
import { rootReducer, serverApis } from './rootReducer';
import { provideStore } from './storeAccess';

/** A fresh store, which services use from now on. The app makes one; each test may make its own. */
export function makeStore() {
  const store = configureStore({
    reducer: rootReducer,
    middleware: (defaults) =>
      // The state holds functions and timers on purpose. Changes from outside can't happen: reducers freeze what they return.
      defaults({ serializableCheck: false, immutableCheck: false }).concat(serverApis.map((api) => api.middleware)),
  });
  provideStore(store);
  return store;
}
