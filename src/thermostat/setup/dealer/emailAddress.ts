/** Stricter than the kit's check: nobody confirms this address before a mail goes to it. */
export const isContactAddress = (text: string) => /^[\w.%+-]+@[A-Za-z\d.-]+\.[A-Za-z]{2,}$/.test(text);
