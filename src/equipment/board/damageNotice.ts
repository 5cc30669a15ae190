import { t } from '@/core/texts/i18n';
import type { ReadableBoard } from './boardData';

/** Names the sections that aren't whole; nothing for a sound board. */
export function damageNotice(board: ReadableBoard | null) {
  if (!board?.damaged?.length) return undefined;
  const sections = board.damaged.map((name) => t(`nfc.damage.sections.${name}`)).join(', ');
  return t('nfc.damage.band', { sections });
}
