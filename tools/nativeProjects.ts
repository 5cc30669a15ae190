// Writes the Android and iOS projects into a folder of their own, and looks for what a first build would miss in them.
import assert from 'node:assert/strict';
import { execFile } from 'node:child_process';
import { cpSync, globSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';
import release from '@/platform/deviceInfo/release.json';
import { command } from './commands.ts';
import { developmentEnvironment } from './developmentEnvironment.ts';

/**
 * Copied to the same relative paths below `folder`, so that whatever these files name relative to
 * the project root still resolves there. A new file that the configuration reads has to be added
 * here.
 */
const copied = ['app.config.ts', 'package.json', 'assets', 'src/platform/deviceInfo/release.json'];
/** Inside the project, so that Expo finds the packages without a link to them, at which it hangs on Windows. */
const folder = '.cache/native-projects';
const values = developmentEnvironment(4000);
/**
 * The first two alternatives match beginnings, so GOOGLE_SERVICES_IOS is caught too; the two with
 * `$` match whole names only.
 */
const foreign = /^(EXPO_PUBLIC_|GOOGLE_SERVICES|APPLICATION_ID$|BUILD_NUMBER$)/;
/**
 * The shell's variables without those that steer a build. Otherwise a BUILD_NUMBER set on one
 * machine could put a trait into the plain project that must not be there.
 */
const machine = Object.fromEntries(Object.entries(process.env).filter(([name]) => !foreign.test(name)));

const files = {
  gradle: 'android/app/build.gradle',
  properties: 'android/gradle.properties',
  manifest: 'android/app/src/main/AndroidManifest.xml',
  info: 'ios/*/Info.plist',
  entitlements: 'ios/*/*.entitlements',
  delegate: 'ios/*/AppDelegate.swift',
  pods: 'ios/Podfile.properties.json',
  xcode: 'ios/*/project.pbxproj',
};
type Project = Record<keyof typeof files, string>;
/**
 * A text that is searched for literally in the file, so quotes and spacing count.
 */
type Trait = [file: keyof Project, text: string];

const always: Trait[] = [
  ['gradle', `versionName "${release.version}"`],
  ['info', `<string>${release.version}</string>`],
  ...['NFC', 'BLUETOOTH_SCAN', 'BLUETOOTH_CONNECT'].map((name): Trait => ['manifest', `android.permission.${name}"`]),
  // An iPhone ends an app that uses a facility without saying what for.
  ...['NFCReader', 'NSBluetoothAlways', 'NSCamera', 'NSLocationWhenInUse', 'NSFaceID'].map(
    (name): Trait => ['info', `${name}UsageDescription`],
  ),
  ['entitlements', '<string>TAG</string>'],
  ['manifest', 'android:supportsRtl="false"'],
  ['manifest', 'tools:replace="android:supportsRtl"'],
];

const ofStores: Trait[] = [
  ['gradle', "applicationId 'com.example.store'"],
  ['gradle', 'versionCode 42'],
  ['xcode', 'PRODUCT_BUNDLE_IDENTIFIER = "com.example.store"'],
  ['info', '<string>42</string>'],
];

/**
 * Expected only when the features and the service files are given; the plain project must have
 * none of these.
 */
const ofServices: Trait[] = [
  ['gradle', 'com.google.gms.google-services'],
  ['properties', 'storage.googleapis.com/logrocket-maven'],
  ['properties', 'android.minSdkVersion=25'],
  ['delegate', 'FirebaseApp.configure()'],
  ['pods', '"ios.useFrameworks": "dynamic"'],
];

/**
 * Generates the projects, answers their files as text and removes them again. Calls share one
 * folder, so each must end before the next begins.
 */
async function prebuild(variables: Record<string, string>, ...options: string[]) {
  try {
    for (const path of copied) cpSync(path, join(folder, path), { recursive: true });
    writeFileSync(join(folder, 'services.json'), '{}');
    writeFileSync(join(folder, 'services.plist'), '<plist version="1.0"><dict/></plist>');
    // `variables` comes last and so wins over the machine's values.
    const env = { ...machine, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', ...variables };
    // Rejects when the command fails, with its output in `error.stderr`, which the first check
    // below reads.
    await promisify(execFile)(process.execPath, command('expo', 'prebuild', folder, '--no-install', ...options), {
      env: env as never,
    });
    const read = (pattern: string) => globSync(join(folder, pattern)).map((file) => readFileSync(file, 'utf8'));
    // A pattern without a match gives an empty text: it fails a check that a trait is there, and
    // passes one that it isn't.
    return Object.fromEntries(Object.entries(files).map(([name, pattern]) => [name, read(pattern).join()])) as Project;
  } finally {
    // Also after a failure, so that no run finds files of the one before.
    rmSync(folder, { recursive: true });
  }
}

/** On Windows, Expo writes no iOS project. */
const isWritten = ([file]: Trait) => process.platform !== 'win32' || !files[file].startsWith('ios/');

function expectTraits(project: Project, traits: Trait[], areThere: boolean) {
  for (const [file, text] of traits.filter(isWritten)) {
    assert(project[file].includes(text) === areThere, `${files[file]} ${areThere ? 'lacks' : 'has'} ${text}`);
  }
}

export async function checkNativeProjects() {
  const gaps = ['API_HOST', 'APP_ID_ANDROID', 'APP_ID_IOS', 'LOG_ROCKET_APP_ID', 'ORBIS', 'SALT', 'TECH_TIP_KEY'];
  // Empty rather than left out, and spread last into `small`, so that they replace the development
  // values.
  const lacking = Object.fromEntries(gaps.map((name) => [`EXPO_PUBLIC_${name}`, '']));
  const small = { ...values, EXPO_PUBLIC_BRAND: 'zul', EXPO_PUBLIC_FEATURES: 'core,nfc', ...lacking };
  // Should the build succeed, `refusal` is a project, no name is found in it, and the comparison
  // below fails as it should.
  const refusal = await prebuild(small, '--platform', 'android').catch((error) => error.stderr);
  // Cuts EXPO_PUBLIC_SALT to SALT, drops repeats, and sorts so that the order of the messages
  // doesn't matter.
  const named = [...new Set(String(refusal).match(/(?<=EXPO_PUBLIC_)\w+/g))].sort();
  // The others belong to another platform, feature or brand.
  assert.deepEqual(named, ['API_HOST', 'APP_ID_ANDROID', 'ORBIS', 'SALT'], `A build without values: ${refusal}`);

  const plain = await prebuild(values);
  expectTraits(plain, always, true);
  expectTraits(plain, [...ofServices, ...ofStores], false);

  // The two service paths name the placeholder files that `prebuild` writes. The number 42 must
  // come out as `versionCode 42` and as `<string>42</string>`.
  const whole = await prebuild({
    ...values,
    EXPO_PUBLIC_FEATURES: `${values.EXPO_PUBLIC_FEATURES},logRocket,shopMarlo`,
    GOOGLE_SERVICES: './services.json',
    GOOGLE_SERVICES_IOS: './services.plist',
    APPLICATION_ID: 'com.example.store',
    BUILD_NUMBER: '42',
  });
  expectTraits(whole, [...always, ...ofServices, ...ofStores], true);
}
