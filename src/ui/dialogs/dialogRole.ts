import { Platform, type ViewProps, type ViewStyle } from 'react-native';

/** For the card of a dialog, together with its name in `aria-label`. It can hold the focus, but Tab doesn't stop at it. */
export const dialogRole = { role: 'dialog', tabIndex: -1 } satisfies ViewProps;

/** The browser would draw a ring around a card that holds the focus. */
export const noFocusRing = { outlineStyle: 'solid', outlineWidth: 0 } satisfies ViewStyle;

/**
 * Moves the browser's focus to the dialog in this view, unless a field of it has taken it. On a phone the screen reader
 * goes there by itself, as all else is hidden from it.
 */
export function focusDialogIn(view: unknown) {
  if (Platform.OS !== 'web' || !(view instanceof HTMLElement)) return undefined;
  const dialog = view.querySelector<HTMLElement>('[role="dialog"]');
  let frame = 0;
  const focus = () => {
    if (!dialog?.isConnected || view.contains(document.activeElement)) return;
    dialog.focus({ preventScroll: true });
    // Until it begins to fade in, a dialog is invisible and takes no focus.
    if (document.activeElement !== dialog) frame = requestAnimationFrame(focus);
  };
  focus();
  return () => cancelAnimationFrame(frame);
}
