import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { TextInput } from 'react-native';
import { bench } from '../../platform/bench.web';
import { Text } from '../Text';
import { showAlert } from './alert';
import { Dialog, DialogLayer } from './DialogLayer';
import { StatusModal } from './StatusModal';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pressBack = () => act(async () => bench.run('back'));

test('alerts come one after the other, and a plain notice only once', async () => {
  await render(<DialogLayer>{null}</DialogLayer>);
  await act(async () => {
    showAlert('First', 'One');
    showAlert('Second', 'Two', [{ text: 'Go' }]);
    showAlert('First', 'One');
  });
  expect(screen.getByText('First')).toBeVisible();
  expect(screen.queryByText('Second')).toBeNull();

  await fireEvent.press(screen.getByText('OK'));
  await act(async () => jest.runAllTimers());
  expect(screen.getByText('Second')).toBeVisible();

  await fireEvent.press(screen.getByText('Go'));
  await act(async () => jest.runAllTimers());
  expect(screen.queryByTestId('alert')).toBeNull();
});

test('the back key closes a notice, but not an alert that wants an answer', async () => {
  const answer = jest.fn();
  await render(<DialogLayer>{null}</DialogLayer>);
  await act(async () => showAlert('Notice'));
  await pressBack();
  expect(screen.queryByText('Notice')).toBeNull();

  await act(async () => showAlert('Question', '', [{ text: 'Yes', onPress: answer }]));
  await pressBack();
  expect(screen.getByText('Question')).toBeVisible();
  await fireEvent.press(screen.getByText('Yes'));
  expect(answer).toHaveBeenCalledTimes(1);
});
