/*
 * Puts each answer's headers to `isShown` twice, as an iPhone and as any other system.
 */
import { isShown } from './shownAnswers';

test.each([
  ['text/html; charset=utf-8', undefined, 'both'],
  ['TEXT/HTML', 'inline; filename="a.html"', 'both'],
  ['video/mp4', undefined, 'both'],
  ['text/html', 'attachment; filename="a.html"', 'iPhone'],
  ['application/pdf', undefined, 'iPhone'],
  ['application/vnd.ms-excel', undefined, 'iPhone'],
  ['application/vnd.openxmlformats-officedocument.presentationml.presentation', undefined, 'iPhone'],
  ['text/plain', undefined, 'iPhone'],
  ['application/zip', undefined, 'none'],
  ['application/octet-stream', undefined, 'none'],
  ['', undefined, 'none'],
])('an answer of the type "%s", with the disposition %s, is shown on: %s', (type, disposition, phones) => {
  // Spreading undefined adds nothing, so a row without a disposition has no such header.
  const headers = new Headers({ 'content-type': type, ...(disposition && { 'content-disposition': disposition }) });
  // "iPhone" expects [true, false], "both" [true, true] and "none" [false, false].
  expect([isShown(headers, true), isShown(headers, false)]).toEqual([phones !== 'none', phones === 'both']);
});
