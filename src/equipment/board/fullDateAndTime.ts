/** When something was read from equipment, with weekday and time zone. */
export const fullDateAndTime = (at: number | Date) =>
  new Date(at).toLocaleString(undefined, {
    weekday: 'long',
    year: 'numeric',
    month: 'long',
    day: 'numeric',
    hour: 'numeric',
    minute: '2-digit',
    timeZoneName: 'short',
  });
