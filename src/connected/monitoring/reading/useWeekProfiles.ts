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
  const { record, isLoading, retry, reload } = useReading(
    comfortProfileQueries.queryVelmoraELTComfortProfile,
    { id },
    'cache-and-network',
  );
  const { unit, ...question } = useTemperatureUnit();
  const hasTemperatures = Object.values(record ?? {}).some((list) => Array.isArray(list) && list.length > 0);

  const suffix = t('nfc.unitHistory.degreeSymbol') + (isLoading || retry ? '' : unit);
  const temperatureText: TemperatureText = (value) => (isFilled(value) ? `${value}${suffix}` : '-');
  function retryBoth() {
    reload();
    question.askAgain();
  }

  return {
    record,
    temperatureText,
    isLoading: isLoading || (hasTemperatures && question.isLoading),
    retry: retry || (hasTemperatures && question.hasFailed) ? retryBoth : undefined,
  };
}
