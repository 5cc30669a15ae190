import { t } from '@/core/texts/i18n';
import { theme } from '@/ui/theme/theme';
import { FONT, FONT_COLOR, fill, PADDING_HORIZONTAL, type Sheet, write } from './layout';
import { wrap } from './printableText';

const small = { size: 7, lineHeight: 10 };
const legal = { size: 7, lineHeight: 12 };
const noteIndent = 43;

/** The band at the top of each page. */
export function generateHeader(sheet: Sheet) {
  const { width, height } = sheet.page.getSize();
  const { shareConfigHeaderBg, shareConfigSubHeaderColor } = theme.colors;
  fill(sheet, PADDING_HORIZONTAL, height - 92, width - 2 * PADDING_HORIZONTAL, 72, shareConfigHeaderBg);
  const title = { size: 21, lineHeight: 26 };
  const subtitle = { size: 12, lineHeight: 17 };
  write(sheet, t('nfc.shareConfig.reportTitle'), 40, height - 52, title, { color: FONT_COLOR.white });
  write(sheet, t('nfc.shareConfig.reportSubTitle'), 40, height - 72, subtitle, { color: shareConfigSubHeaderColor });
}

/** One line in the gap below the band. */
export const generateWarning = (sheet: Sheet, text: string) =>
  write(sheet, text, PADDING_HORIZONTAL, sheet.page.getHeight() - 102, FONT.body, { color: FONT_COLOR.warning });

/** The technician's note and the legal notice at the foot of each page. */
export function generateFooter(sheet: Sheet, note: string) {
  const width = sheet.page.getWidth() - 2 * PADDING_HORIZONTAL;
  const noteWidth = sheet.page.getWidth() - noteIndent - PADDING_HORIZONTAL;
  const noteLines = note ? wrap(note, sheet.font, small.size, noteWidth).length : 0;
  // Two lines have room above the legal notice; more of them push the note up.
  const lift = Math.max(noteLines - 2, 0) * small.lineHeight;

  fill(sheet, PADDING_HORIZONTAL, 66 + lift, width, 1, FONT_COLOR.divider);
  if (note) {
    write(sheet, t('nfc.shareConfig.notes'), PADDING_HORIZONTAL, 46 + lift, small);
    write(sheet, note, noteIndent, 46 + lift, small, { width: noteWidth });
  }
  write(sheet, t('nfc.shareConfig.legalCopy'), PADDING_HORIZONTAL, note ? 24 : 44, legal, { width });
}
