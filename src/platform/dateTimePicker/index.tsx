/*
 * Asks for a date and time with the system's own picker: a spinner to place in a dialog, or, on
 * Android alone, two system dialogs in a row.
 */
import Picker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Platform } from 'react-native';
import type { DateTimePicking } from './types';

/** Lower than the system's 216, so that its dialog fits a phone on its side. */
const wheels = { height: 150, alignSelf: 'center' } as const;

export const DateTimeControl: DateTimePicking['DateTimeControl'] = ({ onPick, title, ...picking }) => (
  <Picker
    {...picking}
    accessibilityLabel={title}
    mode="datetime"
    display="spinner"
    themeVariant="light"
    style={wheels}
    onValueChange={(_, at) => onPick(at)}
  />
);

const askOnAndroid: DateTimePicking['askForDateTime'] = ({ onPick, onCancel, title: _, ...picking }) => {
  // Remembers which of the two dialogs is open, because the closing function has to name it.
  let mode: 'date' | 'time' = 'date';
  function ask(value: Date, then: (at: Date) => void) {
    DateTimePickerAndroid.open({ ...picking, mode, value, onValueChange: (_, at) => then(at), onDismiss: onCancel });
  }
  // The picked day is the time dialog's starting value, so `onPick` runs once, with both parts.
  ask(picking.value, (day) => {
    mode = 'time';
    ask(day, onPick);
  });
  return () => void DateTimePickerAndroid.dismiss(mode).catch(() => {});
};

export const askForDateTime = Platform.OS === 'android' ? askOnAndroid : undefined;
