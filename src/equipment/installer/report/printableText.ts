import type { PDFFont } from '@cantoo/pdf-lib';

const characterSets = new WeakMap<PDFFont, Set<number>>();

function charactersOf(font: PDFFont) {
  const known = characterSets.get(font) ?? new Set(font.getCharacterSet());
  characterSets.set(font, known);
  return known;
}

/** The text with a "?" for each character that the font doesn't have, such as an emoji. */
export function printable(text: string, font: PDFFont): string {
  const known = charactersOf(font);
  const characters = Array.from(text.normalize().replace(/\s/g, ' '));
  return characters.map((character) => (known.has(character.codePointAt(0) ?? 0) ? character : '?')).join('');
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
