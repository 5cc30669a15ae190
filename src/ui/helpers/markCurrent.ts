import { Platform } from 'react-native';

/** Tells a screen reader which button of a list is the one in use. A browser knows "selected" only for tabs and options. */
export const markCurrent = (isCurrent: boolean) =>
  Platform.OS === 'web' ? { 'aria-current': isCurrent } : { 'aria-selected': isCurrent };
