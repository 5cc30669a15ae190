import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { selectedStatus } from '@/server/connectedSystems/selectors';
import { isFilled } from './wording';

/** Writes a temperature of the selected thermostat with the unit that it is set to, if that is known: "68°F". */
export function useTemperatureText() {
  const unit = useAppSelector((state) => selectedStatus(state)?.tempUnitFormat) ?? '';
  return (value: unknown) => (isFilled(value) ? `${value}${t('nfc.unitHistory.degreeSymbol')}${unit}` : '-');
}
