import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../app/navigation/mainStack';
import { finishAt, navigate } from '../app/navigation/navigate';
import { AccountRoutes } from '../app/navigation/routes';
import { dispatch, getState } from '../app/store/storeAccess';
import { t } from '../app/texts/i18n';
import { createAccountApi } from '../server/rest/accountApi';
import { type AccountDetails, selectAccount, setAccountDetails } from '../server/rest/pendingSignUp';
import { useAuth } from '../server/signIn/useAuth';
import { showAlert } from '../ui/dialogs/alert';
import { ProgressBar } from '../ui/dialogs/ProgressBar';
import { Text } from '../ui/Text';
import { theme } from '../ui/theme/theme';
import { showNoAnswer } from './signUp/noAnswer';

/** Makes the account. Its data hold the password, so they go once they aren't needed any more. */
async function make(account: AccountDetails) {
  const { error } = await dispatch(createAccountApi.endpoints.accountCreate.initiate(account, { track: false }));
  if (!error) dispatch(setAccountDetails(null));
  return !error;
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
    const account = selectAccount(getState()).accountDetails;
    // Without a pending account, an earlier visit has made it after the user had left.
    const isMade = !account || (await make(account));
    if (!navigation.isFocused()) return;
    if (!isMade) {
      navigation.navigate(AccountRoutes.CreateAccountCompanyInfo);
      return showNoAnswer();
    }
    const route = account && (await signIn(account));
    if (!navigation.isFocused()) return route && logout();
    if (route) return finishAt(route);
    finishAt(AccountRoutes.Welcome);
    navigate(AccountRoutes.SignIn, { isFromDealerSelection: false });
    showAlert(t('auth.home.modalTitle'), t('auth.home.modalTxt'));
  });
  useEffect(() => void run(), []);

  return (
    <View style={styles.page}>
      <ProgressBar />
      <View style={styles.content}>
        <Text style={styles.title}>{t('auth.companyInfo.creatingAccount')}</Text>
      </View>
    </View>
  );
}

const { colors, fonts, typography } = theme;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  title: { ...typography.h2, ...typography.bold, ...fonts.bold, color: colors.primaryText, textAlign: 'center' },
});
