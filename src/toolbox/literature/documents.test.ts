/*
 * Tables of inputs and expected texts pin down the pure helpers behind the literature screens:
 * print dates, file endings, the stream's address, the rule for public documents and the history
 * entry. None of them needs a store or a server.
 */
import { config } from '@/core/configuration/config';
import { isPublic, streamAddress } from './documentAddress';
import { asHistoryItem, fileExtension } from './openDocument';
import { printDate } from './printDate';

// With the offset kept, 23:30 at -08:00 stays on March 4; in UTC it would be March 5. 2026-13-40
// has the shape of a day but is no valid date, so it comes back as sent.
test.each([
  ['2026-03-04 10:15:00', '03/04/2026'],
  ['2026-03-04', '03/04/2026'],
  ['2026-03-04T23:30:00-08:00', '03/04/2026'],
  [20260304, '03/04/2026'],
  [2026, '2026'],
  ['2026-03', '2026-03'],
  ['n/a', 'n/a'],
  ['2026-13-40', '2026-13-40'],
  ['March 2026', 'March'],
  ['', ''],
  [undefined, ''],
])('a print date %s is shown as "%s"', (sent, shown) => {
  expect(printDate(sent)).toBe(shown);
});

// The query goes first, or "2.1" would give the ending "1". A dot at the very start begins a name,
// not an ending.
test.each([
  ['manual.pdf', 'pdf'],
  ['Guide.rev.PDF', 'PDF'],
  ['diagram.png?rev=2.1', 'png'],
  ['.pdf', ''],
  ['manual', ''],
])('the ending of %s is "%s"', (url, ending) => {
  expect(fileExtension(url)).toBe(ending);
});

const stream = `${config.API_HOST}/apps/hvac/docs/stream`;

// Host, port and fragment are dropped, while path and query are kept. The plus must arrive as %2B,
// since a bare one can be read as a space.
test.each([
  ['https://docs.example.com/compressor/company.pdf', '/compressor/company.pdf?id=Bearer%20a%2Bb'],
  ['https://docs.example.org:8443/a%20b.pdf?rev=2#page=3', '/a%20b.pdf?rev=2&id=Bearer%20a%2Bb'],
  ['/tech/manual.pdf', '/tech/manual.pdf?id=Bearer%20a%2Bb'],
])('%s comes by the stream, with the token as one value', (address, path) => {
  expect(streamAddress(address, 'a+b')).toBe(stream + path);
});

test('only literature outside the public folder needs a token', () => {
  expect(isPublic('literature', 'https://docs.example.com/Public/a.pdf')).toBe(true);
  expect(isPublic('literature', 'https://docs.example.com/public/a.pdf')).toBe(false);
  expect(isPublic('sigchart', 'https://docs.example.com/a.pdf')).toBe(true);
});

test("the search's word for a kind of file is not taken for an extension", () => {
  expect(asHistoryItem({ id: '1', title: 'Manual', url: 'manual.pdf', fileType: 'Adobe Acrobat' }).fileType).toBe('');
});
