import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, withAndroidManifest, withAppDelegate } from 'expo/config-plugins';
import type { BuildKey } from './src/platform/buildConfiguration/types';
import release from './src/platform/deviceInfo/release.json';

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
const applicationId = process.env.APPLICATION_ID || brand.id;
const buildNumber = process.env.BUILD_NUMBER || '1';
const records = features.includes('logRocket');

/**
 * The values without which a build is of no use: those of every build, and those that a platform or a feature adds. The
 * app gets by without the others of `BuildKey`.
 */
const neededValues: Record<string, BuildKey[]> = {
  always: [
    'FEATURES',
    'SUPPORT_PHONE',
    'SUPPORT_EMAIL',
    'PRIVACY_POLICY_URL',
    'LICENSE_AGREEMENT_URL',
    'TERMS_OF_USE_URL',
    'API_HOST',
    'BASIC_AUTH_TOKEN',
    'AUTH_USER',
    'AUTH_PASSWORD',
    'API_APPID',
    'PRIVATE_APPID',
    'OKTA_DOMAIN',
    'OKTA_CLIENT_ID',
    'OKTA_URI_SCHEME',
    // Feedback goes to the server of the connected systems, as does the question for a thermostat's session key.
    'ORBIS',
    'X_API_KEY',
    'AUDIENCE',
    'ORBIS_EDIT_CONFIG',
    'WARRANTY_SERVICE_URL',
    'SURVEY_MONKEY_LINK',
    'XREF_PARTS_URL',
    'TROUBLESHOOTING_URL',
    'GOOGLE_MAPS_API_KEY',
    ...(wanted === 'daxo' ? [] : (['PRODUCT_REGISTRATION_URL'] as const)),
    ...(wanted === 'zul' ? [] : (['TECH_TIP_PLAYLIST_ID', 'TECH_TIP_KEY', 'TECH_TIP_VIDEOS_KEY'] as const)),
  ],
  android: ['APP_ID_ANDROID'],
  ios: ['APP_ID_IOS'],
  nfc: ['SALT', 'DEALER_SITE_URL'],
  bte: [
    'VANTREL_AUTH_KEY_API_URL',
    'BLUETOOTH_AUTH_API_ENV',
    'VFD_MANIFEST_FILE_URL',
    'BTM_MANIFEST_FILE_URL',
    'DELUXE_BTM_MANIFEST_FILE_URL',
    // Without it a new unit keeps the factory's number, and is registered under it.
    'FACTORY_DEFAULT_PCM_SERIAL',
  ],
  orbis: ['WS_HOST', 'WS_URL', 'WS_API_KEY'],
  deleteAccount: ['DELETE_ACCOUNT_EMAIL'],
  logRocket: ['LOG_ROCKET_APP_ID'],
  shopMarlo: [
    'SHOP_MARLO_ADMIN_ENDPOINT',
    'SHOP_MARLO_ADMIN_ACCESS_TOKEN',
    'SHOP_MARLO_ADMIN_MULTIPASS_ENDPOINT',
    'SHOP_MARLO_STOREFRONT_ENDPOINT',
    'SHOP_MARLO_STOREFRONT_ACCESS_TOKEN',
  ],
};

// These commands make an app to install; the last is the bundling within a release build. The browser needs no values.
const command = process.argv.slice(2).join(' ');
if (/^(prebuild|run|export:embed)\b/.test(command)) {
  const [, platform] = /(?:^run[: ]|(?:-p|--platform)[ =])(android|ios)\b/.exec(command) ?? [];
  const platforms = platform ? [platform] : ['android', 'ios'];
  const needed = ['always', ...platforms, ...features].flatMap((reason) => neededValues[reason] ?? []);
  const missing = needed.map((name) => `EXPO_PUBLIC_${name}`).filter((name) => !process.env[name]?.trim());
  if (missing.length) throw new Error(`This build lacks values:\n  ${missing.join('\n  ')}\n`);
}

const buildProperties = {
  // The session recorder's library doesn't build for anything older.
  ...(records && { android: { minSdkVersion: 25 } }),
  ...(GOOGLE_SERVICES_IOS && { ios: { useFrameworks: 'dynamic' } }),
};

const config: ExpoConfig = {
  name: brand.name,
  slug: 'field-app',
  scheme: brand.id,
  version: release.version,
  orientation: 'default',
  icon: picture('icon'),
  ios: {
    bundleIdentifier: applicationId,
    buildNumber,
    supportsTablet: true,
    googleServicesFile: GOOGLE_SERVICES_IOS,
  },
  android: {
    package: applicationId,
    versionCode: Number(buildNumber),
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
    ...(records ? ['@logrocket/react-native'] : []),
    ['expo-build-properties', buildProperties],
  ],
};

/** The app is English: Android would mirror its screens for Arabic, but not its switches, sliders and charts. */
const leftToRight = withAndroidManifest(config, (project) => {
  const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults).$;
  application['android:supportsRtl'] = 'false';
  // Without this, a library that says "true" stops Android's build. A debug build may find it here already.
  const replaced = new Set(application['tools:replace']?.split(',')).add('android:supportsRtl');
  application['tools:replace'] = [...replaced].join();
  return project;
});

/** The analytics library's own plugin doesn't find the place for this line in the projects of today's Expo. */
const startAnalytics = () =>
  withAppDelegate(leftToRight, (project) => {
    const { modResults } = project;
    if (!modResults.contents.includes('FirebaseApp.configure()')) {
      modResults.contents = modResults.contents.replace(
        'return super.application(application, didFinishLaunching',
        'FirebaseApp.configure()\n    $&',
      );
    }
    return project;
  });

export default GOOGLE_SERVICES_IOS ? startAnalytics() : leftToRight;
