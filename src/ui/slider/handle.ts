import type { ViewProps, ViewStyle } from 'react-native';

/** Lets keyboards and screen readers move a slider's handle one step up or down. */
export const stepHandlers = (step: (by: 1 | -1) => void): ViewProps => ({
  accessibilityRole: 'adjustable',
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
