import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { finishAt, navigate } from '@/core/navigation/navigate';
import { AccountRoutes } from '@/core/navigation/routes';
import { dispatch, getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { createAccountApi } from '@/server/rest/accountApi';
import { type AccountDetails, selectAccount, setAccountDetails } from '@/server/rest/pendingSignUp';
import { useAuth } from '@/server/signIn/useAuth';
import { showAlert } from '@/ui/dialogs/alert';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { hasNoAnswer, showNoAnswer } from './signUp/noAnswer';
import { supportPhone } from './supportPhone';

const getPending = () => selectAccount(getState()).accountDetails;

type Creation = 'made' | 'refused' | 'unanswered';

/** May still run after its user has gone back. To begin again meanwhile would find the name taken, by that very user. */
let lastCreation: Promise<Creation> = Promise.resolve('made');

async function make(account: AccountDetails, before: Creation): Promise<Creation> {
  const { error } = await dispatch(createAccountApi.endpoints.accountCreate.initiate(account, { track: false }));
  if (hasNoAnswer(error)) return 'unanswered';
  // The name was free a moment ago. When only the answer was lost, the first try has made the account.
  const isMade = !error || (before === 'unanswered' && 'status' in error && error.status === 409);
  if (!isMade) return 'refused';
  // The data hold the password, so they go once they aren't needed any more.
  if (getPending()?.username === account.username) dispatch(setAccountDetails(null));
  return 'made';
}

/** The end of the sign-up: makes the account and signs in. Whoever leaves the screen before its end is left alone. */
export function CreateAccountAndLogin({ navigation }: ScreenProps) {
  const { login, logout } = useAuth();

  const signIn = ({ username, password }: AccountDetails) =>
    login(username.toLowerCase(), password).then(
      ({ route }) => route,
      () => undefined,
    );

  const run = useEffectEvent(async () => {
    const account = getPending();
    const before = await lastCreation;
    if (!navigation.isFocused()) return;
    // An account that isn't pending any more was made by an earlier visit, after its user had left.
    if (account && getPending()) lastCreation = make(account, before);
    const outcome = await lastCreation;
    if (!navigation.isFocused()) return;
    if (outcome !== 'made') {
      navigation.navigate(AccountRoutes.CreateAccountCompanyInfo);
      return showNoAnswer();
    }
    const route = account && (await signIn(account));
    if (!navigation.isFocused()) return route && logout();
    if (route) return finishAt(route);
    finishAt(AccountRoutes.Welcome);
    navigate(AccountRoutes.SignIn, { isFromDealerSelection: false });
    showAlert(t('auth.home.modalTitle'), t('auth.home.modalTxt', { phone: supportPhone.long }));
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
