/*
 * Presses the inputs by the text they show, as a user would, and compares the calls that reach one
 * mock. Select and DropDown are drawn inside a DialogLayer, while the check box and the switch
 * need none.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { DialogLayer } from '../dialogs/DialogLayer';
import { Checkbox } from './Checkbox';
import { DropDown } from './DropDown';
import { Select } from './Select';
import { ToggleButton } from './ToggleButton';

/**
 * The same text can stand both in the closed field and in the open list, so the last match in the
 * tree is pressed. Hidden elements count as well.
 */
const press = (text: string) =>
  fireEvent.press(screen.getAllByText(text, { includeHiddenElements: true }).at(-1) as never);

test('a select reports new choices, but not an empty value, and follows its list', async () => {
  const onChange = jest.fn();
  const draw = (...labels: string[]) => (
    <DialogLayer>
      <Select selectList={labels.map((label, value) => ({ label, value }))} selected={1} onChange={onChange} />
    </DialogLayer>
  );
  // Each label's index is its value: "Two" is 2, and "None" is 0, which counts as empty. Presses
  // alternate between opening the list and choosing from it, so of the two choices only the 2 is
  // reported.
  const { rerender } = await render(draw('None', 'One', 'Two'));
  await press('One');
  await press('Two');
  await press('Two');
  await press('None');
  expect(onChange.mock.calls).toEqual([[2]]);
  expect(screen.getByText('None')).toBeVisible();

  // The choice is still 0, so the text has to come from the new list's label for 0.
  await rerender(draw('Nothing'));
  expect(screen.getByText('Nothing')).toBeVisible();
});

test('of two dropdowns one is open at a time, and an item without a label shows its title', async () => {
  const onChange = jest.fn();
  const items = [{ label: '', title: '3 Ton', value: 3 }];
  function Screen() {
    // Both boxes share this one id, so opening "b" takes the place of "a".
    const [openId, setOpenId] = useState<string | null>(null);
    return ['a', 'b'].map((id) => (
      <DropDown key={id} placeholder={`Box ${id}`} {...{ id, openId, setOpenId, items, onChange }} />
    ));
  }
  await render(
    <DialogLayer>
      <Screen />
    </DialogLayer>,
  );
  await press('Box a');
  await press('Box b');
  expect(screen.getAllByTestId('Item')).toHaveLength(1);
  await press('3 Ton');
  expect(onChange).toHaveBeenCalledWith(items[0]);
  expect(screen.queryByTestId('Item')).toBeNull();
  expect(screen.getByText('Box a')).toBeVisible();
  expect(screen.getByText('3 Ton')).toBeVisible();
});

test('a check box and a switch report the opposite state; a disabled box reports nothing', async () => {
  const onPress = jest.fn();
  await render(
    <>
      <Checkbox label="Remember me" checked onPress={onPress} />
      <Checkbox label="Locked" checked disabled onPress={onPress} />
      <ToggleButton value={false} onChange={onPress} inActiveText="" />
    </>,
  );
  await press('Remember me');
  await press('Locked');
  await press('OFF');
  // The ticked box reports false and the switch that is off reports true. "OFF" is found because
  // the empty `inActiveText` falls back to the kit's word.
  expect(onPress.mock.calls).toEqual([[false], [true]]);
});
