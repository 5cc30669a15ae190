// Writes the Android and iOS projects into temporary folders, and looks for what a first build would miss in them.
import assert from 'node:assert/strict';
import { execFile } from 'node:child_process';
import { cpSync, globSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { promisify } from 'node:util';
import release from '@/platform/deviceInfo/release.json';
import { command } from './commands.ts';
import { developmentEnvironment } from './developmentEnvironment.ts';

const copied = ['app.config.ts', 'package.json', 'react-native.config.js', 'src/platform/deviceInfo/release.json'];
const values = developmentEnvironment(4000);
const foreign = /^(EXPO_PUBLIC_|GOOGLE_SERVICES)/;
const machine = Object.fromEntries(Object.entries(process.env).filter(([name]) => !foreign.test(name)));

const files = {
  gradle: 'android/app/build.gradle',
  properties: 'android/gradle.properties',
  manifest: 'android/app/src/main/AndroidManifest.xml',
  info: 'ios/*/Info.plist',
  entitlements: 'ios/*/*.entitlements',
  delegate: 'ios/*/AppDelegate.swift',
  pods: 'ios/Podfile.properties.json',
};
type Project = Record<keyof typeof files, string>;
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
];

const ofServices: Trait[] = [
  ['gradle', 'com.google.gms.google-services'],
  ['properties', 'storage.googleapis.com/logrocket-maven'],
  ['properties', 'android.minSdkVersion=25'],
  ['delegate', 'FirebaseApp.configure()'],
  ['pods', '"ios.useFrameworks": "dynamic"'],
];

async function prebuild(variables: Record<string, string>) {
  const cwd = mkdtempSync(join(tmpdir(), 'native-projects-'));
  try {
    for (const file of copied) cpSync(file, join(cwd, file));
    for (const folder of ['node_modules', 'assets']) symlinkSync(resolve(folder), join(cwd, folder), 'junction');
    writeFileSync(join(cwd, 'services.json'), '{}');
    writeFileSync(join(cwd, 'services.plist'), '<plist version="1.0"><dict/></plist>');
    const env = { ...machine, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', ...variables };
    await promisify(execFile)(process.execPath, command('expo', 'prebuild', '--no-install'), {
      cwd,
      env: env as never,
    });
    const read = (pattern: string) => globSync(pattern, { cwd }).map((file) => readFileSync(join(cwd, file), 'utf8'));
    return Object.fromEntries(Object.entries(files).map(([name, pattern]) => [name, read(pattern).join()])) as Project;
  } finally {
    rmSync(cwd, { recursive: true });
  }
}

function expectTraits(project: Project, traits: Trait[], areThere: boolean) {
  for (const [file, text] of traits) {
    assert(project[file].includes(text) === areThere, `${files[file]} ${areThere ? 'lacks' : 'has'} ${text}`);
  }
}

export async function checkNativeProjects() {
  const gaps = { EXPO_PUBLIC_API_HOST: '', EXPO_PUBLIC_SALT: '', EXPO_PUBLIC_LOG_ROCKET_APP_ID: '' };
  const refusal = await prebuild({ ...values, ...gaps }).catch((error) => error.stderr);
  const named = new Set(String(refusal).match(/EXPO_PUBLIC_\w+/g));
  // The third belongs to a feature that this build doesn't have.
  assert.deepEqual([...named], ['EXPO_PUBLIC_API_HOST', 'EXPO_PUBLIC_SALT'], `A build without values: ${refusal}`);

  const plain = await prebuild(values);
  expectTraits(plain, always, true);
  expectTraits(plain, ofServices, false);

  const withServices = await prebuild({
    ...values,
    EXPO_PUBLIC_FEATURES: `${values.EXPO_PUBLIC_FEATURES},logRocket,shopMarlo`,
    GOOGLE_SERVICES: './services.json',
    GOOGLE_SERVICES_IOS: './services.plist',
  });
  expectTraits(withServices, [...always, ...ofServices], true);
}
