import { constants } from '@/core/constants';

const { TEMP, MINHR } = constants.STATUS_UNIT;

const temperatures = ['coolToSetPoint', 'heatToSetPoint', 'deadband', 'compressorOutdoorMinTemp', 'auxOutdoorMaxTemp'];

/** What follows a setting's value. Temperatures are in Fahrenheit here, whatever the thermostat displays. */
export function valueUnit(name: string) {
  if (name === 'fanRuntimeMin') return MINHR;
  return temperatures.includes(name) ? TEMP : '';
}
