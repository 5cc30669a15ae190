import { routeConfig } from '@/core/navigation/homeRoute';
import { AccountRoutes } from '@/core/navigation/routes';
import { isSignedIn } from '@/server/signIn/useAuth';
import type { UserState } from '@/server/user/userSlice';

/** The first screen after the start. It depends on what was restored; later changes don't move the user. */
export function initialRoute(user: UserState) {
  const { username, userBiometrics, onboarded } = user;
  const hasBiometrics = Boolean(username && userBiometrics[username.toLowerCase()]);

  if (!isSignedIn(user) && !onboarded) return AccountRoutes.PrivacyPolicy;
  if (hasBiometrics) return AccountRoutes.SignIn;
  return isSignedIn(user) ? routeConfig : AccountRoutes.Welcome;
}
