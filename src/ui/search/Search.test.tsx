/*
 * Drives the search box from outside, through its test IDs, and checks what reaches the two
 * callbacks and which rows are shown. The mocks are shared by all tests and the clock is fake, so
 * both are set up afresh before each one. New props from the owner, such as suggestions that
 * arrive later, are played by `rerender`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Search } from './Search';

const onSearch = jest.fn();
const onSelectItem = jest.fn();
const calls = { onSearch, onSelectItem };

beforeEach(() => {
  // Has to come before the render, so that the timers the box starts are fake ones that `pause`
  // can move on.
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

const field = () => screen.getByTestId('searchTextBox');
const type = (text: string) => fireEvent.changeText(field(), text);
const submit = () => fireEvent(field(), 'submitEditing');
const rows = () => screen.queryAllByTestId('historyItem');
/**
 * Runs inside `act`, so that state changes made by a timer are applied before the next check. The
 * default of 500 ms is the full delay of a debounced search.
 */
const pause = (milliseconds = 500) => act(async () => jest.advanceTimersByTime(milliseconds));

test('a fixed list is filtered while typing; only a submit searches', async () => {
  await render(<Search {...calls} suggestions={['XAB1', 'ab2', 'C'].map((label) => ({ label }))} />);
  await fireEvent(field(), 'focus');
  await type('ab');
  // "XAB1" and "ab2" match: case doesn't matter, nor does the place in the label. An empty text
  // matches nothing instead of everything.
  expect(rows()).toHaveLength(2);
  await type('');
  expect(rows()).toHaveLength(0);
  expect(onSearch).not.toHaveBeenCalled();

  await type('ab');
  await submit();
  expect(onSearch.mock.calls).toEqual([['AB']]);
});

// Each row gives the suggestions, then the expected calls of `onSelectItem` and of `onSearch`. The
// typed "b45x " counts as "B45X", without the blank and in capitals. No time passes here, so no
// debounced search can add a call.
test.each([
  ['the one suggestion that says the same', ['B45X'], [['B45X']], []],
  ['one of two suggestions', ['B45X', 'B45XY'], [], [['B45X']]],
  ['a longer suggestion', ['B45XY'], [], [['B45X']]],
])('submitting %s', async (_, suggestions, chosen, searched) => {
  await render(<Search {...calls} typeahead useDebounce suggestions={suggestions.map((label) => ({ label }))} />);
  await type('b45x ');
  await submit();
  expect(onSelectItem.mock.calls).toEqual(chosen);
  expect(onSearch.mock.calls).toEqual(searched);
});

test('what a submitted text finds shows although the keyboard has gone', async () => {
  const view = await render(<Search {...calls} typeahead suggestions={[]} />);
  await fireEvent(field(), 'focus');
  await type('b45');
  await submit();
  // The submit has closed the box, so these rows show only because the text is still the one that
  // was submitted.
  await view.rerender(<Search {...calls} typeahead suggestions={[{ label: 'B45X' }]} />);
  await fireEvent.press(screen.getByTestId('historyItem'));
  expect(onSelectItem.mock.calls).toEqual([['B45X']]);
  expect(rows()).toHaveLength(0);
});

test('a burst of typing searches once, with the newest callback; submit, choice and closing call it off', async () => {
  const newest = jest.fn();
  const view = await render(<Search {...calls} typeahead useDebounce suggestions={[{ label: 'A1' }]} />);
  for (const text of ['a', 'ab', 'abc', 'abcd', 'abcde']) await type(text);
  await pause(499);
  expect(onSearch).not.toHaveBeenCalled();
  // The callback is swapped 1 ms before the delay ends: the waiting search must call the new one,
  // not the one it was started with.
  await view.rerender(<Search {...calls} onSearch={newest} typeahead useDebounce suggestions={[{ label: 'A1' }]} />);
  await pause(1);
  expect(newest.mock.calls).toEqual([['abcde']]);

  await type('abcde ');
  await type('abc');
  await type('abc ');
  await submit();
  await pause();
  // The first call is cut off by `slice(1)`. Of the three texts typed since, none is searched by
  // itself; only the submit gets through, trimmed and in capitals.
  expect(newest.mock.calls.slice(1)).toEqual([['ABC']]);

  await type('a');
  await fireEvent(field(), 'focus');
  await fireEvent.press(screen.getByTestId('historyItem'));
  await type('b');
  await view.unmount();
  await pause();
  // The two calls are "abcde" and "ABC". Choosing a row called off the search for "a", and
  // unmounting the one for "b".
  expect(newest).toHaveBeenCalledTimes(2);
  expect(onSelectItem.mock.calls).toEqual([['A1']]);
});

test('a text that found nothing comes back into the box and can be corrected there', async () => {
  const view = await render(<Search {...calls} typeahead stateless suggestions={[]} />);
  await view.rerender(<Search {...calls} typeahead stateless suggestions={[]} error value="B45X" />);
  expect(field().props.value).toBe('B45X');
  expect(screen.getByText('Model/Serial number not found')).toBeVisible();

  // The `value` prop is still "B45X" here, yet the typed text stays in the box; a later change of
  // the prop to an empty string clears it.
  await type('B45');
  expect(field().props.value).toBe('B45');
  await submit();
  expect(onSearch).toHaveBeenLastCalledWith('B45');

  await view.rerender(<Search {...calls} typeahead stateless suggestions={[]} value="" />);
  expect(field().props.value).toBe('');
});
