/** A setting's value as the thermostat holds it, and as it is shown. */
import type { ThermostatSettingItem } from '@/core/data/thermostatSetup';
import { t } from '@/core/texts/i18n';
import type { SettingValue } from '../../link/commandResult';

export const on = t('thermostat.customizeSettings.on');
export const off = t('thermostat.customizeSettings.off');

const degree = t('nfc.unitHistory.degreeSymbol');
export const degreesIn = (unit: string | undefined) => degree + unit;
export const isTemperature = ({ unit }: ThermostatSettingItem) => unit.startsWith(degree);

export const onOrOff = (reported: SettingValue) => (['false', '0'].includes(String(reported)) ? off : on);

/** What is written for a text of the picker. */
export const getSelectedValue = (chosen: string) => (chosen === on || chosen === off ? chosen === on : Number(chosen));

export const withUnit = ({ value, unit }: ThermostatSettingItem) =>
  value === undefined ? undefined : `${value}${unit}`;
