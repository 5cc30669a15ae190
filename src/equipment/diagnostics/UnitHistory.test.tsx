/*
 * Checks which cards and counters the unit history shows for different boards, and that its unit
 * toggle converts the temperatures. `show` fills a real store with tier, module type and board
 * before mounting, since the screen takes everything from there. The same diagnostics serve all
 * cases, so differences in the result come from the tier, the recipe and the module type.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { setModuleType } from '../bluetooth/bluetoothSlice';
import { deluxeTierDiagnosticsMap } from '../board/maps/diagnostics';
import type { RecipeSection } from '../board/maps/recipe';
import { setBoardTier, setNfcReadable } from '../board/nfcSlice';
import { UnitHistory } from './UnitHistory';

jest.useFakeTimers(); // cards stay where they are

/**
 * Place 2 is the average return air in high heat and place 28 the average rise: one temperature
 * and one difference.
 */
const ratSatTemperatures = Array.from({ length: 40 }, (_, place) => (place === 2 ? 72 : place === 28 ? 9 : 0));
const diagnostics = { ...deluxeTierDiagnosticsMap([]), ratSatTemperatures, currentRATValue: 72.25 };
const mode = (modeType: number) => ({ modeType });

/**
 * An undefined `moduleType`, as most rows of the table below pass, falls back to the default.
 */
async function show(tier: number, recipe: object, moduleType = 'Diagnostics') {
  const store = makeStore();
  store.dispatch(setBoardTier(tier));
  store.dispatch(setModuleType(moduleType));
  store.dispatch(setNfcReadable({ diagnostics, recipe: recipe as RecipeSection }));
  await render(
    <Provider store={store}>
      <UnitHistory />
    </Provider>,
  );
}

/**
 * A string has to match the whole text, so "Low Heat" isn't found within "Low Heat Cycles".
 */
const isShown = (text: string) => screen.queryAllByText(text).length > 0;

test.each([
  ['an entry board', 0, { styleOfFurnace: 3 }, undefined, [false, false]],
  ['a mid board', 1, { styleOfFurnace: 2, recipePLCVal: 165 }, undefined, [true, false]],
  ['a mid board that measures nothing', 1, { styleOfFurnace: 2, recipePLCVal: 0 }, undefined, [false, false]],
  ['a deluxe board', 2, { styleOfFurnace: 7 }, undefined, [true, false]],
  ['a deluxe board over its indoor module', 2, { styleOfFurnace: 7 }, 'indoorBluetoothModule', [false, true]],
])('what %s has measured', async (_, tier, recipe, moduleType, expected) => {
  await show(tier, recipe, moduleType);
  expect([isShown('Past 24 Hours'), isShown('Current Snap-Shot')]).toEqual(expected);
  // Over the indoor module there are two: one for the counters, one for the current readings.
  expect(screen.queryAllByText('Refresh')).toHaveLength(moduleType ? 2 : 0);
});

test('a one-stage board has no low heat, though its memory has room for it', async () => {
  // Mode type 0 marks low heat as absent, while 4 keeps low cool, so one recipe covers both
  // outcomes.
  const recipe = { styleOfFurnace: 4, recipePLCVal: 165, lowHeatMode: mode(0), lowCoolMode: mode(4) };
  await show(1, recipe);
  expect(['Low Heat Cycles', 'Low Heat Hours', 'Low Heat', 'Low Cool Hours', 'Low Cool'].map(isShown)).toEqual([
    false,
    false,
    false,
    true,
    true,
  ]);
});

test('temperatures change their unit, and differences have no offset', async () => {
  await show(1, { styleOfFurnace: 2, recipePLCVal: 165 });
  expect([isShown('72°'), isShown('9°')]).toEqual([true, true]);
  await fireEvent.press(screen.getByTestId('tempSelector'));
  // (72 - 32) * 0.5556 gives 22.2. The rise of 9 is only scaled, to 5.0; with the offset it would
  // be negative.
  expect([isShown('22.2°'), isShown('5.0°')]).toEqual([true, true]);
});
