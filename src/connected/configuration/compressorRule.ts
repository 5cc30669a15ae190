/** On a co-branded thermostat the compressor's lowest outdoor temperature stays a step below the highest for aux heat. */
import { constants } from '@/core/constants';
import type { Configuration, Staged } from './configurationState';

const { DISABLED } = constants;
const step = constants.EDIT_CONFIG.MIN_COMPRESSOR_TEMP_INCREMENT;

export function hasCompressorRule({ isEcobee, record: { configEditParams: flags }, editRules }: Configuration) {
  if (!isEcobee || !flags || !editRules?.compressorOutdoorMinTemp) return false;
  return !flags.compressorOutdoorMinTemp?.readOnly && !flags.auxOutdoorMaxTemp?.readOnly;
}

const numberOf = (name: string, { record, staged }: Configuration) =>
  Number.parseFloat(String(staged.settings[name] ?? record[name]));

const limitOf = (configuration: Configuration) =>
  (Math.floor(numberOf('auxOutdoorMaxTemp', configuration) / step) - 1) * step;

/** Those of the compressor's choices that the aux value leaves. */
export function compressorOptions(options: string[], configuration: Configuration) {
  if (!hasCompressorRule(configuration)) return options;
  const limit = limitOf(configuration);
  return limit < 0 ? [DISABLED] : options.filter((each) => each === DISABLED || Number.parseInt(each, 10) <= limit);
}

/**
 * The staged changes with what follows from them. Only a chosen aux value pushes the compressor's down: a pair that the
 * thermostat holds already is left alone.
 */
export function changesOf(configuration: Configuration): Staged {
  const { staged } = configuration;
  if (!hasCompressorRule(configuration) || !staged.settings.auxOutdoorMaxTemp) return staged;
  const limit = limitOf(configuration);
  if (!(numberOf('compressorOutdoorMinTemp', configuration) > limit)) return staged;
  const compressorOutdoorMinTemp = limit < 0 ? DISABLED : String(limit);
  return { ...staged, settings: { ...staged.settings, compressorOutdoorMinTemp } };
}
