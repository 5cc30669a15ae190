/*
 * Drives the hook with promises that the test settles by hand, so that a change can be accepted
 * while a reload is still under way and the outdated answer arrives after it.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useAnswerOf } from './useAnswerOf';

test('an answer from before a save never brings the old value back', async () => {
  const answers: ((answer: string) => void)[] = [];
  const read = () => new Promise<string>((answer) => answers.push(answer));
  const { result } = await renderHook(() => useAnswerOf(read));
  await act(async () => answers[0]?.('old'));
  await act(async () => void result.current.reload());
  await act(async () => result.current.accept(() => 'saved'));
  // This request was made before `accept` raised the counter, so its number no longer matches and
  // its answer is dropped.
  await act(async () => answers[1]?.('old'));
  expect(result.current).toMatchObject({ answer: 'saved', isLoading: false });

  await act(async () => void result.current.reload());
  await act(async () => answers[2]?.('read back'));
  expect(result.current.answer).toBe('read back');
});
