import { fireEvent, render, screen } from '@testing-library/react-native';
import { FaultCounts } from './FaultCounts';

const counts = (...rows: [code: string, count: number][]) =>
  rows.map(([code, count]) => ({ code, count, description: code }));

/** The description stands beside each code, so every other text is one. */
const codes = () =>
  screen
    .getAllByText(/^\d+\.\d$/)
    .filter((_, index) => index % 2 === 0)
    .map(({ props }) => props.children);

test('each sort runs the other way round than the one before', async () => {
  const items = counts(['33.1', 2], ['14.1', 9], ['21.1', 5]);
  const { rerender } = await render(<FaultCounts items={items} />);
  expect(codes()).toEqual(['14.1', '21.1', '33.1']);
  const sortBy = (label: string) => fireEvent.press(screen.getByText(label));

  await sortBy('Count');
  expect(codes()).toEqual(['14.1', '21.1', '33.1']);
  await sortBy('Count');
  expect(codes()).toEqual(['33.1', '21.1', '14.1']);
  await sortBy('Fault');
  expect(codes()).toEqual(['33.1', '21.1', '14.1']);

  // A board that was read again brings a new list.
  await rerender(<FaultCounts items={counts(['21.1', 5], ['14.1', 9])} />);
  expect(codes()).toEqual(['14.1', '21.1']);
});
