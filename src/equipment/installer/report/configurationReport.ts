import type { RootState } from '@/core/store/rootState';
import { getState } from '@/core/store/storeAccess';
import { files } from '@/platform/files';
import { shareFile } from '@/platform/share';
import { damageNotice } from '../../board/damageNotice';
import { HEIGHT_INCR, PAGE_HEIGHT, PAGE_WIDTH, type Sheet } from './layout';
import { generateFooter, generateHeader, generateWarning } from './pageFrame';
import { generateSystemEvents, pageSizeForRecenFaults } from './SystemEvents';
import { generateUnitHistoryInformation, pageSizeForUnitHistory } from './UnitHistoryEvents';
import { generateUnitInformation, pageSizeForUnitInfo } from './UnitInfo';

const title = 'VivuravIroReport';
const path = `pdf_documents_for_sharing/${title}.pdf`;

/** Draws the report on the board that was read last. */
export async function generatePdf(state: RootState): Promise<Uint8Array> {
  if (!state.nfc.readable?.diagnostics) throw new Error('No board has been read');
  // The library is large, and no start of the app should wait for it.
  const { PDFDocument, StandardFonts } = await import('@cantoo/pdf-lib');
  const document = await PDFDocument.create();
  document.setTitle(title);
  const font = await document.embedFont(StandardFonts.Helvetica);

  // The more a board tells, the larger the page.
  const units = pageSizeForRecenFaults(state) + pageSizeForUnitInfo(state) + pageSizeForUnitHistory(state);
  const page = document.addPage([PAGE_WIDTH + units * HEIGHT_INCR, PAGE_HEIGHT + units * HEIGHT_INCR]);
  const sheet: Sheet = { document, page, font };
  generateHeader(sheet);
  const damage = damageNotice(state.nfc.readable);
  if (damage) generateWarning(sheet, damage);
  await generateSystemEvents(sheet, state);
  await generateUnitInformation(sheet, state);
  await generateUnitHistoryInformation(sheet, state);
  generateFooter(sheet, state.nfc.configurationNote);
  return document.save();
}

async function makeAndShare(state: RootState) {
  try {
    // Without this, a report that can't be made would leave another furnace's in its place.
    await files.remove(path);
    await files.write(path, await generatePdf(state));
    await shareFile(path, `${title}.pdf`, 'application/pdf');
    return true;
  } catch {
    return false;
  }
}

let last: Promise<unknown> = Promise.resolve();

/**
 * Makes the configuration report of the board that was read last and offers it to other apps. Never rejects; says
 * whether it worked. All reports have the same file, so a second one waits for the first.
 */
export function shareConfigurationReport(): Promise<boolean> {
  const state = getState();
  const shared = last.then(() => makeAndShare(state));
  last = shared;
  return shared;
}
