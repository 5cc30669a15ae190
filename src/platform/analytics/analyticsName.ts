/** The service takes letters, digits and "_", a letter first and at most 40 of them, and throws for any other name. */
export const acceptedEventName = (name: string) =>
  name
    .replace(/[^A-Za-z0-9_]/g, '')
    .replace(/^[^A-Za-z]+/, '')
    .slice(0, 40);
