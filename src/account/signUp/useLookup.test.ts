/*
 * Drives useLookup by hand through a fake server, to pin down which answers count and when a text
 * is asked for again. openField gives each test its own hook, with steps for typing, the return
 * key, leaving the field and answering. A request stays open until the test answers it, so answers
 * can come late or out of order.
 */
import { act, renderHook } from '@testing-library/react-native';
import { showNoAnswer } from './noAnswer';
import { useLookup } from './useLookup';

// Puts a counting mock in place of the alert.
jest.mock('./noAnswer');

/** Looks texts up on a server whose answers come when the test says so. */
async function openField() {
  const asked: string[] = [];
  // Kept by text, so asking for the same text again replaces the earlier request's answer.
  const answers: Record<string, (answer?: string) => void> = {};
  const onAnswer = jest.fn();
  const look = (text: string) => {
    asked.push(text);
    return new Promise<string | undefined>((answer) => {
      answers[text] = answer;
    });
  };
  const { result } = await renderHook(() => useLookup(look, { onAnswer }));
  return {
    asked,
    onAnswer,
    // A function, because result.current changes with each render.
    shown: () => result.current,
    type: (text: string) => act(() => result.current.change(text)),
    // The void keeps act from waiting for an answer that the test gives only later.
    pressReturn: () => act(async () => void result.current.lookUp()),
    leave: () => act(async () => result.current.lookUpOnce()),
    answer: (text: string, answer?: string) => act(async () => answers[text]?.(answer)),
  };
}

test('an answer counts only for the text in the field, in whatever order answers come', async () => {
  const { shown, onAnswer, type, pressReturn, answer } = await openField();
  await type('104233');
  await pressReturn();
  await type('104871');
  await pressReturn();
  await answer('104871', 'Copper Kettle');
  // The late answer for the earlier text neither replaces the newer one nor reaches onAnswer.
  await answer('104233', 'Whitfield');
  expect(shown().answer).toBe('Copper Kettle');
  expect(onAnswer.mock.calls).toEqual([['Copper Kettle', '104871']]);

  // Typing on drops the answer at once, before anything new is asked.
  await type('1048711');
  expect([shown().answer, shown().isBusy]).toEqual([undefined, false]);
});

test('the return key asks once, though it leaves the field, too', async () => {
  const { asked, type, pressReturn, leave, answer } = await openField();
  await type('43215');
  await pressReturn();
  await leave();
  await answer('43215', 'found');
  await leave();
  expect(asked).toEqual(['43215']);
  // The return key asks again even for a text that has its answer; leaving the field didn't.
  await pressReturn();
  expect(asked).toHaveLength(2);
});

test('without an answer the same text can be asked for again', async () => {
  const { asked, shown, type, leave, answer } = await openField();
  await type('43215');
  await leave();
  await answer('43215');
  expect(shown().isBusy).toBe(false);
  expect(showNoAnswer).toHaveBeenCalledTimes(1);
  // The empty answer doesn't count as asked, so leaving the field tries again.
  await leave();
  expect(asked).toHaveLength(2);

  await type('432');
  await answer('43215'); // nobody waits for this one any more
  expect(showNoAnswer).toHaveBeenCalledTimes(1);
});
