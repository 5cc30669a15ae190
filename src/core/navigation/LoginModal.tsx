import { StyleSheet, View } from 'react-native';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { DialogCard } from '@/ui/dialogs/DialogCard';
import { Dialog } from '@/ui/dialogs/DialogLayer';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { testConstants } from '@/ui/testConstants';
import { theme } from '@/ui/theme/theme';
import { t } from '../texts/i18n';
import { navigate } from './navigate';
import { AccountRoutes, type Destination } from './routes';

type Props = { isVisible: boolean; onClose: () => void };

/** Shown in the place of what only signed-in users can open. */
export function LoginModal({ isVisible, onClose }: Props) {
  const open =
    (...destination: Destination) =>
    () => {
      onClose();
      navigate(...destination);
    };
  const reasons = [
    t('auth.loginRequiredModal.list.itemOne'),
    t('auth.loginRequiredModal.list.itemTwo'),
    t('auth.loginRequiredModal.list.itemThree'),
  ];

  return (
    <Dialog isVisible={isVisible} onBack={onClose}>
      <DialogCard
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
        <Text style={styles.title}>{t('auth.loginRequiredModal.title')}</Text>
        <Text style={styles.message}>{t('auth.loginRequiredModal.message').trim()}</Text>
        <View style={styles.reasons}>
          {reasons.map((reason) => (
            <View key={reason} style={styles.reason}>
              <Icon name="check-circle-outline" />
              <Text style={styles.reasonText}>{reason}</Text>
            </View>
          ))}
        </View>
      </DialogCard>
    </Dialog>
  );
}

const { colors, fonts, typography } = theme;

const styles = StyleSheet.create({
  title: { ...typography.h3, ...typography.bold, ...fonts.bold, color: colors.primaryText, textAlign: 'center' },
  message: { ...typography.h4, ...typography.medium, ...fonts.medium, color: colors.primaryText, textAlign: 'center' },
  reasons: { alignSelf: 'stretch', gap: 12, marginTop: 8 },
  reason: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  reasonText: { ...typography.h4, flex: 1, color: colors.primaryText },
  buttons: { width: '100%', gap: 12 },
});
