import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { keepSplash } from '@/platform/splash';
import { App } from './App';

keepSplash();

// The first name is the one that installed apps start; the second is what newly made native projects ask for.
AppRegistry.registerComponent('NexoMobileTech', () => App);
registerRootComponent(App);
