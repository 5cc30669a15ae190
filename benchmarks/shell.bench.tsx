/** What the start of the app and its shared state cost: storage, requests and drawings. */
import { act, render, waitFor } from '@testing-library/react-native';
import { recipeTable } from '@/core/data/recipes';
import { keyValueStore } from '@/platform/keyValueStore';
import { secureStore } from '@/platform/secureStore';
import * as splash from '@/platform/splash';
import { figure } from './figure';

/**
 * The factory below runs when the JSON module is first required, so the calls of this mock count
 * evaluations of the recipe data. Jest lifts jest.mock above the imports and accepts outer
 * variables in its factory only if their names begin with "mock".
 */
const mockRecipesRead = jest.fn();
jest.mock('@/core/data/recipes.json', () => {
  mockRecipesRead();
  return jest.requireActual('@/core/data/recipes.json');
});

/** Drawings of the drawer, the stack of screens and the screen on top. */
const mockDraw = jest.fn();
// The real Navigation is wrapped in a Profiler, and React calls onRender for each commit that
// updates something inside it. That counts drawings without a change to the app.
jest.mock('@/app/navigation/Navigation', () => {
  const { Profiler } = jest.requireActual<typeof import('react')>('react');
  const { Navigation } = jest.requireActual('@/app/navigation/Navigation');
  return {
    Navigation: () => (
      <Profiler id="screens" onRender={mockDraw}>
        <Navigation />
      </Profiler>
    ),
  };
});

/**
 * Real time passes inside act, so state updates that timers cause meanwhile are applied before the
 * test goes on.
 */
const pause = (time: number) => act(() => new Promise((done) => setTimeout(done, time)));

test('a guest starts the app and works in it', async () => {
  localStorage.setItem('root', 'user {"onboarded":true}');
  const readRecord = jest.spyOn(keyValueStore, 'get');
  const writeRecord = jest.spyOn(keyValueStore, 'set');
  const readSecret = jest.spyOn(secureStore, 'get');
  const request = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => Response.json({}));
  let requestsBefore: number | undefined;
  // The number of requests is taken at the moment the splash is hidden. Until then it is
  // undefined, which is what the waitFor below waits on.
  jest.spyOn(splash, 'hideSplash').mockImplementation(() => {
    requestsBefore = request.mock.calls.length;
  });

  // These modules are required here, not imported at the top, so that whatever they do on loading
  // meets the stored record and the spies.
  const { App } = require('@/app/App');
  const { dispatch } = require('@/core/store/storeAccess');
  const { addJob } = require('@/core/store/jobsSlice');
  const { setNfcConfigurationNote } = require('@/equipment/board/nfcSlice');
  const { setIsBleBusy } = require('@/thermostat/thermostatSlice');
  await render(<App />);
  await waitFor(() => expect(requestsBefore).toBeDefined());
  await pause(700);

  figure('Start: readings of the stored record', readRecord.mock.calls.length, 1);
  figure('Start: readings of the token', readSecret.mock.calls.length, 1);
  figure('Start: requests before the first screen', requestsBefore ?? Number.NaN, 0);
  figure('Start: requests after it, the edit document and the street for new jobs', request.mock.calls.length, 2);
  // Sorted, because the two requests may leave in either order.
  const asked = request.mock.calls.map(([address]) => String(address)).sort();
  expect(asked).toEqual([expect.stringContaining('edit-config'), expect.stringContaining('geocode')]);
  figure('Start: evaluations of the recipe data', mockRecipesRead.mock.calls.length, 0);
  // Proves that the counter works: without this, the zero above would also hold if the mock were
  // not wired to the data.
  recipeTable();
  expect(mockRecipesRead).toHaveBeenCalled();

  writeRecord.mockClear();
  await act(() => {
    for (let job = 1; job <= 20; job++) dispatch(addJob({ name: `Job ${job}` }));
  });
  await pause(1200);
  figure('Twenty quick job changes: writes', writeRecord.mock.calls.length, 2);
  expect(writeRecord).toHaveBeenCalled();

  writeRecord.mockClear();
  mockDraw.mockClear();
  // Each step has its own act, so React gets fifty chances to draw, not one batch. The note
  // differs in each step and the flag alternates (step 1 true, step 2 false), so the actions carry
  // real changes.
  for (let step = 1; step <= 50; step++) {
    await act(() => {
      dispatch(setNfcConfigurationNote(`Note ${step}`));
      dispatch(setIsBleBusy(step % 2 === 1));
    });
  }
  await pause(1200);
  figure('A hundred board and thermostat actions: writes', writeRecord.mock.calls.length, 0);
  figure('The same actions: drawings of drawer, stack and screen', mockDraw.mock.calls.length, 0);
}, 120_000); // the first run compiles the whole app
