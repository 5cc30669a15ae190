/*
 * Lets the user move one edge of a report window with the date picker, and hands the whole window
 * back with the other edge unchanged.
 */
import { useState } from 'react';
import { t } from '@/core/texts/i18n';
import { DateTimePicker } from '@/ui/inputs/DateTimePicker';
import { type Edge, limitsOf, type ReportWindow } from './reportWindow';

type Props = {
  edge: Edge;
  window: ReportWindow;
  isEcobeeNI: boolean;
  onChange: (window: ReportWindow) => void;
  onDismiss: () => void;
};

/** Asks for a new start or end. */
export function WindowPicker({ edge, window, isEcobeeNI, onChange, onDismiss }: Props) {
  // Worked out once, at mounting, because limitsOf reads the clock and the window, and both may
  // change while the picker is open. A different edge needs a new mounting to get its own limits.
  const [limits] = useState(() => limitsOf(edge, window, isEcobeeNI));
  return (
    <DateTimePicker
      {...limits}
      title={t(`runTime.${edge}Title`)}
      value={new Date(window[edge])}
      onUpdate={(at) => onChange({ ...window, [edge]: at.getTime() })}
      onDismiss={onDismiss}
    />
  );
}
