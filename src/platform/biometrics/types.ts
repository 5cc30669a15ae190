export type BiometricSensor = 'TouchID' | 'FaceID' | 'Biometrics';

export type PermissionStatus = 'unavailable' | 'denied' | 'limited' | 'granted' | 'blocked';

export type Biometrics = {
  /** The phone's sensor, or null when there is none, or no finger or face is known to it. */
  findSensor(): Promise<BiometricSensor | null>;
  /** Whether the app may use Face ID, read without asking the user. All other sensors need no permission. */
  facePermission(): Promise<PermissionStatus>;
  /**
   * `error` says why there was no success: "User cancellation", or the system's own word. Rejects with the code
   * "biometric_error" when Face ID has been forbidden meanwhile.
   */
  promptForBiometrics(message: string): Promise<{ success: boolean; error?: string }>;
};
