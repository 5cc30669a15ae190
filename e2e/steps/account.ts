/*
 * Fills and sends the account forms and opens the drawer for the specs. The sign-in step defaults
 * to credentials that work, so a test passes only what should differ, such as a wrong password.
 */
import type { Phone } from '../../tools/phone.ts';

/** Fills the first page of the sign-up. */
export async function typePerson({ type, tap, byId }: Phone, username: string) {
  await type('First Name', 'Jo');
  await type('Last Name', 'Berg');
  await type('Phone Number', '5550102000');
  await type('Email Address', 'jo.berg@example.com');
  await type('Username', username);
  await type('Create Password', 'Warm-House-7');
  await tap(byId('checkbox'));
}

/** Fills the sign-in form and sends it. */
export async function signIn({ tap, byId }: Phone, username = 'DWhitfield7', password = 'Warm-House-7') {
  // Filling replaces earlier text, so the step can be repeated on a form that was refused.
  await byId('usernameInput').fill(username);
  await byId('passwordInput').fill(password);
  await tap(byId('signInButton'));
}

export const openDrawer = ({ tap, labelled }: Phone) => tap(labelled('headerConfig'));
