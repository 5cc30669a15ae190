/** Whether one of the fields holds what was typed, in capitals or not. Every record holds an empty text. */
export function holdsText(typed: string, ...fields: (string | null | undefined)[]) {
  const wanted = typed.trim().toUpperCase();
  return !wanted || fields.some((field) => field?.toUpperCase().includes(wanted));
}
