/*
 * Pins how `t` fills places, picks singular or plural, falls back to a default, returns lists and
 * fails on a wrong key. The expected strings come from the real `en.json`, so rewording a text
 * there can break a case here.
 */
import { MissingTranslationError, t } from './i18n';

test.each([
  [
    'a place in percent form',
    t('modals.message.confirmFlowExit', { flow: 'diagnostics' }),
    'Are you sure you would like to exit diagnostics?',
  ],
  ['a place in double braces', t('orbis.testEquipment.stage', { numStage: 2 }), 'Stage 2'],
  ['one fault', t('bluetooth.faults.active', { count: 1 }), 'Active Fault'],
  ['no fault', t('bluetooth.faults.active', { count: 0 }), 'Active Faults'],
  ['a percent sign that is no place', t('productStatus.wallStatus.filterUsed'), 'Filter Life % Remaining'],
  ['blanks at the end', t('thermostat.cancelModal.note'), 'Note: '],
  ['an unknown value from outside', t('literature.filters.Brand new', { defaultValue: 'Brand new' }), 'Brand new'],
])('%s', (_, text, expected) => expect(text).toBe(expected));

test('what a user typed shows as typed, and a missing value as a dash', () => {
  const message = (username?: string) => t('auth.helpSigningIn.unlockAccountMessage', { username });
  // `$&` would insert the match if the value went in as a replacement string, and the other two
  // look like places themselves.
  expect(message('%{username} $& {{x}}')).toContain('%{username} $& {{x}}');
  expect(message()).toContain('–');
  expect(message()).not.toContain('%{');
});

test('a list comes whole', () => {
  expect(t('feedback.issueTypes').at(-1)).toBe('Other');
});

// In order: an unknown name, a branch without `one` and `other`, a path that goes on below a text,
// and an inherited property.
test.each(['drawer.nothing', 'drawer', 'drawer.home.more', 'drawer.constructor'])('no text at "%s"', (key) => {
  const look = () => t(key as 'drawer.home');
  expect(look).toThrow(MissingTranslationError);
  expect(look).toThrow(`Missing i18n translation for: ${key}`);
});
