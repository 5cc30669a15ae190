import { developmentValues } from '@/platform/buildConfiguration/developmentValues';
import { simulatedAddress } from '@/platform/exampleSites.web';

/** The development values as the variables of a phone's build, whose servers are the simulated ones on this port. */
export function developmentEnvironment(port: number): Record<string, string> {
  const { APP_NAME, FEATURES = '', WARRANTY_SERVICE_URL = '', ...addresses } = developmentValues;
  const onPort = (value = '') =>
    simulatedAddress(value, 'http://localhost').replace(/localhost(:\d+)?/, `localhost:${port}`);
  const values = {
    ...Object.fromEntries(Object.entries(addresses).map(([name, value]) => [name, onPort(value)])),
    BRAND: APP_NAME,
    // The session recorder has no simulated server.
    FEATURES: FEATURES.replace(',logRocket', ''),
    // Names an XML namespace, which no request goes to.
    WARRANTY_SERVICE_URL,
  };
  return Object.fromEntries(Object.entries(values).map(([name, value = '']) => [`EXPO_PUBLIC_${name}`, value]));
}
