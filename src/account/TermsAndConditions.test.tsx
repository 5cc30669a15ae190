/*
 * Checks which addresses the terms page keeps and which it hands to the outside. The page view is
 * replaced by a stub that keeps its props, so the test can call the two handlers itself, and
 * `bench.left()` tells what was opened.
 */
import { render } from '@testing-library/react-native';
import { bench } from '@/platform/bench.web';
import type { PageViewProps } from '@/platform/pageView/types';
import { TermsAndConditions } from './TermsAndConditions';

// The screen renders its viewer only while focused, so without this there would be no props to
// catch.
jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));
/**
 * Jest lifts `jest.mock` above the other code and lets its factory use outer variables only if
 * their names begin with `mock`.
 */
let mockPage: PageViewProps;
jest.mock('@/platform/pageView/index.web', () => ({
  PageView: (props: PageViewProps) => {
    mockPage = props;
    return null;
  },
}));

const terms = 'https://www.example.com/tradehub/terms-of-use';

test('only a change of the main page leads outside, and only once', async () => {
  await render(<TermsAndConditions />);
  const { onShouldStartLoadWithRequest: mayLoad, onNavigationStateChange: follow } = mockPage;

  expect(mayLoad({ url: terms, isTopFrame: true })).toBe(true);
  expect(mayLoad({ url: `${terms}/changes`, isTopFrame: true })).toBe(true);
  expect(mayLoad({ url: 'about:blank', isTopFrame: true })).toBe(true);
  expect(mayLoad({ url: 'https://video.example.com/embed', isTopFrame: false })).toBe(true);
  expect(bench.left()).toEqual([]);

  expect(mayLoad({ url: 'https://www.example.com/dealers', isTopFrame: true })).toBe(false);
  follow?.({ url: 'https://www.example.com/form' });
  // The same address a second time, as when a load begins and ends, must not open it again.
  follow?.({ url: 'https://www.example.com/form' });
  // The latest one stands first.
  expect(bench.left().map(({ title }) => title)).toEqual([
    'https://www.example.com/form',
    'https://www.example.com/dealers',
  ]);
});
