/*
 * Checks the sign-up's rules as plain functions, without drawing a screen: which password rules
 * are kept, which message a broken field gives, and how a phone number is masked. The messages are
 * compared with the real English texts, so a change of wording there fails here.
 */
import { checkPassword } from './passwordRules';
import { checkPersonalInfo, maskPhone, type PersonalInfo } from './personalRules';

// The three results stand for the kinds of characters, the length and the username. "joberg" has
// the parts "job", "obe", "ber" and "erg": "Warm-berg-7" holds "ber" and fails, while
// "Warm-BERG-7" passes because case counts. "Wa-1234" has seven characters, which breaks the
// username rule as well.
test.each([
  ['Warm-House-7', 'joberg', [true, true, true]],
  ['warm-house-7', 'joberg', [false, true, true]],
  ['Warm House 7', 'joberg', [false, true, true]], // a blank is no sign
  ['Ärger-house7', 'joberg', [false, true, true]], // nor is Ä a capital letter
  ['Wa-1234', 'joberg', [true, false, false]],
  ['Warm-berg-7', 'joberg', [true, true, false]],
  ['Warm-BERG-7', 'joberg', [true, true, true]],
  ['Warm-House-7', 'jo', [true, true, false]],
])('the rules that "%s" keeps for the user "%s"', (password, username, kept) => {
  expect(checkPassword(password, username).map(({ isKept }) => isKept)).toEqual(kept);
});

/**
 * Sits on the limits: the username has 12 characters, the most allowed, and the phone number 14,
 * the fewest.
 */
const good: PersonalInfo = {
  firstName: 'Jo',
  lastName: 'Berg',
  phoneNumber: '(555) 010-2000',
  emailAddress: 'jo+work@mail.example.com',
  username: 'joberg123456',
  password: 'Warm-House-7',
};

test.each<[Partial<PersonalInfo>, string | undefined]>([
  [{}, undefined],
  [{ firstName: '' }, 'First name is required'],
  [{ phoneNumber: '(555) 010-200' }, 'Phone number is required'],
  [{ emailAddress: '' }, 'Email is a required field'],
  [{ emailAddress: 'jo@example' }, 'Please enter a valid email'],
  [{ emailAddress: 'jo berg@example.com' }, 'Please enter a valid email'],
  [{ username: 'joberg1234567' }, 'Username must be less than 12 characters.'],
  [{ username: 'jo berg' }, 'Username cannot have spaces.'],
  [{ username: 'jo_berg' }, 'Username must only contain letters and numbers.'],
  [{ username: 'jo' }, 'Username must be at least 3 characters.'],
  [{ password: `Aa1-${'x'.repeat(47)}` }, 'Password must be 50 characters or fewer.'],
])('%j: %s', (changes, message) => {
  // Each case changes one field, so the only message found is that field's. "jo berg" breaks two
  // rules, and the one about spaces comes first.
  expect(Object.values(checkPersonalInfo({ ...good, ...changes })).find(Boolean)).toBe(message);
});

test('a phone number gets its signs while it is typed and loses them while it is deleted', () => {
  // "(555) " stands for a deleted digit: the mask drops the loose signs too, or deleting would get
  // stuck on them. An eleventh digit is cut off.
  const typed = ['5', '555', '5550', '(555) 0102', '(555) 010-20001', '+1 555 010 2000', '(555) ', ''];
  expect(typed.map(maskPhone)).toEqual([
    '(5',
    '(555',
    '(555) 0',
    '(555) 010-2',
    '(555) 010-2000',
    '(555) 010-2000',
    '(555',
    '',
  ]);
});
