/*
 * Renders the slider on a track of 100 with the values 1 to 5, so that one step is 25 long, and
 * drives it by touch events and arrow keys. The tests compare the text in the bubble and the list
 * of reported values.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Slider } from './Slider';

const slider = (props: Partial<ComponentProps<typeof Slider>>) => (
  <Slider sliderLength={100} min={1} max={5} enabled labelArray={[]} onValuesChangeFinish={() => {}} {...props} />
);

/** Drags the handle over these distances from where the finger came down, upwards. */
async function drag(...path: { up: number; aside?: number }[]) {
  const handle = screen.getByTestId('SliderView');
  // Page coordinates grow downwards, hence the minus sign. Each point counts from the place of the
  // first touch, not from the point before.
  const at = ({ up, aside = 0 }: { up: number; aside?: number }) => ({ nativeEvent: { pageX: aside, pageY: -up } });
  await fireEvent(handle, 'responderGrant', at({ up: 0 }));
  for (const point of path) await fireEvent(handle, 'responderMove', at(point));
  await fireEvent(handle, 'responderRelease');
}
const shown = () => screen.getByTestId('sliderText').props.children;

// In the first row 10 up is 0.4 of a step and stays at 1, while 38 up is 1.52 steps and rounds to
// 3. One report at the end is expected, not one for each move.
test.each([
  ['up to a step', { value: 1 }, [{ up: 10 }, { up: 38 }], '3', [[3]]],
  ['beyond the top', { value: 4 }, [{ up: 500 }], '5', [[5]]],
  ['far aside', { value: 2 }, [{ up: 50, aside: 200 }], '2', [[2]]],
  ['while disabled', { value: 2, enabled: false }, [{ up: 50 }], '2', [[2]]],
  ['without moving', { value: 2 }, [], '2', [[2]]],
  ['without a value and without moving', {}, [], '1', []],
  ['without a value, down', {}, [{ up: -50 }], '3', [[3]]],
  ['without a length', { value: 2, sliderLength: 0 }, [{ up: 50 }], '2', [[2]]],
])('a drag %s', async (_, props, path, text, reports) => {
  const report = jest.fn();
  await render(slider({ ...props, onValuesChangeFinish: report }));
  await drag(...path);
  expect(shown()).toBe(text);
  expect(report.mock.calls).toEqual(reports);
});

// From 9 the step down gives 8, which is cut to 5. At 5 the step up is cut to 5 again, so nothing
// is reported.
test.each([
  ['inside the range', 2, 'ArrowUp', [[3]]],
  ['at its end', 5, 'ArrowUp', []],
  ['above it', 9, 'ArrowDown', [[5]]],
  ['above it, upwards', 9, 'ArrowUp', [[5]]],
  ['below it', -3, 'ArrowUp', [[1]]],
])('an arrow key %s', async (_, value, key, reports) => {
  const report = jest.fn();
  await render(slider({ value, onValuesChangeFinish: report }));
  const handle = screen.getByRole('adjustable', { value: { text: String(value) } });
  await fireEvent(handle, 'keyDown', { nativeEvent: { key } });
  expect(report.mock.calls).toEqual(reports);
});

// Value 4 stands at 75, so 25 down leads to 50, which is value 3.
test('a new value from the owner moves the handle, and the next drag starts there', async () => {
  const report = jest.fn();
  const { rerender } = await render(slider({ value: 1 }));
  await rerender(slider({ value: 4, onValuesChangeFinish: report }));
  expect(shown()).toBe('4');
  await drag({ up: -25 });
  expect(report).toHaveBeenCalledWith(3);
});
