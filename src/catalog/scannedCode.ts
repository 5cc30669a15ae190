/**
 * What the text of a scanned label means. Labels of different years put marks before and behind the serial
 * or model number, and long ones hold both. The order of the rules is part of the labels' meaning.
 */
import { constants } from '@/core/constants';

/** Whether a QR code is the one on an entry-level thermostat: its network address without separators. */
export const isValidEntryTierQRCode = (text: string) => /^[0-9A-Fa-f]{12}$/.test(text);

/** The serial number within a scanned text; the whole text when no rule knows better. */
export function filterSerialFromBarCode(text: string): string {
  if (text.toLowerCase().includes(constants.ENTRY_TIER_BLE_NAME.toLowerCase())) return text;
  // substring, not slice: it swaps its bounds when the mark stands behind the place where the serial would end.
  if (text.includes('S') && text.includes('ZI')) return text.substring(text.indexOf('S') + 1, 11);
  if (text.includes('&&S')) return text.substring(text.indexOf('&&S') + 3, 13);
  if (text.startsWith('SL1S')) return text.slice(4);
  if (text.startsWith('S')) return text.slice(1);
  return text.length > 20 ? text.slice(-10) : text;
}

/** The model number within a scanned text, and whether the text is marked as one. */
export function filterModelFromBarCode(text: string): { modelNumber: string; isModel: boolean } {
  if (text.startsWith('1P') || text.startsWith('ZI')) return { modelNumber: text.slice(2), isModel: true };
  if (text.startsWith('B') && text.endsWith('1')) return { modelNumber: text.slice(1, -1), isModel: true };
  return { modelNumber: text, isModel: false };
}
