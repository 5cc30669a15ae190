import { headerLayout } from '../../board/maps/header';
import { crcBytes } from '../../bytes/crc16';
import { _isHeaderInfoValid, isWhole, sectionPlace, updateCrc } from './tagFormat';
import { tagPassword } from './tagPassword';

const none = { recipe: 0, recipeBackup: 0, factory: 0, installerSettings: 0, diagnostics: 0, faultIds: 0 };

/** A header with one section, and a fresh CRC. */
function header(start: number, count: number, version = 1) {
  const image = headerLayout.patch(Array(30).fill(0), {
    appVersion: version,
    startBlock: { ...none, recipe: start },
    blockCount: { ...none, recipe: count },
  });
  return [...image, ...crcBytes(image)];
}

/** One whose CRC needs its leading zeros. */
function headerWithSmallCrc() {
  for (let version = 0; ; version++) {
    const found = header(1, 10, version);
    if (found[31] === 0) return found;
  }
}

test.each([
  ['a good one', header(1, 10), true],
  ['a CRC below 256', headerWithSmallCrc(), true],
  ['a flipped bit', header(1, 10).with(3, 0), false],
  ['nothing but zeros', Array(32).fill(0), false],
  ['a short answer', header(1, 10).slice(0, 16), false],
  ['a section up to the end of sector 0', header(60, 4), true],
  ['a section beyond the end of sector 0', header(60, 5), false],
  ['a section up to the last block', header(127, 1), true],
  ['a section beyond the last block', header(127, 2), false],
  ['a block that no sector has', header(128, 1), false],
  ['a count for a section that is absent', header(0, 100), true],
])('header with %s', (_, bytes, isValid) => expect(_isHeaderInfoValid(bytes)).toBe(isValid));

test.each([
  [63, { sector: 0, firstPage: 252, pages: 4 }],
  [64, { sector: 1, firstPage: 0, pages: 4 }],
  [127, { sector: 1, firstPage: 252, pages: 4 }],
  [0, undefined],
])('a section that starts at block %i', (start, place) => {
  const { startBlock, blockCount } = headerLayout.decode(header(start, 1));
  expect(
    sectionPlace(
      { appVersion: 1, appFirmwareVersion: '', compatibility: 0, ntagBlockSize: 16, startBlock, blockCount },
      'recipe',
    ),
  ).toEqual(place);
});

test('a fresh CRC leaves out the filler, and makes the section whole', () => {
  const section = updateCrc([0, 6, 1, 2, 0, 0, 99, 99]);
  expect(section).toEqual([0, 6, 1, 2, ...crcBytes([0, 6, 1, 2])]);
  expect(isWhole([...section, 99])).toBe(true);
  expect(isWhole(section.with(2, 7))).toBe(false);
});

test.each([0, 3, 9, 65535])('a length of %i is refused', (length) => {
  const image = [length >> 8, length & 255, 0, 0, 0, 0, 0, 0];
  expect(() => updateCrc(image)).toThrow(RangeError);
  expect(isWhole(image)).toBe(false);
});

test('the password is the swapped CRC in lower-case digits', () => {
  expect(tagPassword('5a17c0de', '04A1B2C3D4E580')).toEqual(Array.from('1fa4', (digit) => digit.charCodeAt(0)));
  expect(tagPassword('', '')).toBeUndefined();
});
