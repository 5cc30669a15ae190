/** Reads the thermostat's installer settings as rows, with one READ for each group. */
import { accessory_output, bleCommand } from '@/core/constants/enums';
import type { ThermostatSettingGroup, ThermostatSettingItem } from '@/core/data/thermostatSetup';
import { t } from '@/core/texts/i18n';
import type { SettingValue } from '../../link/commandResult';
import { sendWhenFree } from '../../link/sendWhenFree';
import { accessorySettingsOptions, type SettingOption, systemSettingsOptions } from '../../model/settingOptions';
import { configToDisplayName, getConfigName } from '../../model/settings';
import { thermostatConstants } from '../../model/thermostatConstants';
import { degreesIn, onOrOff } from './settingValue';

const { Fahrenheit, Celsius } = thermostatConstants.TEMP_UNIT;
/**
 * These settings move in half steps in either temperature unit, for example 2, 2.5, 3.
 */
const inHalves = [getConfigName('cooling_cycles'), getConfigName('heating_cycles')];

/**
 * Builds a row without a value from the option's kind: a switch, a temperature or a plain number.
 * A limit can also be the name of another setting, which boundsOf replaces with a number when the
 * picker opens.
 */
function emptyRow(configRoute: string, option: SettingOption, unit: 'F' | 'C'): ThermostatSettingItem {
  const name = configToDisplayName[configRoute] ?? '';
  const row = { configRoute, name, min: 0, max: 0, unit: '', resolution: 1, isOnOff: false };
  if ('isOnOff' in option) return { ...row, isOnOff: true };
  if ('isTemp' in option) {
    // The limits are listed separately for each scale, so nothing is converted here.
    const [min, max] = option.values[unit];
    return { ...row, min, max, unit: degreesIn(unit), resolution: unit === Celsius ? 0.5 : 1 };
  }
  const [min, max] = option.values;
  const percent = option.isPercentage ? t('thermostat.customizeSettings.percentage') : '';
  return { ...row, min, max, unit: percent, resolution: inHalves.includes(configRoute) ? 0.5 : 1 };
}

/**
 * A missing value has to stay undefined. Passed through onOrOff it would read as on, since that
 * function calls everything off but false and 0.
 */
const shownValue = ({ isOnOff }: ThermostatSettingItem, reported: SettingValue | undefined) =>
  isOnOff && reported !== undefined ? onOrOff(reported) : reported;

/** The same group with the values that the thermostat holds now. */
export async function readGroup({ title, config }: Omit<ThermostatSettingGroup, 'isError'>) {
  const answer = await sendWhenFree({ method: bleCommand.READ, params: config.map((row) => row.configRoute) });
  // A path that the answer lacks gives undefined, while a reported 0 or false remains a value. One
  // missing value is enough to mark the whole group as an error.
  const rows = config.map((row) => ({ ...row, value: shownValue(row, answer[row.configRoute]) }));
  return { title, config: rows, isError: rows.some(({ value }) => value === undefined) };
}

/**
 * Takes the four values as the thermostat reports them, and rejects when one is missing: with a guessed unit, Celsius
 * values could be written to a thermostat that counts in Fahrenheit.
 */
export async function getThermostatConfigs(
  unit: string | undefined,
  accessory: string | undefined,
  systemType: string | undefined,
  subSystemType: string | undefined,
) {
  const options = systemSettingsOptions(systemType, subSystemType);
  if (!options || !unit || !accessory) throw new Error('The configuration is incomplete');
  // Added after the system groups, so the accessory card comes last.
  options.Accessory = accessorySettingsOptions(accessory, systemType, subSystemType);
  // Emptying the group removes its card, because groups without rows are dropped below.
  if (accessory === accessory_output.DEHUMIDIFIER) options['Overcool to Dehumidify'] = {};

  // A missing unit has been rejected above, and anything other than Fahrenheit counts as Celsius.
  const scale = unit === Fahrenheit ? Fahrenheit : Celsius;
  const groups: ThermostatSettingGroup[] = [];
  // The groups are read one after another, in the order in which they are shown. If one read
  // rejects, the whole call rejects and no partial list is returned.
  for (const [title, settings] of Object.entries(options)) {
    const config = Object.entries(settings).map(([path, option]) => emptyRow(path, option, scale));
    if (config.length > 0) groups.push(await readGroup({ title, config }));
  }
  return groups;
}
