import type { PDFFont } from '@cantoo/pdf-lib';

const characterSets = new WeakMap<PDFFont, Set<number>>();

function charactersOf(font: PDFFont) {
  const known = characterSets.get(font) ?? new Set(font.getCharacterSet());
  characterSets.set(font, known);
  return known;
}

/** What is seen as one character: a flag, or a sign with its variant, keycap, skin tone, tags and joined signs. */
const seenCharacter =
  /[\u{1F1E6}-\u{1F1FF}]{2}|.(?:\uFE0F|\u20E3|[\u{1F3FB}-\u{1F3FF}]|[\u{E0020}-\u{E007F}]|\u200D.)*/gu;

/** The text with a "?" for each character that the font doesn't have, such as an emoji. */
export function printable(text: string, font: PDFFont): string {
  const known = charactersOf(font);
  const isKnown = (character: string) => character.length === 1 && known.has(character.charCodeAt(0));
  return text
    .normalize()
    .replace(/\s/g, ' ')
    .replace(seenCharacter, (character) => (isKnown(character) ? character : '?'));
}

/** Breaks a text at its blanks into lines that fit the width; a word that is too long for a line is cut. */
export function wrap(text: string, font: PDFFont, size: number, width: number): string[] {
  const fits = (line: string) => font.widthOfTextAtSize(line, size) <= width;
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
