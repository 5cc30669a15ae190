/** What a running remote test and a runtime report draw and work out. */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { TestCard } from '@/connected/monitoring/remoteTest/TestCard';
import { timeScale } from '@/connected/monitoring/runtimeReport/chartScale';
import { RuntimeReportGraph } from '@/connected/monitoring/runtimeReport/RuntimeReportGraph';
import { readMinutes, sampleData } from '@/connected/monitoring/runtimeReport/series';
import { allShown } from '@/connected/monitoring/runtimeReport/seriesBoxes';
import { buildEquipmentLanes } from '@/connected/monitoring/runtimeReport/stageLanes';
import { figure, median } from './figure';

/**
 * Both mocks add to these counts and the tests read them. Jest lifts `jest.mock` above the imports
 * and lets its factory use outer variables only if their names begin with `mock`. Nothing sets the
 * counts back, so a test subtracts what the first drawing added.
 */
const mockDrawn = { markers: 0, lines: 0 };

// A range bar draws one marker, and a line works out its path, each time it is drawn.
jest.mock('@/ui/Icon', () => ({
  Icon: ({ name }: { name: string }) => {
    if (name === 'Marker') mockDrawn.markers += 1;
    return null;
  },
}));
// The rest of the module stays real through the spread. Calls of `stepPath` from other modules are
// counted; one from inside the real module would bypass the wrapper.
jest.mock('@/connected/monitoring/runtimeReport/chartScale', () => {
  const real = jest.requireActual('@/connected/monitoring/runtimeReport/chartScale');
  return {
    ...real,
    stepPath: (...given: unknown[]) => {
      mockDrawn.lines += 1;
      return real.stepPath(...given);
    },
  };
});

const start = Date.parse('2026-03-05T10:00:00Z');
const stages = [
  'fan',
  'coolingStage1',
  'coolingStage2',
  'heatingStage1',
  'heatingStage2',
  'auxHeatingStage1',
  'auxHeatingStage2',
];
/**
 * One record a minute for 4320 minutes, which is three days. Every stage is on for 15 minutes of
 * each 40, so it starts 108 times, and the temperature cycles from 68 to 72.
 */
const records = Array.from({ length: 4320 }, (_, index) => ({
  dateTime: new Date(start + index * 60_000).toISOString(),
  indoorTemp: 68 + (index % 5),
  ...Object.fromEntries(stages.map((stage) => [stage, index % 40 < 15 ? 'on' : 'off'])),
}));

test('a running test', async () => {
  // Installed before the render, so that the card's timer and `Date.now()` both follow the fake
  // clock.
  jest.useFakeTimers();
  const device = { device: 'FAN', stageParam: 'fan_stage', numStages: 1 };
  await render(
    <TestCard
      device={device}
      state={{ startedAt: Date.now(), reading: { blowerRpm: '800' } }}
      running={{ device, stage: 1, startedAt: Date.now() }}
      ranges={{ blowerRpm: { min: 200, max: 1500, unit: 'RPM', type: 'IDU' } }}
      onPressStage={() => {}}
    />,
  );
  // Without this check, a marker that is no longer counted would give 0 - 1 = -1 and still pass
  // the bound of 0.
  expect(mockDrawn.markers).toBe(1);
  // A separate `act` for each second lets React finish its drawing before the next one; a single
  // jump of ten seconds could merge them.
  for (let second = 0; second < 10; second++) await act(() => jest.advanceTimersByTime(1000));
  // Shows that the card did redraw its clock, without which a count of no bars would mean nothing.
  expect(screen.getByText('00:00:10')).toBeTruthy();
  figure('10 s of a test without a new reading: range bars drawn', mockDrawn.markers - 1, 0);
  jest.useRealTimers();
});

test('a report of 4,320 records', () => {
  figure('Points in each series', sampleData(readMinutes(records)).length, 300);
  function timeOf(work: () => unknown) {
    const before = performance.now();
    for (let round = 0; round < 20; round++) work(); // the clock counts whole milliseconds
    return performance.now() - before;
  }
  function build() {
    const minutes = readMinutes(records);
    return [sampleData(minutes), buildEquipmentLanes(minutes)];
  }
  // The yardstick: one pass of `Date.parse` over the same records on the same machine, so that the
  // ratio depends little on its speed.
  const parse = () => records.map(({ dateTime }) => Date.parse(dateTime));
  const ratios = Array.from({ length: 9 }, () => timeOf(build) / timeOf(parse));
  figure('Series and lanes, against parsing their times once', median(ratios), 3);
});

test('a finger on the chart', async () => {
  await render(
    <RuntimeReportGraph
      minutes={sampleData(readMinutes(records))}
      time={timeScale({ start, end: start + 4320 * 60_000 }, 844)}
      kind="temperature"
      systemType="ECOBEE"
      flags={allShown}
      temperatureUnit=" °F"
    />,
  );
  const chart = screen.getByTestId('reportChart');
  // The test renderer computes no layout, so the chart is told its height by hand.
  await fireEvent(chart, 'layout', { nativeEvent: { layout: { height: 200 } } });
  expect(mockDrawn.lines).toBe(4);
  for (let move = 0; move < 60; move++) {
    // The finger goes from 100 to 690, inside the chart's width of 844.
    await fireEvent(chart, 'responderMove', { nativeEvent: { locationX: 100 + 10 * move, locationY: 90 } });
  }
  expect(screen.getByTestId('tooltip')).toBeTruthy();
  figure('60 moves of the finger: lines drawn', mockDrawn.lines - 4, 0);
});
