/*
 * Asks for date and time with the browser's own input, which works on texts in local time, so
 * dates are converted on the way in and out.
 */
import { DateTime } from 'luxon';
import type { DateTimePicking } from './types';

const localText = (at: Date) => DateTime.fromJSDate(at).toFormat("yyyy-LL-dd'T'HH:mm");

const field = { height: 48, padding: '0 12px', font: '16px sans-serif', border: '1px solid #8995A2', borderRadius: 4 };

export const DateTimeControl: DateTimePicking['DateTimeControl'] = ({
  value,
  minimumDate,
  maximumDate,
  title,
  onPick,
}) => (
  <input
    type="datetime-local"
    aria-label={title}
    style={field}
    defaultValue={localText(value)}
    min={localText(minimumDate)}
    max={localText(maximumDate)}
    onChange={({ target }) => {
      // A cleared field gives an empty text, which is no valid date, so `onPick` isn't called.
      const picked = DateTime.fromISO(target.value);
      if (picked.isValid) onPick(picked.toJSDate());
    }}
  />
);

export const askForDateTime: DateTimePicking['askForDateTime'] = undefined;
