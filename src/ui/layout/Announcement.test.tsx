/*
 * Draws three kinds of news under a faked navigation context and collects what is handed to the
 * phone's screen reader.
 */
import { NavigationContext } from '@react-navigation/native';
import { render } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { AccessibilityInfo } from 'react-native';
import { ErrorLine } from '../inputs/ErrorLine';
import { FailureNote } from './FailureNote';
import { Toast } from './Toast';

type Navigation = ComponentProps<typeof NavigationContext.Provider>['value'];

test.each([
  ['each piece of news once', true, ['Changes Saved', 'Enter a number', 'Not loaded', 'Enter a name']],
  ['nothing of a screen out of view', false, []],
])('a phone reads out %s', async (_, isFocused, spoken) => {
  // The reset drops the calls of the case before, and keeps the real method from running.
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockReset();
  const screenWith = (error: string) => (
    <NavigationContext.Provider value={{ isFocused: () => isFocused } as Navigation}>
      <Toast text={'Changes\nSaved '} />
      <ErrorLine text={error} />
      <FailureNote message="Not loaded" onRetry={() => {}} />
    </NavigationContext.Provider>
  );
  const { rerender } = await render(screenWith('Enter a number'));
  // Only the error line has a new text, so it alone may speak again. The toast's line break and
  // trailing space are expected to be gone when it is spoken.
  await rerender(screenWith('Enter a name'));
  expect(announce.mock.calls.map(([text]) => text)).toEqual(spoken);
});
