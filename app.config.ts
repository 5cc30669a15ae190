import type { ExpoConfig } from 'expo/config';
import { withAppDelegate } from 'expo/config-plugins';

/** One app for each brand. `EXPO_PUBLIC_BRAND` chooses it; without a known brand the build is that of `zul`. */
const brands = {
  velmora: { name: 'Velmora Tech', id: 'com.example.velmora', color: '#2A61D2' },
  ostrel: { name: 'Ostrel Tech', id: 'com.example.ostrel', color: '#C32D1F' },
  zul: { name: 'Zul Tech', id: 'com.example.zul', color: '#2F6B9F' },
  daxo: { name: 'Daxo Tech', id: 'com.example.daxo', color: '#171717' },
};
const wanted = process.env.EXPO_PUBLIC_BRAND ?? '';
const key = Object.hasOwn(brands, wanted) ? (wanted as keyof typeof brands) : 'zul';
const brand = brands[key];
const picture = (name: string) => `./assets/${key}/${name}.png`;

const features = (process.env.EXPO_PUBLIC_FEATURES ?? '').split(/\s*,\s*/);
const { GOOGLE_SERVICES, GOOGLE_SERVICES_IOS } = process.env;

const config: ExpoConfig = {
  name: brand.name,
  slug: 'field-app',
  scheme: brand.id,
  version: '0.1.0',
  orientation: 'default',
  icon: picture('icon'),
  ios: { bundleIdentifier: brand.id, supportsTablet: true, googleServicesFile: GOOGLE_SERVICES_IOS },
  android: {
    package: brand.id,
    adaptiveIcon: {
      foregroundImage: picture('adaptive-icon'),
      monochromeImage: picture('monochrome-icon'),
      backgroundColor: brand.color,
    },
    googleServicesFile: GOOGLE_SERVICES,
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.WRITE_EXTERNAL_STORAGE',
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: picture('icon') },
  plugins: [
    ['react-native-nfc-manager', { nfcPermission: 'Reads control boards.', includeNdefEntitlement: false }],
    ['react-native-ble-manager', { bluetoothAlwaysPermission: 'Connects to equipment and thermostats.' }],
    [
      'expo-camera',
      { cameraPermission: 'Scans serial numbers.', microphonePermission: false, recordAudioAndroid: false },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: 'Finds stores near you and names jobs after their street.',
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        locationFullAccuracyPermission: false,
        motionUsagePermission: false,
      },
    ],
    ['expo-local-authentication', { faceIDPermission: 'Signs you in.' }],
    ['expo-splash-screen', { image: picture('splash'), imageWidth: 150, backgroundColor: brand.color }],
    'expo-secure-store',
    'expo-sharing',
    'expo-font',
    // These need files or build settings that only a build with the feature has; see also react-native.config.js.
    ...(GOOGLE_SERVICES || GOOGLE_SERVICES_IOS ? ['@react-native-firebase/app'] : []),
    ...(GOOGLE_SERVICES_IOS
      ? [['expo-build-properties', { ios: { useFrameworks: 'dynamic' } }] as [string, object]]
      : []),
    ...(features.includes('logRocket') ? ['@logrocket/react-native'] : []),
  ],
};

/** The analytics library's own plugin doesn't find the place for this line in the projects of today's Expo. */
const startAnalytics = () =>
  withAppDelegate(config, (project) => {
    const { modResults } = project;
    if (!modResults.contents.includes('FirebaseApp.configure()')) {
      modResults.contents = modResults.contents.replace(
        'return super.application(application, didFinishLaunching',
        'FirebaseApp.configure()\n    $&',
      );
    }
    return project;
  });

export default GOOGLE_SERVICES_IOS ? startAnalytics() : config;
