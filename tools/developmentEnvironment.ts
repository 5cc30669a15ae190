import { developmentValues } from '@/platform/buildConfiguration/developmentValues';

/** The development values as the variables of a phone's build, whose servers are the simulated ones on this port. */
export function developmentEnvironment(port: number): Record<string, string> {
  const { APP_NAME, FEATURES = '', ...others } = developmentValues;
  // The session recorder has no simulated server.
  const values = { ...others, BRAND: APP_NAME, FEATURES: FEATURES.replace(',logRocket', '') };
  const onPort = (value = '') =>
    value
      .replace(/^https:\/\/(\w+)\.example\.com\//, 'http://localhost/sites/$1/')
      .replace(/localhost(:\d+)?/, `localhost:${port}`);
  return Object.fromEntries(Object.entries(values).map(([name, value]) => [`EXPO_PUBLIC_${name}`, onPort(value)]));
}
