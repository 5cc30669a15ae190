/*
 * Keeps the edge being picked in state and hands back the matching date picker as an element, or
 * undefined while none is open. A new time goes out through onChange and leaves the picker open;
 * dismissing it clears the state.
 */
import { useState } from 'react';
import { t } from '@/core/texts/i18n';
import { DateTimePicker } from '@/ui/inputs/DateTimePicker';
import { type Edge, limitsOf, type ReportWindow } from './reportWindow';

/** `pick` asks for a new start or end. The screen draws `picker`. */
export function useWindowPicker(window: ReportWindow, onChange: (window: ReportWindow) => void, isEcobeeNI: boolean) {
  // The limits are taken when `pick` is called and stay put while the picker is open, although the
  // value follows the window.
  const [open, setOpen] = useState<{ edge: Edge; limits: ReturnType<typeof limitsOf> }>();
  return {
    pick: (edge: Edge) => setOpen({ edge, limits: limitsOf(edge, window, isEcobeeNI) }),
    picker: open && (
      <DateTimePicker
        {...open.limits}
        title={t(`runTime.${open.edge}Title`)}
        value={new Date(window[open.edge])}
        onUpdate={(at) => onChange({ ...window, [open.edge]: at.getTime() })}
        onDismiss={() => setOpen(undefined)}
      />
    ),
  };
}
