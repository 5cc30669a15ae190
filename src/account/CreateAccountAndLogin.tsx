import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { currentRoute, finishAt, navigate, signUpSteps } from '@/core/navigation/navigate';
import { AccountRoutes } from '@/core/navigation/routes';
import { dispatch, getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { createAccountApi } from '@/server/rest/accountApi';
import { type AccountDetails, selectAccount, setAccountDetails } from '@/server/rest/pendingSignUp';
import { isRightPassword, isWrongPassword } from '@/server/signIn/signInFailure';
import { useAuth } from '@/server/signIn/useAuth';
import { showAlert } from '@/ui/dialogs/alert';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { hasNoAnswer, showNoAnswer } from './signUp/noAnswer';
import { supportPhone } from './supportPhone';

const getPending = () => selectAccount(getState()).accountDetails;

/** "doubtful": the name is taken, by an earlier try whose answer was lost or by somebody else. */
type Creation = 'made' | 'refused' | 'unanswered' | 'doubtful';

/** May still run after its user has gone back. To begin again meanwhile would find the name taken, by that very user. */
let lastCreation: Promise<Creation> = Promise.resolve('made');

/** The data hold the password, so they go once they aren't needed any more. */
function markMade({ username }: AccountDetails): Creation {
  if (getPending()?.username === username) dispatch(setAccountDetails(null));
  return 'made';
}

async function createAccount(account: AccountDetails, before: Creation): Promise<Creation> {
  const { error } = await dispatch(createAccountApi.endpoints.accountCreate.initiate(account, { track: false }));
  if (!error) return markMade(account);
  if (hasNoAnswer(error)) return 'unanswered';
  const mayBeOurs = before === 'unanswered' || before === 'doubtful';
  return mayBeOurs && 'status' in error && error.status === 409 ? 'doubtful' : 'refused';
}

/** Only the password tells whose account it is. */
function judge(account: AccountDetails, failure: unknown): Creation {
  if (!failure || isRightPassword(failure)) return markMade(account);
  return isWrongPassword(failure) ? 'refused' : 'doubtful';
}

function leadToSignIn() {
  finishAt(AccountRoutes.Welcome);
  navigate(AccountRoutes.SignIn, { isFromDealerSelection: false });
  showAlert(t('auth.home.modalTitle'), t('auth.home.modalTxt', { phone: supportPhone.long }));
}

/** The end of the sign-up: makes the account and signs in. Whoever leaves the screen before its end isn't signed in. */
export function CreateAccountAndLogin({ navigation }: ScreenProps) {
  const { login, logout } = useAuth();

  const signIn = ({ username, password }: AccountDetails) =>
    login(username.toLowerCase(), password).then(
      ({ route }) => ({ route, failure: undefined }),
      (failure: unknown) => ({ route: undefined, failure }),
    );

  const run = useEffectEvent(async () => {
    const account = getPending();
    const before = await lastCreation;
    if (!navigation.isFocused()) return;
    // An account that isn't pending any more was made by an earlier visit, after its user had left.
    if (account && getPending()) lastCreation = createAccount(account, before);
    let outcome = await lastCreation;

    if (account && navigation.isFocused() && (outcome === 'made' || outcome === 'doubtful')) {
      const { route, failure } = await signIn(account);
      if (outcome === 'doubtful') outcome = judge(account, failure);
      lastCreation = Promise.resolve(outcome);
      if (route && navigation.isFocused()) return finishAt(route);
      if (route) await logout();
    }

    if (outcome === 'made') {
      // The steps beneath have nothing left to do.
      if (navigation.isFocused() || signUpSteps.includes(currentRoute())) leadToSignIn();
    } else if (navigation.isFocused()) {
      navigation.navigate(AccountRoutes.CreateAccountCompanyInfo);
      showNoAnswer();
    }
  });
  useEffect(() => void run(), []);

  return (
    <Page layout="fixed" isLoading contentStyle={styles.content}>
      <Text size="h2" face="bold" align="center">
        {t('auth.companyInfo.creatingAccount')}
      </Text>
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center', padding: 24 },
});
