import { Platform, type ViewProps, type ViewStyle } from 'react-native';

type Standing = { min: number; max: number; value: number | undefined; text: string };

/** Lets screen readers tell what a slider's handle stands at, and them and keyboards move it one step up or down. */
export const stepHandlers = ({ min, max, value, text }: Standing, step: (by: 1 | -1) => void): ViewProps => ({
  accessible: true,
  accessibilityRole: 'adjustable',
  'aria-valuemin': min,
  'aria-valuemax': max,
  'aria-valuenow': value,
  // An iPhone would make a percentage of the numbers. Android reads a changed value out only when it has no text.
  'aria-valuetext': Platform.OS === 'android' ? undefined : text,
  accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
  onAccessibilityAction: ({ nativeEvent }) => step(nativeEvent.actionName === 'increment' ? 1 : -1),
  tabIndex: 0,
  onKeyDown: ({ nativeEvent: { key } }) => {
    if (key === 'ArrowUp' || key === 'ArrowRight') step(1);
    if (key === 'ArrowDown' || key === 'ArrowLeft') step(-1);
  },
});

/** A browser would scroll the page along with the finger; React Native's types don't know this style. */
export const ownTouches = { touchAction: 'none' } as ViewStyle;
