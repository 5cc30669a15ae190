/*
 * Ties the biometrics box of the sign-in form to the device's prompt. An effect looks once for the
 * sensor and its permission; when that is usable and the screen has focus, a user who is expected
 * gets the prompt without a tap, while toggle opens it for a box ticked by hand. Both ways run
 * through prompt, which reports back through the form's callbacks. The form owns the tick; the
 * hook keeps only the sensor and whether the Face ID note is open.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { checkFaceID } from '@/core/access/accessChecks';
import { constants } from '@/core/constants';
import { finishAt } from '@/core/navigation/navigate';
import { getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { findSensor, promptForBiometrics } from '@/platform/biometrics';
import type { BiometricSensor, PermissionStatus } from '@/platform/biometrics/types';
import { useAuth } from '@/server/signIn/useAuth';
import type { SignInProblem } from './useSignIn';

export type BiometricsForm = {
  isTicked: boolean;
  onTick: (isTicked: boolean) => void;
  onRemember: (isRemembered: boolean) => void;
  onProblem: (problem: SignInProblem) => void;
  isSigningIn: boolean;
  /** A recognised user whose session is still valid goes home without a password. */
  opensHome: boolean;
};

const BIOMETRIC_LABELS = {
  TouchID: 'auth.signIn.enableTouchIdCheckboxLabel',
  FaceID: 'auth.signIn.enableFaceIdCheckboxLabel',
  Biometrics: 'auth.signIn.enableBiometricsCheckboxLabel',
} as const satisfies Record<BiometricSensor, string>;

/**
 * Only these two let the prompt open. While the sensor is still being looked for, the status is
 * undefined and nothing opens.
 */
const isUsable = (status?: PermissionStatus) => status === 'granted' || status === 'denied';

/** Whoever ticked the box at the last sign-in is asked for the finger or face at once. */
const isExpected = () => {
  // The keys are lower-case names, so "JoBerg" is looked up as "joberg".
  const { username, userBiometrics } = getState().user;
  return Boolean(username && userBiometrics[username.toLowerCase()]);
};

export function useBiometrics({ onTick, onRemember, onProblem, isSigningIn, opensHome }: BiometricsForm) {
  const { isloggedIn } = useAuth();
  const [sensor, setSensor] = useState<{ kind: BiometricSensor; status: PermissionStatus }>();
  const [isFaceIdOff, setIsFaceIdOff] = useState(false);

  useEffect(() => {
    const look = async () => {
      const kind = await findSensor();
      if (kind) setSensor({ kind, status: await checkFaceID() });
    };
    look().catch(() => {}); // as without a sensor
  }, []);

  const refuse = () => {
    onTick(false);
    onProblem({ title: t('auth.signIn.modalTitle'), message: t('auth.signIn.AuthenticationNotMatch') });
  };
  const sayFaceIdIsOff = () => {
    onTick(false);
    onRemember(false);
    setIsFaceIdOff(true);
  };

  // A success without a session to resume leaves the box ticked and the form open for the
  // password.
  async function prompt() {
    // A session that begins while the prompt is open has its own way on.
    const resumes = opensHome && isloggedIn();
    try {
      const { success, error } = await promptForBiometrics(t('auth.signIn.confirmBiometric'));
      if (success && resumes) finishAt();
      if (success) return;
      // Cancelling is the user's choice, so it clears the tick without a dialog.
      if (error === constants.ERRORS.USER_CANCELLATION) onTick(false);
      else refuse();
    } catch (error) {
      if ((error as { code?: string }).code === constants.ERRORS.BIOMETRIC_ERROR) sayFaceIdIsOff();
      else refuse();
    }
  }

  const isFocused = useIsFocused();
  // Reads the latest props without being a dependency, so a change of isSigningIn alone doesn't
  // open the prompt again. Coming back to the screen does, as canPrompt turns false and then true.
  const promptExpected = useEffectEvent(() => {
    if (isSigningIn || !isExpected()) return;
    onTick(true);
    void prompt();
  });
  const canPrompt = isFocused && isUsable(sensor?.status);
  useEffect(() => {
    if (canPrompt) promptExpected();
  }, [canPrompt]);

  function toggle(isTicked: boolean) {
    onTick(isTicked);
    if (!isTicked) return;
    onRemember(true);
    // With any status but these, or no sensor, the box is just ticked.
    if (isUsable(sensor?.status)) void prompt();
    else if (sensor?.status === 'blocked') sayFaceIdIsOff();
  }

  return {
    label: sensor && t(BIOMETRIC_LABELS[sensor.kind]),
    toggle,
    isFaceIdOff,
    closeFaceIdNote: () => setIsFaceIdOff(false),
  };
}
