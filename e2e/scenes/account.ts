/*
 * Walks an onboarded guest through the whole sign-up, so that the scene shows its last screen.
 */
import type { Phone } from '../../tools/phone.ts';
import type { Scenes } from '../../tools/scenes.ts';
import type { Server } from '../../tools/server.ts';
import { typePerson } from '../steps/account.ts';

/** The last screen of the sign-up stays only while the server hasn't answered. */
async function signUpUnanswered(phone: Phone, server: Server) {
  const { see, tap, type, byId, labelled } = phone;
  await tap('Create an Account');
  await tap('Begin');
  await typePerson(phone, 'joberg');
  await tap('Continue');
  await labelled('Code').waitFor();
  // The whole text of the first mail goes into the field, not a code cut out of it.
  await type('Code', (await server.mails())[0]?.text ?? '');
  await tap('Continue');
  await type('Company Code', '104871');
  await byId('companyCode').press('Enter');
  await see('Copper Kettle Mechanical').waitFor();
  // Set just before the last tap, so that the earlier steps still get their answers.
  await server.set({ faults: [{ path: '/account/user', silent: true }] });
  await tap(byId('Create Account'));
}

export const scenes: Scenes = {
  'Create Account And Login': { start: 'onboardedGuest', prepare: signUpUnanswered },
};
