/*
 * Draws a coloured band from two pieces of store state: the details of the current user and the
 * map of acknowledged user ids. While the status is pending, the button opens an explaining
 * dialog. Otherwise it dispatches the acknowledgement, and the changed map then makes the band
 * render nothing. Only the visibility of the dialog is local state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { constants } from '@/core/constants';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import {
  getUserActiveAccountAcknowledgedSelector,
  getUserDetailsSelector,
  setActiveAccountAcknowledged,
} from '@/server/user/userSlice';
import { Button, SizeProps } from '@/ui/buttons/Button';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { PendingAccountDialog } from './PendingAccountDialog';

/** Tells a new user that the account is under review, and once it is approved, that everything is open. */
export function CreateAccountToast() {
  const dispatch = useAppDispatch();
  const user = useAppSelector(getUserDetailsSelector);
  const acknowledged = useAppSelector(getUserActiveAccountAcknowledgedSelector);
  const [isExplained, setIsExplained] = useState(false);

  // Stands after all the hooks, so that their order is the same with and without a band. The map
  // is keyed by user id, so one user's confirmation doesn't hide the band from the next.
  if (!user?.userId || acknowledged[user.userId]) return null;
  // Every other status gets the success text and the OK button, a missing one too.
  const isPending = user.userStatus === constants.AUTH.PENDING;
  // The user id travels as `username`; it has to be the same value that is looked up above, or the
  // band would stay.
  const acknowledge = () => dispatch(setActiveAccountAcknowledged({ username: user.userId, status: true }));

  return (
    <View style={[styles.band, isPending && styles.pending]}>
      <Text size="h4" face="medium" color="white" style={styles.text} testID="txtLogin">
        {isPending ? t('auth.home.reviewTxt') : t('auth.home.successTxt')}
      </Text>
      <Button
        label={isPending ? t('auth.home.details') : t('auth.home.ok')}
        size={SizeProps.small}
        style={isPending ? styles.pendingButton : styles.button}
        onPress={isPending ? () => setIsExplained(true) : acknowledge}
        testID="loginStatusBtn"
      />
      <PendingAccountDialog isVisible={isExplained} onClose={() => setIsExplained(false)} />
    </View>
  );
}

const { colors } = theme;

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 16,
    backgroundColor: colors.green,
  },
  pending: { backgroundColor: colors.red },
  text: { flexShrink: 1 },
  button: { backgroundColor: colors.greenDark },
  pendingButton: { backgroundColor: colors.maroon },
});
