/*
 * Drives `useTask` through a double tap, a failed task and a task that never ends. One `run`,
 * taken from the first render, serves throughout: the guard lies in a ref, so an old `run` still
 * sees its present state.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useTask } from './useTask';

test('a second tap does nothing until the first task has ended, well or badly', async () => {
  const { result } = await renderHook(() => useTask());
  let end = () => {};
  const task = jest.fn(() => new Promise<string>((done) => (end = () => done('sent'))));
  const { run } = result.current;

  await act(async () => {
    const taps = [run(task), run(task)];
    await taps[1];
    end();
    expect(await Promise.all(taps)).toEqual(['sent', undefined]);
  });
  await act(() => expect(run(() => Promise.reject(new Error('refused')))).rejects.toThrow('refused'));
  expect([task.mock.calls.length, result.current.isRunning]).toEqual([1, false]);
  await act(async () => expect(await run(async () => 'again')).toBe('again'));

  await act(async () => {
    const hung = run(() => new Promise(() => undefined));
    // The promise never settles, so nothing but `abandon` can end this `run`.
    result.current.abandon();
    expect(await hung).toBeUndefined();
    expect(await run(async () => 'anew')).toBe('anew');
  });
});
