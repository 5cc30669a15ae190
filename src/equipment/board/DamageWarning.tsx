import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { getNfcReadableSelector } from './boardSelectors';
import { WarningBand } from './WarningBand';

/** Names what the last read found damaged. Over a sound board there is nothing. */
export function DamageWarning() {
  const damaged = useAppSelector(getNfcReadableSelector)?.damaged;
  if (!damaged?.length) return null;
  const sections = [...new Set(damaged.map((name) => t(`nfc.damage.sections.${name}`)))].join(', ');
  return <WarningBand text={t('nfc.damage.band', { sections })} />;
}
