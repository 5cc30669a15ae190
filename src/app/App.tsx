/*
 * Sets up the providers that the whole app relies on and draws the navigation inside them. The
 * Redux store stands outermost; the other providers and the screens wait in `Restored` until the
 * saved state and the fonts are there. The overlays follow after the first screen.
 */
import { ApolloProvider } from '@apollo/client/react';
import { useFonts } from 'expo-font';
import { type ReactNode, Suspense, use, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { setIsConnectedToNetwork } from '@/core/store/networkSlice';
import { t } from '@/core/texts/i18n';
import { watchNetwork } from '@/platform/network';
import { hideSplash } from '@/platform/splash';
import { graphqlClient } from '@/server/connectedSystems/client';
import { BleProvider } from '@/thermostat/link/BleProvider';
import { Boundary } from '@/ui/Boundary';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { setKitTexts } from '@/ui/kitTexts';
import { FailureNote } from '@/ui/layout/FailureNote';
import { fontFiles } from '@/ui/theme/fonts';
import { AfterFirstScreen } from './AfterFirstScreen';
import { Navigation } from './navigation/Navigation';
import { Overlays } from './overlays/Overlays';
import { stateIsRestored, store } from './store/store';

// Runs when the module loads, before anything is drawn. The text is looked up at each call, not
// now.
setKitTexts((key) => t(key));

/** Draws nothing before jobs, user and fonts are there: the first screen depends on them, and nothing shall jump. */
function Restored({ children }: { children: ReactNode }) {
  const [hasFonts, fontError] = useFonts(fontFiles);
  // Suspends until the promise is fulfilled. The `Suspense` in `App` has no fallback, so nothing
  // is drawn meanwhile.
  use(stateIsRestored);
  // An error counts as an end of the loading too; without that, a font that can't be loaded would
  // leave the app blank.
  return (hasFonts || fontError) && children;
}

export function App() {
  // Uses `store` directly, since `App` itself stands outside the `Provider`. What `watchNetwork`
  // returns is handed to React as the effect's cleanup.
  useEffect(() => watchNetwork((isConnected) => store.dispatch(setIsConnectedToNetwork(isConnected))), []);

  // The boundary encloses the navigation alone, so a failure there leaves the dialog layer and the
  // overlays standing. `onFail` hides the splash, which could otherwise cover the failure note.
  return (
    <Provider store={store}>
      <Suspense>
        <Restored>
          <ApolloProvider client={graphqlClient}>
            <SafeAreaProvider initialMetrics={initialWindowMetrics}>
              <BleProvider>
                <GestureHandlerRootView style={styles.app}>
                  <DialogLayer>
                    <View style={styles.screens}>
                      <Boundary instead={(retry) => <FailureNote onRetry={retry} />} onFail={hideSplash}>
                        <Navigation />
                      </Boundary>
                    </View>
                    <AfterFirstScreen content={Overlays} />
                  </DialogLayer>
                </GestureHandlerRootView>
              </BleProvider>
            </SafeAreaProvider>
          </ApolloProvider>
        </Restored>
      </Suspense>
    </Provider>
  );
}

const styles = StyleSheet.create({
  /** In a browser as on a phone: a drag or a double tap marks only a text that is `selectable`. */
  app: { flex: 1, userSelect: 'none' },
  screens: { flex: 1, justifyContent: 'center' },
});
