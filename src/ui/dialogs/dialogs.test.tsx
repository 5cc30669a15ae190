/*
 * Tests the dialogs through `DialogLayer`, as a user meets them: by visible text, button presses
 * and the back key. Alerts are opened by calling `showAlert`, the other dialogs by rendering them
 * as children of the layer and changing their props. The queue of alerts lives in a module
 * variable and outlasts a render, so each alert test ends with its alerts closed; one left open
 * would hold up those of the next test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Keyboard } from 'react-native';
import { bench } from '@/platform/bench.web';
import { Text } from '../Text';
import { testConstants } from '../testConstants';
import { useHardwareBack } from '../useHardwareBack';
import { showAlert } from './alert';
import { CancelModal } from './CancelModal';
import { DialogLayer } from './DialogLayer';
import { ErrorModal } from './ErrorModal';
import { InputModal } from './InputModal';
import { Modal } from './Modal';
import { SerialNumberModal } from './SerialNumberModal';
import { ModalType, StatusModal } from './StatusModal';

const press = (text: string) => fireEvent.press(screen.getByText(text));
/**
 * The back key is simulated by the bench. `act` lets the state changes it causes settle before the
 * next expectation.
 */
const pressBack = () => act(async () => bench.run('back'));

// The third call repeats the title and message of a notice still in the queue, so `showAlert`
// drops it. After OK and Go the queue must be empty; a queued repeat would show up in the last
// expectation.
test('alerts come one after the other, and a plain notice only once', async () => {
  await render(<DialogLayer>{null}</DialogLayer>);
  await act(async () => {
    showAlert('First', 'One');
    showAlert('Second', 'Two', [{ text: 'Go' }]);
    showAlert('First', 'One');
  });
  expect(screen.getByText('First')).toBeVisible();
  expect(screen.queryByText('Second')).toBeNull();

  // No buttons were given for this alert, so the card supplies OK itself.
  await press('OK');
  expect(screen.getByText('Second')).toBeVisible();

  await press('Go');
  expect(screen.queryByTestId('alert')).toBeNull();
});

test('the back key closes a notice, but not an alert that wants an answer', async () => {
  const answer = jest.fn();
  await render(<DialogLayer>{null}</DialogLayer>);
  await act(async () => showAlert('Notice'));
  await pressBack();
  expect(screen.queryByText('Notice')).toBeNull();

  // A button with an `onPress` makes this a question, which isn't dismissable by default, and
  // without a cancel button the back key has nothing to call.
  await act(async () => showAlert('Question', '', [{ text: 'Yes', onPress: answer }]));
  await pressBack();
  await press('Yes');
  expect(answer).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Question')).toBeNull();
});

// The cancel button's handler must run, not just the alert close: code that awaits one of the two
// answers would otherwise hang.
test('the back key presses Cancel where an alert has it, so that nobody waits for the answer in vain', async () => {
  const [enable, cancel] = [jest.fn(), jest.fn()];
  await render(<DialogLayer>{null}</DialogLayer>);
  await act(async () =>
    showAlert('Question', '', [
      { text: 'Enable', onPress: enable },
      { text: 'Cancel', onPress: cancel, style: 'cancel' },
    ]),
  );
  await pressBack();
  expect(screen.queryByText('Question')).toBeNull();
  expect(cancel).toHaveBeenCalledTimes(1);
  expect(enable).not.toHaveBeenCalled();
});

test('a dialog puts the keyboard away when it opens, but not while one types in it', async () => {
  // The keyboard is reported as open throughout, so a dismissal on a later render would be counted
  // as well. Opening accounts for the one expected call; typing must add none.
  const isVisible = jest.spyOn(Keyboard, 'isVisible').mockReturnValue(true);
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  await render(
    <DialogLayer>
      <InputModal isVisible message="Name" placeholder="Name of the furnace" />
    </DialogLayer>,
  );
  await fireEvent.changeText(screen.getByPlaceholderText('Name of the furnace'), 'Cellar');
  expect(dismiss).toHaveBeenCalledTimes(1);
  isVisible.mockRestore();
  dismiss.mockRestore();
});

// `onDismiss` only records the name and hides nothing, so each `rerender` plays the part of the
// caller that closes the top dialog. The three presses must therefore be heard by the upper
// dialog, the lower one and the screen, in that order.
test('the back key reaches the top dialog alone, and the screen only when none is open', async () => {
  const heard: string[] = [];
  function Screen({ open }: { open: string[] }) {
    // `push` returns the new length, so the comparison is true and the handler reports the key as
    // handled.
    useHardwareBack(() => heard.push(`screen under ${open.length}`) > 0);
    return ['lower', 'upper'].map((name) => (
      <Modal key={name} isVisible={open.includes(name)} onDismiss={() => heard.push(name)}>
        <Text>{name}</Text>
      </Modal>
    ));
  }
  const draw = (...open: string[]) => (
    <DialogLayer>
      <Screen open={open} />
    </DialogLayer>
  );
  const { rerender } = await render(draw('lower'));
  await rerender(draw('lower', 'upper'));
  await pressBack();
  await rerender(draw('lower'));
  await pressBack();
  await rerender(draw());
  await pressBack();
  expect(heard).toEqual(['upper', 'lower', 'screen under 0']);
});

test('a status dialog shows only what it is given', async () => {
  const ids = ['RENDER_ICON', 'PRIMARY_BUTTON_STATUSMODAL', 'SECONDARY_BUTTON_STATUSMODAL', 'SEPARATE_BORDER'] as const;
  // Uses `queryAll` because the separator is drawn twice, under the title and above the buttons; a
  // single query would throw on two matches.
  const shown = () => ids.filter((id) => screen.queryAllByTestId(testConstants[id]).length > 0);
  const draw = (dialog: React.ReactElement) => <DialogLayer>{dialog}</DialogLayer>;

  const { rerender } = await render(draw(<StatusModal isVisible title="" message="Only a message" />));
  expect(shown()).toEqual([]);
  // Without a title the message takes over its bold face; with one it would be medium.
  expect(screen.getByText('Only a message')).toHaveStyle({ fontFamily: 'WorkSans-Bold' });

  const actions = { primary: { label: 'OK', action: () => {} }, secondary: { label: 'Cancel', action: () => {} } };
  await rerender(
    draw(<StatusModal isVisible title="Done" modalType={ModalType.success} separatorBorder {...{ actions }} />),
  );
  expect(shown()).toEqual(ids);

  await rerender(draw(<StatusModal isVisible={false} title="Done" />));
  expect(screen.queryByText('Done')).toBeNull();
});

// The '?' case covers an error type without texts of its own: the dialog must fall back to a
// general title and a Close button. In the test names, `%#` stands for the index of the case.
test.each([
  [
    <ErrorModal key="1" isVisible errorType="disconnect" primaryAction={() => {}} />,
    ['Disconnect Unsuccessful.', 'Try Again'],
  ],
  [
    <ErrorModal key="2" isVisible errorType="read" primaryButtonLabel="Retry" primaryAction={() => {}} />,
    ['Error', 'Retry'],
  ],
  [<ErrorModal key="3" isVisible errorType="?" primaryAction={() => {}} />, ['Error', 'Close']],
  [
    <CancelModal key="4" isVisible onClickYes={() => {}} onClickNo={() => {}} />,
    ['Yes, I want to Cancel', 'No, I want to Continue'],
  ],
])('ready-made dialog %#', async (dialog, texts) => {
  await render(<DialogLayer>{dialog}</DialogLayer>);
  for (const text of texts) expect(screen.getByText(text)).toBeVisible();
});

// The text is held inside the dialog, so hiding it with `isVisible` must not reset it. Save then
// receives 'Cellar' as its argument, though the field was typed in before the dialog was hidden.
test('an input dialog hands over what was typed, and keeps it while hidden', async () => {
  const save = jest.fn();
  const actions = { primary: { label: 'Save', action: save }, secondary: { label: 'Cancel', action: () => {} } };
  const draw = (isVisible: boolean) => (
    <DialogLayer>
      <InputModal {...{ isVisible, actions }} message="Name" placeholder="Name of the furnace" error="Too long" />
    </DialogLayer>
  );
  const { rerender } = await render(draw(true));
  await fireEvent.changeText(screen.getByPlaceholderText('Name of the furnace'), 'Cellar');
  await rerender(draw(false));
  await rerender(draw(true));
  expect(screen.getByText('Too long')).toBeVisible();
  await press('Save');
  expect(save).toHaveBeenCalledWith('Cellar');
});

// `error` and `loading` are both set, to show that neither opens another way out nor disables
// Cancel. The back key and the backdrop are tried first and must leave the handler uncalled, so
// the single call at the end comes from the button.
test('the serial-number dialog can only be left by its buttons', async () => {
  const cancel = jest.fn();
  const unused = () => {};
  await render(
    <DialogLayer>
      <SerialNumberModal
        isVisible
        value="4023A71862"
        error
        loading
        onCancel={cancel}
        onChange={unused}
        onContinue={unused}
        onPressScan={unused}
      />
    </DialogLayer>,
  );
  await pressBack();
  await fireEvent.press(screen.getByTestId('backdrop'));
  expect(cancel).not.toHaveBeenCalled();
  expect(screen.getByText('Error: Serial number not found')).toBeVisible();
  await press('Cancel');
  expect(cancel).toHaveBeenCalledTimes(1);
});
