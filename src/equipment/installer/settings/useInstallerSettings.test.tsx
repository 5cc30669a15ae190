/*
 * Drives the settings hook with boards that the bench simulates, from the read to the staged
 * values. The tests share one store, so staged data can reach from one test into the next, while
 * the remembered dialog choices begin empty with each rendered hook.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { makeStore } from '@/app/store/makeStore';
import { bench } from '@/platform/bench.web';
import { fullRead } from '../../nfc/tag/readBoard';
import { useInstallerSettings } from './useInstallerSettings';

const store = makeStore();
bench.set('nfcFrameTime', 0);

/**
 * The board is read before the hook renders, so its first result already holds that board's
 * values. Tests must go through `current` each time, because a new render replaces it.
 */
async function settingsOf(board: string) {
  bench.set('board', board);
  await act(() => fullRead());
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  return (await renderHook(useInstallerSettings, { wrapper })).result;
}

test('a low airflow follows the high one until it is set in another way', async () => {
  const settings = await settingsOf('twoStage');
  const low = () => settings.current.values.lowCoolMode;
  await act(() => settings.current.confirm('lowCoolMode', { value: 10, isAutoSelected: true }));
  // The low airflow's remembered choice still equals its row, 10, so this confirmation works out a
  // new low step and stages both.
  await act(() => settings.current.confirm('highCoolMode', { value: 12 }));
  const followed = low();
  expect(followed).toBeLessThan(10);
  expect(settings.current.airflowSources('lowCoolMode').kept).toMatchObject({ isAutoSelected: true });

  const favorite = { filename: '', createdOn: '', label: 'Attic', settings: { lowCoolMode: 9, highCoolMode: 12 } };
  // A favorite stages 9 without touching the remembered choice. That choice stops counting once
  // its value differs from the row's, so the next high step leaves 9 alone.
  await act(() => settings.current.applyFavorite(favorite));
  await act(() => settings.current.confirm('highCoolMode', { value: 18 }));
  expect(low()).toBe(9);
});

test('the tonnage of an airflow is forgotten when the airflow changes without it', async () => {
  const settings = await settingsOf('modulating');
  await act(() => settings.current.confirm('highCoolMode', { value: 14, tonnage: '2 Ton' }));
  expect(settings.current.airflowSources('highCoolMode').kept).toMatchObject({ tonnage: '2 Ton' });
  // This clears the staged data, not the hook's own state: the choice with 14 is still there but
  // no longer matches the row.
  await act(() => settings.current.dropChanges());
  expect(settings.current.airflowSources('highCoolMode').kept).toBeUndefined();
});

test('a reset drops what was staged', async () => {
  const settings = await settingsOf('twoStage');
  await act(() => settings.current.change({ highCoolMode: 12 }));
  await act(() => settings.current.resetToDefault());
  expect(settings.current.values.highCoolMode).toBe(19);
  // Leaves nothing staged in the shared store.
  await act(() => settings.current.dropChanges());
});

test('a reset is offered only for a board that is set otherwise than it left the factory', async () => {
  expect((await settingsOf('sameRecipe')).current.canReset).toBe(false);
  const settings = await settingsOf('wrongSettings');
  expect(settings.current.canReset).toBe(true);
  await act(() => settings.current.resetToDefault());
  // The reset stages values that differ from the board's, hence there are changes, and they lie
  // within their ranges.
  expect([settings.current.hasChanges, settings.current.errors.isInstallerSettingsError]).toEqual([true, false]);
});
