import { thermostatConstants } from '@/core/constants/thermostatConstants';
import type { BlePeripheral } from './bleService';

const { ENTRY_TIER_BLE_NAME } = thermostatConstants;

const namesOf = ({ name, localName }: BlePeripheral) => [name.toLowerCase(), (localName ?? '').toLowerCase()];

export const isThermostat = (peripheral: BlePeripheral) =>
  namesOf(peripheral).some((name) => name.includes(ENTRY_TIER_BLE_NAME));

/** A thermostat's name ends in the last four characters of its QR code. */
export const hasCode = (peripheral: BlePeripheral, code: string) =>
  namesOf(peripheral).includes(`${ENTRY_TIER_BLE_NAME}-${code.slice(-4).toLowerCase()}`);
