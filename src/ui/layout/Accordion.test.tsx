/*
 * Follows an Accordion through opening, closing and its badge, under fake timers so that its
 * animation can be run to the end at will.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { TextInput } from 'react-native';
import { Accordion } from './Accordion';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const toggle = async () => {
  await fireEvent.press(screen.getByTestId('accordionTestId'));
  // Closed content is hidden only when the animation has finished, so the timers must run out
  // before anything is checked.
  await act(async () => jest.runAllTimers());
};

test('the content is built at the first opening, out of reach while closed, and keeps its state', async () => {
  const onExpanded = jest.fn();
  const draw = jest.fn();
  const Content = () => {
    draw();
    return <TextInput testID="content" />;
  };
  await render(
    <Accordion title="Notes" onExpanded={onExpanded}>
      <Content />
    </Accordion>,
  );
  expect(draw).not.toHaveBeenCalled();

  await toggle();
  const content = screen.getByTestId('content');
  expect(content).toBeVisible();

  await toggle();
  expect(screen.queryByTestId('content')).toBeNull();
  // The very same element is still there, so closing has hidden it and not unmounted it.
  expect(screen.getByTestId('content', { includeHiddenElements: true })).toBe(content);
  // The first false is the report on mounting, before any tap.
  expect(onExpanded.mock.calls).toEqual([[false], [true], [false]]);
});

test.each([
  [0, '0'],
  [3, '3'],
  [-1, undefined],
  [undefined, undefined],
])('a count of %s shows %s', async (badge, shown) => {
  await render(<Accordion title="Faults" badge={badge} />);
  expect(screen.queryByText(/^-?\d+$/)?.props.children?.toString()).toBe(shown);
});
