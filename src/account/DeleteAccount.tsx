/*
 * Shows the user's e-mail address and id, has them tick a confirmation, and then mails a request
 * for deletion through `requestDeletion`. The tick unlocks the button and reveals further
 * explanations. The button starts `send` as a task, and while that runs the page shows as loading
 * and the button stays disabled. The outcome lands in `result`, which opens the status modal, and
 * the modal's button leads home.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { goHome } from '@/core/navigation/navigate';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { getUserDetailsSelector } from '@/server/user/userSlice';
import { Button } from '@/ui/buttons/Button';
import { showAlert } from '@/ui/dialogs/alert';
import { StatusModal } from '@/ui/dialogs/StatusModal';
import { useTask } from '@/ui/helpers/useTask';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { Background } from '@/ui/layout/Background';
import { DetailsList } from '@/ui/layout/DetailsList';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { requestDeletion } from './deletion/deletionMails';

/**
 * One text for both ways of telling a failure: the modal on this screen, and the alert for a user
 * who has gone elsewhere.
 */
const failure = `${t('global.errorMessage.message')}\n\n${t('global.errorMessage.deleteAccount')}`;

/** Asks for the deletion of the user's portal account. People at the service do it; the app changes nothing. */
export function DeleteAccount() {
  const navigation = useAppNavigation();
  const profile = useAppSelector(getUserDetailsSelector);
  const [isConfirmed, setIsConfirmed] = useState(false);
  // Undefined means that no request has ended yet, which keeps the modal closed.
  const [result, setResult] = useState<'sent' | 'failed'>();
  const { isRunning, run } = useTask();

  const send = async () => {
    logAnalyticsEvent(eventNames.deleteAccount);
    // `requestDeletion` also mails a confirmation to this address, so a profile whose address is
    // missing or only spaces ends here, before any mail goes out.
    if (!profile?.email?.trim()) return;
    // Both outcomes are handled in one `then`, so a rejected request doesn't reach `run` as an
    // error. The modal belongs to this screen; if the user has moved on before the failure comes
    // in, an alert tells it instead.
    await requestDeletion(profile).then(
      () => setResult('sent'),
      () => (navigation.isFocused() ? setResult('failed') : void showAlert(t('global.errorMessage.title'), failure)),
    );
  };

  return (
    <Page
      ground={<Background />}
      isLoading={isRunning}
      contentStyle={styles.content}
      actions={
        <Button
          label={t('deleteAccount.send')}
          testID="sendButton"
          disabled={!isConfirmed || isRunning}
          fullWidth
          onPress={() => run(send)}
        />
      }
    >
      <Text size="h2" face="bold">
        {t('deleteAccount.title')}
      </Text>
      <Text size="h5" color="secondaryDark">
        {t('deleteAccount.description')}
      </Text>
      <View style={styles.card}>
        <DetailsList
          details={[
            { label: t('deleteAccount.userEmail'), value: profile?.email },
            { label: t('deleteAccount.userId'), value: profile?.userId },
          ]}
        />
      </View>
      <Checkbox
        label={t('deleteAccount.confirmDeletion')}
        checked={isConfirmed}
        onPress={(isChecked) => {
          // Logged for ticking and for unticking alike.
          logAnalyticsEvent(eventNames.deleteAccountChecked);
          setIsConfirmed(isChecked);
        }}
      />
      {isConfirmed && (
        <>
          <Text size="h5" color="secondaryDark">
            {t('deleteAccount.verifyConfirmDeletionExplaination')}
          </Text>
          <Text size="h5" color="secondaryDark">
            {t('deleteAccount.verifyConfirmDeletionResources').join('\n')}
          </Text>
          <Text size="h5" color="secondaryDark">
            {t('deleteAccount.verifyConfirmSummary')}
          </Text>
        </>
      )}
      <StatusModal
        isVisible={result !== undefined}
        title={result === 'failed' ? t('global.errorMessage.title') : t('deleteAccount.success')}
        message={result === 'failed' ? failure : ''}
        modalTitleStyle={styles.leftAligned}
        modalDescriptionStyle={styles.leftAligned}
        actions={{ primary: { label: t('modals.buttonLabel.ok'), action: goHome } }}
      />
    </Page>
  );
}

/**
 * `card` spreads the theme's style first, so that its own paddings win over any that come with it.
 */
const styles = StyleSheet.create({
  content: { gap: 16, padding: 24, paddingTop: 16 },
  card: { ...theme.cardStyle, padding: 16, paddingBottom: 12 },
  leftAligned: { alignSelf: 'stretch', textAlign: 'left' },
});
