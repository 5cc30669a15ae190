import type { PDFFont } from '@cantoo/pdf-lib';

const widthTables = new WeakMap<PDFFont, Map<string, number>>();

/** Every character that the font has, with its width at size 1. */
function charactersOf(font: PDFFont) {
  let widths = widthTables.get(font);
  if (!widths) {
    const characters = font.getCharacterSet().map((code) => String.fromCodePoint(code));
    widths = new Map(characters.map((character) => [character, font.widthOfTextAtSize(character, 1)]));
    widthTables.set(font, widths);
  }
  return widths;
}

/** The width of a printable text. The font's own measure is too short: it counts kerning, and none is drawn. */
export function widthOfText(text: string, font: PDFFont, size: number) {
  const widths = charactersOf(font);
  return size * [...text].reduce((sum, character) => sum + (widths.get(character) ?? 0), 0);
}

/** What is seen as one character: a flag, or a sign with its variant, keycap, skin tone, tags and joined signs. */
const seenCharacter =
  /[\u{1F1E6}-\u{1F1FF}]{2}|.(?:\uFE0F|\u20E3|[\u{1F3FB}-\u{1F3FF}]|[\u{E0020}-\u{E007F}]|\u200D.)*/gu;

/** The text with a "?" for each character that the font doesn't have, such as an emoji. */
export function printable(text: string, font: PDFFont): string {
  const known = charactersOf(font);
  return text
    .normalize()
    .replace(/\s/g, ' ')
    .replace(seenCharacter, (character) => (known.has(character) ? character : '?'));
}

/** Breaks a text at its blanks into lines that fit the width; a word that is too long for a line is cut. */
export function wrap(text: string, font: PDFFont, size: number, width: number): string[] {
  const fits = (line: string) => widthOfText(line, font, size) <= width;
  const lines: string[] = [];
  let line = '';
  const startLine = () => {
    lines.push(line);
    line = '';
  };
  printable(text, font)
    .split(' ')
    .forEach((word, index) => {
      const longer = index === 0 ? word : `${line} ${word}`;
      if (fits(longer)) {
        line = longer;
        return;
      }
      if (line) startLine();
      for (const character of word) {
        if (line && !fits(line + character)) startLine();
        line += character;
      }
    });
  return [...lines, line];
}
