import type { Color, PDFDocument, PDFFont, PDFPage } from '@cantoo/pdf-lib';
import { pdfColor } from '@/ui/theme/brandColors';
import { printable, widthOfText, wrap } from './printableText';

/** Lengths are PDF points; y grows upwards from the foot of the page. */
export const PAGE_WIDTH = 100;
export const PAGE_HEIGHT = 230;
/** What each unit of content adds to both sides of the page. */
export const HEIGHT_INCR = 10;
export const PADDING_HORIZONTAL = 20;
const SECTION_HEADER_MARGIN_BOTTOM = 25;
const ROW_ITEM_MARGIN_BOTTOM = 20;
const LABEL_MARGIN_RIGHT = 6;
const SEPARATOR_MARGIN_BOTTOM = 10;

export type TextStyle = { size: number; lineHeight: number };

export const FONT = {
  sectionHeader: { size: 16, lineHeight: 21 },
  subsectionHeader: { size: 12, lineHeight: 20 },
  body: { size: 10, lineHeight: 18 },
} satisfies Record<string, TextStyle>;

export const FONT_COLOR = {
  white: pdfColor(1, 1, 1),
  font: pdfColor(0.415, 0.415, 0.415),
  warning: pdfColor(0.72, 0, 0),
  columnBg: pdfColor(0.964, 0.964, 0.964),
  divider: pdfColor(0.792, 0.792, 0.792),
  dashed_divider: pdfColor(0.592, 0.592, 0.592),
};

/** A page of the report and the one font of all its texts. */
export type Sheet = { document: PDFDocument; page: PDFPage; font: PDFFont };

type TextOptions = {
  color?: Color;
  /** Breaks the text into lines of this width. */
  width?: number;
};

/** Writes a text with its first baseline at y. */
export function write(
  { page, font }: Sheet,
  text: string,
  x: number,
  y: number,
  style: TextStyle,
  options?: TextOptions,
) {
  const { color = FONT_COLOR.font, width = Number.POSITIVE_INFINITY } = options ?? {};
  const lines = wrap(text, font, style.size, width);
  lines.forEach((line, index) => {
    page.drawText(line, { x, y: y - index * style.lineHeight, size: style.size, font, color });
  });
}

const widthOf = ({ font }: Sheet, text: string) => widthOfText(printable(text, font), font, FONT.body.size);

/** The body style, made smaller for a text that is wider than its room. */
export const fitting = (sheet: Sheet, text: string, room: number): TextStyle => ({
  ...FONT.body,
  size: FONT.body.size * Math.min(1, room / widthOf(sheet, text)),
});

/** Writes a line of body text that ends at x, smaller if it is wider than its room. */
export function writeEndingAt(sheet: Sheet, text: string, x: number, y: number, room = Number.POSITIVE_INFINITY) {
  write(sheet, text, x - Math.min(widthOf(sheet, text), room), y, fitting(sheet, text, room));
}

export function fill({ page }: Sheet, x: number, y: number, width: number, height: number, color: Color) {
  page.drawRectangle({ x, y, width, height, color });
}

/** Draws an icon by its lower left corner. Icons have three pixels for each point. */
export async function drawIcon({ document, page }: Sheet, icon: string, x: number, y: number) {
  const image = await document.embedPng(icon);
  page.drawImage(image, { x, y, width: image.width * 0.333, height: image.height * 0.333 });
}

type Block = {
  title: string;
  icon: string;
  rows: (readonly [label: string, value: string])[];
  /** Left edge of the column. */
  left: number;
  top: number;
  /** Where values end; without it they begin at `valuesFrom`. */
  valuesUntil?: number;
  valuesFrom?: number;
  /** A line closes the block. */
  dividerWidth?: number;
};

/** A block of labelled values under an icon and a title. */
export async function drawBlock(sheet: Sheet, { title, icon, rows, left, top, dividerWidth, ...values }: Block) {
  await drawIcon(sheet, icon, left + 10, top - 5);
  write(sheet, title, left + 50, top, FONT.sectionHeader);
  const firstRow = top - SECTION_HEADER_MARGIN_BOTTOM;
  rows.forEach(([label, value], index) => {
    const y = firstRow - index * ROW_ITEM_MARGIN_BOTTOM;
    write(sheet, label, left + 50, y, FONT.body);
    const labelEnd = left + 50 + widthOf(sheet, label) + LABEL_MARGIN_RIGHT;
    if (values.valuesUntil) writeEndingAt(sheet, value, values.valuesUntil, y, values.valuesUntil - labelEnd);
    else write(sheet, value, values.valuesFrom ?? left, y, FONT.body);
  });
  if (!dividerWidth) return;
  const bottom = firstRow - rows.length * ROW_ITEM_MARGIN_BOTTOM - SEPARATOR_MARGIN_BOTTOM;
  fill(sheet, left + PADDING_HORIZONTAL, bottom, dividerWidth, 1, FONT_COLOR.divider);
}
