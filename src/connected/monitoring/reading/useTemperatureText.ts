import { t } from '@/core/texts/i18n';
import { useTemperatureUnit } from '../../useTemperatureUnit';
import type { Request } from './useReading';
import { isFilled } from './wording';

export type TemperatureText = (value: unknown) => string;

/**
 * Writes what a reading tells of temperatures with the unit that the selected thermostat is set to: "68°F". Numbers of an
 * earlier visit have none, since the homeowner may have changed it.
 */
export function useTemperatureText({ isLoading, retry }: Request): TemperatureText {
  const { unit } = useTemperatureUnit();
  const isOld = isLoading || retry !== undefined;
  return (value) => (isFilled(value) ? `${value}${t('nfc.unitHistory.degreeSymbol')}${isOld ? '' : unit}` : '-');
}
