/*
 * Asks the user to sign in or create an account, and lists reasons to do so. The component keeps
 * no state: its parent owns the visibility and changes it when onClose is called. Both account
 * buttons share one helper that closes the dialog and then navigates, while going back only closes
 * it.
 */
import { StyleSheet, View } from 'react-native';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { DialogCard } from '@/ui/dialogs/DialogCard';
import { Dialog } from '@/ui/dialogs/DialogLayer';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { testConstants } from '@/ui/testConstants';
import { t } from '../texts/i18n';
import { navigate } from './navigate';
import { AccountRoutes, type Destination } from './routes';

type Props = { isVisible: boolean; onClose: () => void };

/** Shown in the place of what only signed-in users can open. */
export function LoginModal({ isVisible, onClose }: Props) {
  // Takes the same arguments as navigate and returns the press handler. Calling it during render
  // therefore opens nothing; closing and navigating wait for the press.
  const open =
    (...destination: Destination) =>
    () => {
      // Nothing else here hides the dialog, so without this call isVisible would stay true after
      // navigating.
      onClose();
      navigate(...destination);
    };
  // These texts also serve as React keys in the list below, so they must differ from each other in
  // every language.
  const reasons = [
    t('auth.loginRequiredModal.list.itemOne'),
    t('auth.loginRequiredModal.list.itemTwo'),
    t('auth.loginRequiredModal.list.itemThree'),
  ];

  return (
    <Dialog isVisible={isVisible} onBack={onClose}>
      <DialogCard
        label={t('auth.loginRequiredModal.title')}
        footer={
          <View style={styles.buttons}>
            <Button
              label={t('auth.loginRequiredModal.login')}
              onPress={open(AccountRoutes.SignIn, { isFromDealerSelection: false })}
              fullWidth
              testID={testConstants.LOGIN_MODAL_SIGNIN}
            />
            <Button
              label={t('auth.loginRequiredModal.createAccount')}
              onPress={open(AccountRoutes.CreateAccount)}
              type={ButtonType.secondary}
              fullWidth
              testID={testConstants.LOGIN_MODAL_CREATE_ACCOUNT}
            />
            <Button
              label={t('auth.loginRequiredModal.goBack')}
              onPress={onClose}
              type={ButtonType.text}
              fontSize={16}
            />
          </View>
        }
      >
        <Text size="h3" face="bold" align="center">
          {t('auth.loginRequiredModal.title')}
        </Text>
        <Text size="h4" face="medium" align="center">
          {t('auth.loginRequiredModal.message').trim()}
        </Text>
        <View style={styles.reasons}>
          {reasons.map((reason) => (
            <View key={reason} style={styles.reason}>
              <Icon name="check-circle-outline" />
              <Text size="h4" style={styles.reasonText}>
                {reason}
              </Text>
            </View>
          ))}
        </View>
      </DialogCard>
    </Dialog>
  );
}

/**
 * The flex on reasonText lets a long reason wrap beside its icon instead of running past the row's
 * edge.
 */
const styles = StyleSheet.create({
  reasons: { alignSelf: 'stretch', gap: 12, marginTop: 8 },
  reason: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  reasonText: { flex: 1 },
  buttons: { width: '100%', gap: 12 },
});
