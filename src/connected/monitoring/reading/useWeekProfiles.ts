import { t } from '@/core/texts/i18n';
import { useTemperatureUnit } from '../../useTemperatureUnit';
import { comfortProfileQueries } from '../queries/comfortProfile';
import { useReading } from './useReading';
import { isFilled } from './wording';

export type TemperatureText = (value: unknown) => string;

/**
 * What an entry-level thermostat's profiles hold, and how their temperatures are written: "68°F". Those of an earlier
 * visit have no unit, since the homeowner may have changed it. So another try asks for both, the profiles and the unit.
 */
export function useWeekProfiles(id: string) {
  const profiles = useReading(comfortProfileQueries.queryVelmoraELTComfortProfile, { id }, 'cache-and-network');
  const { unit, ...question } = useTemperatureUnit();
  const isLoading = profiles.isLoading || question.isLoading;
  const hasFailed = profiles.retry !== undefined || question.hasFailed;

  const suffix = t('nfc.unitHistory.degreeSymbol') + (isLoading || hasFailed ? '' : unit);
  const temperatureText: TemperatureText = (value) => (isFilled(value) ? `${value}${suffix}` : '-');
  function retry() {
    profiles.reload();
    question.askAgain();
  }

  return { record: profiles.record, temperatureText, isLoading, retry: hasFailed ? retry : undefined };
}
