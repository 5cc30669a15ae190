/*
 * Draws the fault lists of the report from top to bottom. The nested functions share a cursor,
 * made of the current sheet, the left edge and y, and each list leaves y where the next one goes
 * on. When a list or row has no room, a new page replaces the sheet and the cursor moves to its
 * top left.
 */
import type { RootState } from '@/core/store/rootState';
import { t } from '@/core/texts/i18n';
import { theme } from '@/ui/theme/theme';
import { faultRows } from '../../diagnostics/faultRows';
import { drawIcon, FONT, FONT_COLOR, type Sheet, write, writeEndingAt } from './layout';
import { generateFooter, generateHeader } from './pageFrame';
import { wrap } from './printableText';

type FaultRow = { code: string; description: string; count?: number };

/**
 * A listed fault takes one unit and a count two: 3 recent faults, 2 older ones and 4 counts make 3
 * + 2 + 8 = 13 units, or 130 points on both sides of the page.
 */
export function pageSizeForRecenFaults({ nfc: { readable, tier } }: RootState) {
  const { recentFaults = [], historicalFaults = [] } = readable?.diagnostics ?? {};
  return recentFaults.length + historicalFaults.length + 2 * (faultRows(readable, tier).counts?.length ?? 0);
}

const MAX_TEXT_WIDTH = 150;
const lowestRow = 100;
/** The footer begins right below. */
const lowestLine = 76;

const dashes = { thickness: 1, color: FONT_COLOR.dashed_divider, dashArray: [3, 3, 3, 3], dashPhase: 100 };

/** The right column: recent faults, older ones and counts. What doesn't fit goes on over further pages. */
export async function generateSystemEvents(firstSheet: Sheet, state: RootState) {
  // The customer reads the same faults and counts as the technician sees on the screen.
  const { recent, history, counts } = faultRows(state.nfc.readable, state.nfc.tier);
  const { width, height } = firstSheet.page.getSize();
  let sheet = firstSheet;
  let left = 700;
  let y = height - 130;

  const startPage = (title: string) => {
    // The sheet is copied, not changed, because the caller goes on drawing the other columns on
    // the first page.
    sheet = { ...sheet, page: sheet.document.addPage([width, height]) };
    generateHeader(sheet);
    generateFooter(sheet, state.nfc.configurationNote);
    left = 40;
    write(sheet, title, left, height - 135, FONT.subsectionHeader);
    y = height - 160;
  };

  // The title takes 35 points, the gap below it 10 and the first row 18. From y = 164 that row
  // lands at 101 and the list stays; from 163 it would land at 100, so a new page starts.
  const drawList = (title: string, rows?: FaultRow[]) => {
    // A title without a row below it would look lost.
    if (y - 35 - 10 - 18 <= lowestRow) startPage(title);
    else {
      write(sheet, title, left, y - 35, FONT.subsectionHeader);
      y -= 45;
    }
    // An empty list was read and has no faults, while an undefined one wasn't read; each has its
    // own message.
    if (!rows?.length) {
      y -= 25;
      write(sheet, t(rows ? 'nfc.shareConfig.noData' : 'nfc.notRead', { section: title }), left, y, FONT.body);
    }
    for (const { code, description, count } of rows ?? []) {
      const lines = wrap(description, sheet.font, FONT.body.size, MAX_TEXT_WIDTH).length;
      const furtherLines = (lines - 1) * FONT.body.lineHeight;
      y -= FONT.body.lineHeight;
      // The first line has to stay above 100 and the last above 76. At y = 101 a description of
      // two lines ends at 83 and fits; one of three would end at 65 and moves to a new page.
      if (y <= lowestRow || y - furtherLines <= lowestLine) startPage(`${title}, cont.`);
      write(sheet, code.replace(/^\./, '0.'), left, y, FONT.body);
      if (count) writeEndingAt(sheet, `${count}`, left + 215, y);
      write(sheet, description, left + 30, y, FONT.body, { width: MAX_TEXT_WIDTH });
      y -= furtherLines;
    }
    y -= 40;
  };

  const drawDivider = () => {
    if (y > lowestRow) sheet.page.drawLine({ start: { x: left, y }, end: { x: left + 215, y }, ...dashes });
  };

  sheet.page.drawLine({ start: { x: 660, y }, end: { x: 660, y: lowestLine }, ...dashes });
  await drawIcon(sheet, theme.colors.RECENT_SYSTEM_FAULTS_ICON, left, height - 143);
  write(sheet, 'Recent System Faults', 735, height - 135, FONT.sectionHeader);

  drawList('Recent Faults', recent);
  drawDivider();
  drawList('Fault History', history);
  drawDivider();
  drawList('Fault Counts', counts);
}
