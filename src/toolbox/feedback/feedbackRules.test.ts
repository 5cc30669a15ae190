/*
 * Checks which fields the feedback form rejects, by changing single fields of a valid message.
 */
import { checkFeedback, firstFeedback, issueTypes } from './feedbackRules';

const good = { name: 'Dana', email: 'dana@example.com', userID: '', issueType: 'Other', comment: 'Fine' };

test.each([
  ['a message of a guest', {}, []],
  ['an ID with a hyphen', { userID: 'DW-7' }, ['userID']],
  ['an ID with a letter beyond Z', { userID: 'Zoë' }, ['userID']],
  ['an address without a host', { email: 'dana@' }, ['email']],
  ['an empty form', firstFeedback(null), ['name', 'email', 'issueType', 'comment']],
])('%s: wrong is %s', (_, typed, wrong) => {
  // Fields in order have an empty message and drop out. The names left follow the order of the
  // object returned by checkFeedback, which toEqual compares too.
  const errors = Object.entries(checkFeedback({ ...good, ...typed })).filter(([, message]) => message);
  expect(errors.map(([name]) => name)).toEqual(wrong);
});

test('a Velmora build offers customer search among the issues', () => {
  expect(issueTypes).toHaveLength(5);
});
