/*
 * Plays the phone's biometrics from one bench switch, and shows a sheet while the prompt is open.
 * The switch is read before the sheet appears and again once it has been looked at, so a change
 * made meanwhile decides the result.
 */
import { benchSwitch, noteLeaving } from '../bench.web';
import { hideSheet, showSheet } from '../phoneSheet.web';
import type { Biometrics } from './types';

/** What the sensor answers. */
const sensor = benchSwitch<'success' | 'cancelled' | 'failure' | 'blocked' | 'missing'>('biometrics', 'success');

export const findSensor: Biometrics['findSensor'] = async () => (sensor.get() === 'missing' ? null : 'FaceID');

export const facePermission: Biometrics['facePermission'] = async () =>
  sensor.get() === 'blocked' ? 'blocked' : 'granted';

/**
 * Success has no entry, so hideSheet then gets undefined instead of a text.
 */
const problems: Record<string, string> = { cancelled: 'Cancelled', failure: 'Not recognised' };

/** Shows the phone's prompt for as long as a look at the phone takes. Its own button cancels it. */
const look = (message: string) =>
  new Promise<boolean>((done) => {
    // Whichever comes first settles the promise; the later call of done changes nothing.
    showSheet(`Face ID\n${message}`, () => done(false));
    setTimeout(() => done(true), typeof document === 'undefined' ? 0 : 700);
  });

export const promptForBiometrics: Biometrics['promptForBiometrics'] = async (message) => {
  // A forbidden sensor rejects before any sheet is shown or prompt noted.
  if (sensor.get() === 'blocked') throw Object.assign(new Error('Face ID is forbidden'), { code: 'biometric_error' });
  const answer = (await look(message)) ? sensor.get() : 'cancelled';
  noteLeaving('Prompts', message, { note: answer });
  hideSheet(problems[answer]);
  if (answer === 'success') return { success: true };
  return { success: false, error: answer === 'cancelled' ? 'User cancellation' : 'authentication_failed' };
};
