/** How often the shared parts call their owners and draw themselves. */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Profiler } from 'react';
import { showAlert } from '@/ui/dialogs/alert';
import { DialogLayer } from '@/ui/dialogs/DialogLayer';
import { Select } from '@/ui/inputs/Select';
import { Search } from '@/ui/search/Search';
import { Slider } from '@/ui/slider/Slider';
import { SliderScale } from '@/ui/slider/SliderScale';
import { Text } from '@/ui/Text';
import { figure } from './figure';

// Waiting times in this file pass only when a test advances the clock.
jest.useFakeTimers();

test('slider', async () => {
  const report = jest.fn();
  // `SliderScale` is an object whose `type` holds the function that draws, as `memo` makes it.
  // Spying there counts real drawings and not those that `memo` skips. The spy has to be in place
  // before the render.
  const drawScale = jest.spyOn(SliderScale as unknown as { type: () => void }, 'type');
  await render(
    <Slider sliderLength={400} min={1} max={24} value={1} enabled labelArray={[]} onValuesChangeFinish={report} />,
  );
  expect(drawScale).toHaveBeenCalledTimes(1);
  drawScale.mockClear();
  const handle = screen.getByTestId('SliderView');
  // Screen coordinates grow downwards, so a move up is a negative `pageY`.
  const at = (up: number) => ({ nativeEvent: { pageX: 0, pageY: -up } });
  await fireEvent(handle, 'responderGrant', at(0));
  // The drag ends at 200 × 1.74 = 348. With 400 for the 23 steps from 1 to 24, one step is about
  // 17.4, so 348 is 20 steps and the value goes from 1 to 21.
  for (let move = 1; move <= 200; move++) await fireEvent(handle, 'responderMove', at(move * 1.74));
  await fireEvent(handle, 'responderRelease');
  expect(report).toHaveBeenCalledWith(21);
  figure('Slider, a drag over 20 steps with 200 moves: reports to the owner', report.mock.calls.length, 1);
  figure('Slider, the same drag: drawings of the labels', drawScale.mock.calls.length, 0);
});

test('search', async () => {
  const search = jest.fn();
  await render(<Search typeahead useDebounce onSearch={search} onSelectItem={() => {}} />);
  const field = screen.getByTestId('searchTextBox');
  for (const text of ['Q', 'QZ', 'QZ9', 'QZ96', 'QZ96M']) {
    await fireEvent.changeText(field, text);
    // Five pauses of 90 ms make 450 ms. The next letter comes before the search has waited long
    // enough to start.
    await act(async () => jest.advanceTimersByTime(90));
  }
  await act(async () => jest.advanceTimersByTime(1000));
  figure('Search, five letters typed within half a second: searches', search.mock.calls.length, 1);
  // The new letter starts another wait, and submitting must replace it: if the waiting search
  // still ran, there would be two.
  await fireEvent.changeText(field, 'QZ96M0');
  search.mockClear();
  await fireEvent(field, 'submitEditing');
  await act(async () => jest.advanceTimersByTime(1000));
  figure('Search, submitted while one waits: searches', search.mock.calls.length, 1);
});

test('alert', async () => {
  const draw = jest.fn();
  await render(
    <DialogLayer>
      <Profiler id="screen" onRender={draw}>
        <Text>Screen</Text>
      </Profiler>
    </DialogLayer>,
  );
  // Drops the first drawing. After that the profiler reports only when something inside it is
  // drawn again, not when `DialogLayer` alone is.
  draw.mockClear();
  await act(async () => showAlert('Notice'));
  await fireEvent.press(screen.getByText('OK'));
  figure('Alert, shown and closed: drawings of the screen beneath', draw.mock.calls.length, 0);
});

test('list', async () => {
  const options = Array.from({ length: 500 }, (_, value) => ({ value, label: `Model ${value}` }));
  await render(
    <DialogLayer>
      <Select selectList={options} placeholder="Models" onChange={() => {}} />
    </DialogLayer>,
  );
  await fireEvent.press(screen.getByText('Models'));
  // `getAllByTestId` throws when it finds nothing, so a list that failed to open can't pass as
  // zero rows.
  figure('List of 500 options: rows mounted', screen.getAllByTestId('Item').length, 30);
});

test('suggestions', async () => {
  const suggestions = Array.from({ length: 500 }, (_, value) => ({ label: `Model ${value}` }));
  await render(<Search typeahead suggestions={suggestions} onSearch={() => {}} onSelectItem={() => {}} />);
  // The suggestions appear on focus, without any text typed.
  await fireEvent(screen.getByTestId('searchTextBox'), 'focus');
  figure('Search with 500 suggestions: rows mounted', screen.getAllByTestId('historyItem').length, 30);
});
