import { useAppSelector } from '@/core/store/hooks';
import { getNfcReadableSelector } from './boardSelectors';
import { damageNotice } from './damageNotice';
import { WarningBand } from './WarningBand';

/** Names what the last read found damaged. Over a sound board there is nothing. */
export function DamageWarning() {
  const notice = damageNotice(useAppSelector(getNfcReadableSelector));
  return notice ? <WarningBand text={notice} /> : null;
}
