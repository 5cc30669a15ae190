/** The thermostats in Bluetooth range. The simulated cloud knows their serial numbers and secrets from here. */
import { encipher, toUtf8 } from '@/thermostat/link/cipher';
import type { SettingValues } from './thermostatSettings.ts';

export type ThermostatData = {
  /** What its QR code holds, and its Bluetooth address. */
  code: string;
  name?: string;
  localName: string;
  serialNumber: string;
  /** A cipher key that only this thermostat and the cloud have. */
  secret: string;
  unit: 'F' | 'C';
  /** What an installer has set. A new thermostat has nothing. */
  chosen?: SettingValues;
};

/** By the last four characters of their codes. */
export const thermostats = {
  '89AB': {
    code: '0123456789AB',
    name: 'Smart Thermostat-89AB',
    localName: 'Smart Thermostat-89AB',
    serialNumber: '2548T018901',
    secret: btoa('simulated-89AB-k'),
    unit: 'F',
  },
  '4F02': {
    code: 'A1B2C3D44F02',
    name: 'Smart Thermostat-4F02',
    localName: 'Smart Thermostat-4F02',
    serialNumber: '2511T004402',
    secret: btoa('simulated-4F02-k'),
    unit: 'F',
    chosen: {
      'zones/0/system_type': 'heatpump',
      'zones/0/subsystem_type': '2 Stage w/Aux',
      'zones/0/accessory_output': 'dehumidifier',
    },
  },
  C7D3: {
    code: 'A1B2C3D4C7D3',
    localName: 'SMART THERMOSTAT-C7D3',
    serialNumber: '2503T007733',
    secret: btoa('simulated-C7D3-k'),
    unit: 'C',
    chosen: {
      'zones/0/system_type': 'standard',
      'zones/0/subsystem_type': '1 Heat 1 Cool',
      'zones/0/accessory_output': 'humidifier',
    },
  },
} satisfies Record<string, ThermostatData>;

export type ThermostatName = keyof typeof thermostats;

/** The "text" of a bootstrap reply, which only the owner of the secret can make. */
export const proofOf = ({ serialNumber, secret }: ThermostatData, nonce: string) =>
  encipher(toUtf8(`${serialNumber}:${nonce}`), secret, 'pkcs7');
