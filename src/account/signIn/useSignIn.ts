import { type RefObject, useState } from 'react';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { getAppName } from '@/core/configuration/config';
import { routeConfig } from '@/core/navigation/homeRoute';
import { finishAt, startOverAtSignIn } from '@/core/navigation/navigate';
import { CatalogRoutes, LiteratureDocsTipsRoutes } from '@/core/navigation/routes';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { dispatch } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { isConnected } from '@/platform/network';
import { isWrongPassword } from '@/server/signIn/signInFailure';
import { useAuth } from '@/server/signIn/useAuth';
import { setUsername } from '@/server/user/userSlice';
import { useIsOpen } from '@/ui/helpers/useIsOpen';
import { useTask } from '@/ui/helpers/useTask';

export type SignInValues = { username: string; password: string; isRemembered: boolean; biometrics: boolean };

/** What a dialog says about a sign-in that didn't work. */
export type SignInProblem = { title: string; message: string };

const noNetwork = (): SignInProblem => ({
  title: t('modals.title.noInternetConnection'),
  message: t('modals.message.noInternetConnection'),
});

function problemOf(error: unknown): SignInProblem {
  const { message } = error as Error;
  if (message === 'NoAllowedBrands') {
    const brand = getAppName();
    return {
      title: t('auth.signIn.modalTitle'),
      message: t(`auth.signIn.noAccessBrands_${brand}`, { defaultValue: '' }),
    };
  }
  if (message === 'NoTokenClaims') {
    // Not every platform breaks a line at a carriage return.
    const lines = t('auth.signIn.noTokenClaims').replaceAll('\r', '\n');
    return { title: t('auth.signIn.noTokenClaimsModalTitle'), message: lines };
  }
  // Only a wrong password is the user's mistake: not a locked account, nor a server that is out of order.
  return {
    title: t('auth.signIn.modalTitle'),
    message: isWrongPassword(error) ? t('auth.signIn.modalMessage') : t('global.errorMessage.message'),
  };
}

/** These show dealers more than guests, and go on beneath the sign-in. */
const waitingScreens: (string | undefined)[] = [LiteratureDocsTipsRoutes.Literature, CatalogRoutes.ProductCategory];

/** What `goOn` holds at the end takes the place of leaving the screen. The form stays busy until it is done. */
export function useSignIn(goOn: RefObject<(() => unknown) | null>) {
  const { login, presentUser } = useAuth();
  const { isRunning: isLoading, run } = useTask();
  const [problem, setProblem] = useState<SignInProblem>();
  const navigation = useAppNavigation();
  const isOpen = useIsOpen();
  const isAwaited = () => waitingScreens.includes(navigation.getState().routes.at(-2)?.name);

  async function signIn({ username, password, isRemembered, biometrics }: SignInValues) {
    const name = username.toLowerCase();
    const lastUser = presentUser();
    const { route } = await login(name, password, biometrics).finally(() => {
      // What one user left open is not for the next. A thermostat's set-up is the phone's, and goes on.
      if (isOpen() && !goOn.current && lastUser && presentUser() !== lastUser) startOverAtSignIn();
    });
    logAnalyticsEvent(eventNames.userId, { userId: name });
    dispatch(setUsername(isRemembered ? username : null));
    if (!isOpen()) return;
    if (goOn.current) await goOn.current();
    else if (route === routeConfig && isAwaited()) navigation.goBack();
    else finishAt(route);
  }

  /** Does nothing while a sign-in runs. */
  const submit = (values: SignInValues) =>
    run(async () => {
      try {
        if (await isConnected()) await signIn(values);
        else setProblem(noNetwork());
      } catch (error) {
        setProblem(problemOf(error));
      }
    });

  // A screen that waits beneath has been refused with the present session: only the password gets a new one.
  const opensHome = !isAwaited();

  return { isLoading, opensHome, problem, setProblem, submit };
}
