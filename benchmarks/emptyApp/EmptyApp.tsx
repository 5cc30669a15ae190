/** The smallest app on the same libraries. The first screen of the real one is measured against it. */
import { ApolloClient, HttpLink, InMemoryCache } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { createDrawerNavigator } from '@react-navigation/drawer';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { configureStore } from '@reduxjs/toolkit';
import { createApi, fakeBaseQuery } from '@reduxjs/toolkit/query/react';
import { registerRootComponent } from 'expo';
import { useFonts } from 'expo-font';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { hideSplash } from '@/platform/splash';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { fontFiles } from '@/ui/theme/fonts';

/**
 * It has no endpoints and a base query that sends nothing, yet it brings the reducer and
 * middleware that a real one needs.
 */
const api = createApi({ baseQuery: fakeBaseQuery(), endpoints: () => ({}) });
const store = configureStore({
  reducer: { api: api.reducer },
  // `concat` keeps the toolkit's default middleware and adds the API's own, which RTK Query needs
  // for its cache.
  middleware: (defaults) => defaults().concat(api.middleware),
});
/**
 * No component here runs a query, so creating the client costs its setup but sends nothing to this
 * address.
 */
const client = new ApolloClient({ link: new HttpLink({ uri: '/graphql' }), cache: new InMemoryCache() });
const Stack = createNativeStackNavigator();
const Drawer = createDrawerNavigator();

const Home = () => (
  <>
    <Icon name="home" />
    <Text>Nothing</Text>
  </>
);

const Screens = () => (
  <Stack.Navigator>
    <Stack.Screen name="Home" component={Home} />
  </Stack.Navigator>
);

/**
 * Draws nothing until the fonts have loaded or failed. An error counts as ready too, since
 * otherwise a missing font would leave the screen blank for good. The splash goes once the
 * navigation container reports that it is ready.
 */
function EmptyApp() {
  const [hasFonts, fontError] = useFonts(fontFiles);
  return (
    (hasFonts || fontError) && (
      <Provider store={store}>
        <ApolloProvider client={client}>
          <SafeAreaProvider>
            <GestureHandlerRootView style={{ flex: 1 }}>
              <NavigationContainer onReady={hideSplash}>
                <Drawer.Navigator>
                  <Drawer.Screen name="Screens" component={Screens} />
                </Drawer.Navigator>
              </NavigationContainer>
            </GestureHandlerRootView>
          </SafeAreaProvider>
        </ApolloProvider>
      </Provider>
    )
  );
}

// Runs as the module loads. The bundler puts this module in the place of `./entry.ts`, so it has
// to register its own root.
registerRootComponent(EmptyApp);
