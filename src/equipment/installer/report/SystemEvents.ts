import { findFault } from '../../../app/data/findFault';
import type { RootState } from '../../../app/store/rootReducer';
import { t } from '../../../app/texts/i18n';
import { theme } from '../../../ui/theme/theme';
import { drawIcon, FONT, FONT_COLOR, type Sheet, write, writeEndingAt } from './layout';
import { generateFooter, generateHeader } from './pageFrame';
import { wrap } from './printableText';

type FaultRow = { id: number; count?: number };

/** The faults that the board has counted, as it keeps them. */
function countedFaults({ nfc: { readable } }: RootState): FaultRow[] {
  const counts = readable?.diagnostics?.faultCounts ?? [];
  const ids = readable?.faultIds?.faultIds ?? [];
  return ids.map((id, place) => ({ id, count: counts[place] })).filter(({ id, count }) => id && count);
}

export function pageSizeForRecenFaults(state: RootState) {
  const { recentFaults = [], historicalFaults = [] } = state.nfc.readable?.diagnostics ?? {};
  return recentFaults.length + historicalFaults.length + 2 * countedFaults(state).length;
}

const descriptionWidth = 150;
const lowestRow = 100;
/** The footer begins right below. */
const lowestLine = 76;

const dashes = { thickness: 1, color: FONT_COLOR.dashed_divider, dashArray: [3, 3, 3, 3], dashPhase: 100 };

/** The right column: recent faults, older ones and counts. What doesn't fit goes on over further pages. */
export async function generateSystemEvents(firstSheet: Sheet, state: RootState) {
  const { diagnostics } = state.nfc.readable ?? {};
  const { width, height } = firstSheet.page.getSize();
  let sheet = firstSheet;
  let left = 700;
  let y = height - 130;

  const startPage = (title: string) => {
    sheet = { ...sheet, page: sheet.document.addPage([width, height]) };
    generateHeader(sheet);
    generateFooter(sheet, state.nfc.configurationNote);
    left = 40;
    write(sheet, title, left, height - 135, FONT.subsectionHeader);
    y = height - 160;
  };

  const drawList = (title: string, rows: FaultRow[]) => {
    // A title without a row below it would look lost.
    if (y - 35 - 10 - 18 <= lowestRow) startPage(title);
    else {
      write(sheet, title, left, y - 35, FONT.subsectionHeader);
      y -= 45;
    }
    if (rows.length === 0) {
      y -= 25;
      write(sheet, t('nfc.shareConfig.noData', { section: title }), left, y, FONT.body);
    }
    for (const { id, count } of rows) {
      const { diagnosticCode, expansionCode, entry } = findFault(state.nfc.tier, id);
      const description = entry?.description || t('nfc.shareConfig.noDescription');
      const lines = wrap(description, sheet.font, FONT.body.size, descriptionWidth).length;
      const furtherLines = (lines - 1) * FONT.body.lineHeight;
      y -= FONT.body.lineHeight;
      if (y <= lowestRow || y - furtherLines <= lowestLine) startPage(`${title}, cont.`);
      write(sheet, `${diagnosticCode || '0'}.${expansionCode}`, left, y, FONT.body);
      if (count) writeEndingAt(sheet, `${count}`, left + 215, y);
      write(sheet, description, left + 30, y, FONT.body, { width: descriptionWidth });
      y -= furtherLines;
    }
    y -= 40;
  };

  const drawDivider = () => sheet.page.drawLine({ start: { x: left, y }, end: { x: left + 215, y }, ...dashes });

  const uncounted = (codes: readonly number[] = []) => codes.filter(Boolean).map((id) => ({ id }));

  sheet.page.drawLine({ start: { x: 660, y }, end: { x: 660, y: lowestLine }, ...dashes });
  await drawIcon(sheet, theme.colors.RECENT_SYSTEM_FAULTS_ICON, left, height - 143);
  write(sheet, 'Recent System Faults', 735, height - 135, FONT.sectionHeader);

  drawList('Recent Faults', uncounted(diagnostics?.recentFaults));
  drawDivider();
  drawList('Fault History', uncounted(diagnostics?.historicalFaults));
  drawDivider();
  drawList('Fault Counts', countedFaults(state));
}
