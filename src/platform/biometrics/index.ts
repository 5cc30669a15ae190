import {
  AuthenticationType,
  authenticateAsync,
  hasHardwareAsync,
  isEnrolledAsync,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';
import { Platform } from 'react-native';
import type { Biometrics } from './types';

const hasFaceId = async () =>
  Platform.OS === 'ios' && (await supportedAuthenticationTypesAsync()).includes(AuthenticationType.FACIAL_RECOGNITION);

// An iPhone whose user has forbidden Face ID still names the sensor, but says that it has no hardware.
const isFaceIdBlocked = async () => (await hasFaceId()) && !(await hasHardwareAsync());

export const findSensor: Biometrics['findSensor'] = async () => {
  if (!(await isEnrolledAsync()) && !(await isFaceIdBlocked())) return null;
  if (Platform.OS !== 'ios') return 'Biometrics';
  return (await hasFaceId()) ? 'FaceID' : 'TouchID';
};

export const facePermission: Biometrics['facePermission'] = async () =>
  (await isFaceIdBlocked()) ? 'blocked' : 'granted';

export const promptForBiometrics: Biometrics['promptForBiometrics'] = async (promptMessage) => {
  const answer = await authenticateAsync({ promptMessage, disableDeviceFallback: true, fallbackLabel: '' });
  if (answer.success) return { success: true };
  if (answer.error === 'not_available' && Platform.OS === 'ios') {
    throw Object.assign(new Error('Face ID is forbidden'), { code: 'biometric_error' });
  }
  // A call that comes in or a switch to another app ends the prompt as if the user had closed it.
  const isCancelled = /_cancel$/.test(answer.error);
  return { success: false, error: isCancelled ? 'User cancellation' : answer.error };
};
