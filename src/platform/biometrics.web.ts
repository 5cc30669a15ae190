/*
 * Lets one bench switch decide what the app learns about biometrics, so sensor, permission and
 * prompt agree at any moment. A prompt is answered at once from the switch and noted among the
 * leavings.
 */
import { benchSwitch, noteLeaving } from './bench.web';
import type { Biometrics } from './biometrics.types';

/** What the sensor answers. */
const sensor = benchSwitch<'success' | 'cancelled' | 'failure' | 'blocked' | 'missing'>('biometrics', 'success');

export const findSensor: Biometrics['findSensor'] = async () => (sensor.get() === 'missing' ? null : 'FaceID');

export const facePermission: Biometrics['facePermission'] = async () =>
  sensor.get() === 'blocked' ? 'blocked' : 'granted';

export const promptForBiometrics: Biometrics['promptForBiometrics'] = async (message) => {
  const answer = sensor.get();
  noteLeaving('prompts', message, { note: answer });
  // The note comes before this check, so a forbidden prompt is listed as well as rejected.
  if (answer === 'blocked') throw Object.assign(new Error('Face ID is forbidden'), { code: 'biometric_error' });
  if (answer === 'success') return { success: true };
  return { success: false, error: answer === 'cancelled' ? 'User cancellation' : 'authentication_failed' };
};
