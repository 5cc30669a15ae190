/** Stands in for the native halves of the libraries. Load it before the app; a new native library needs an entry. */
import { createHash, randomFillSync } from 'node:crypto';
import { NativeModules, Platform } from 'react-native';
import appConfig from '../../app.config';
import { bleRadio } from './bleRadio';
import { nfcReader } from './nfcReader';

/**
 * Kept apart from the plain storage, so that a test can tell which of the two a secret went to.
 */
export const keychain = new Map<string, string>();
export const storage = new Map<string, string>();
/**
 * Resolves at once, as if the user had closed the sheet, and records the address and options for
 * the tests.
 */
export const shareSheet = jest.fn(async (_address: string, _options: object) => {});

/**
 * The storage library's native functions answer through a callback, with the error first; null
 * means that all went well.
 */
type Done = (error: null, result?: unknown) => void;

const reactNativeModules = {
  NfcManager: nfcReader,
  BleManager: bleRadio,
  RNCWebViewModule: {},
  RNCDatePicker: {},
  RNCTimePicker: {},
  RNCMaterialDatePicker: {},
  RNCMaterialTimePicker: {},
  ReactNativeBlobUtil: {
    getConstants: () => ({}),
    fetchBlob() {},
    fetchBlobForm() {},
    addListener() {},
    removeListeners() {},
  },
  PermissionsAndroid: {
    checkPermission: async () => true,
    requestMultiplePermissions: async (names: string[]) => Object.fromEntries(names.map((name) => [name, 'granted'])),
  },
  RNCAsyncStorage: {
    // Answers in the order of the keys, with null for one that isn't stored: if only "a" holds
    // "1", asking for "a" and "b" gives [["a", "1"], ["b", null]].
    multiGet: (keys: string[], done: Done) =>
      done(
        null,
        keys.map((key) => [key, storage.get(key) ?? null]),
      ),
    multiSet(pairs: [string, string][], done: Done) {
      for (const [key, value] of pairs) storage.set(key, value);
      done(null);
    },
    multiRemove(keys: string[], done: Done) {
      for (const key of keys) storage.delete(key);
      done(null);
    },
  },
};
for (const [name, value] of Object.entries(reactNativeModules)) Object.defineProperty(NativeModules, name, { value });

// Native views aren't there to take commands, such as an animation's "play".
jest.mock('react-native/Libraries/Utilities/codegenNativeCommands', () => ({
  __esModule: true,
  // Whatever command is asked for, the proxy gives a function that does nothing, so no list of
  // names is needed.
  default: () => new Proxy({}, { get: () => () => {} }),
}));

// On Android the version is the API level, a number. iOS keeps what the preset gives.
if (Platform.OS === 'android') Object.defineProperty(Platform, 'Version', { value: 36 });

const granted = async () => ({ granted: true, status: 'granted' });

const expoModules: Record<string, object> = {
  ExpoApplication: {
    nativeApplicationVersion: appConfig.version,
    nativeBuildVersion: '1',
    applicationName: appConfig.name,
    androidId: 'be9c4000d0e1f2a3',
  },
  ExpoSecureStore: {
    getValueWithKeyAsync: async (key: string) => keychain.get(key) ?? null,
    // The native function takes the value before the key, the reverse of a Map's set.
    setValueWithKeyAsync: async (value: string, key: string) => void keychain.set(key, value),
    deleteValueWithKeyAsync: async (key: string) => void keychain.delete(key),
  },
  ExpoCrypto: {
    getRandomValues: randomFillSync,
    // Node may keep a small Buffer inside a larger shared block. Copying it first makes the
    // returned buffer exactly as long as the digest, such as 32 bytes for SHA-256.
    digestAsync: async (algorithm: string, bytes: Uint8Array) =>
      Uint8Array.from(createHash(algorithm).update(bytes).digest()).buffer,
  },
  ExpoNetwork: { getNetworkStateAsync: async () => ({ isConnected: true }), addListener: () => ({ remove() {} }) },
  ExpoLocation: {
    hasServicesEnabledAsync: async () => true,
    getForegroundPermissionsAsync: granted,
    requestForegroundPermissionsAsync: granted,
    getLastKnownPositionAsync: async () => ({ coords: { latitude: 39.9612, longitude: -82.9988 } }),
  },
  ExpoLocalAuthentication: { isEnrolledAsync: async () => false, supportedAuthenticationTypesAsync: async () => [] },
  ExpoSharing: { shareAsync: shareSheet },
};

// Expo's preset makes a new stand-in for each caller, whose functions answer nothing.
const core = jest.requireMock('expo-modules-core');
/**
 * Taken out before it is replaced, or the new function would call itself.
 */
const { requireNativeModule } = core;
core.requireNativeModule = (name: string) => Object.assign(requireNativeModule(name), expoModules[name]);
