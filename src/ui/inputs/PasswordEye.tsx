import { IconButton } from '../buttons/IconButton';
import { kitText } from '../kitTexts';
import { theme } from '../theme/theme';

/** Stands at the right end of a field for a secret and shows what is typed. */
export const PasswordEye = ({ isHidden, onPress }: { isHidden: boolean; onPress: () => void }) => (
  <IconButton
    icon={isHidden ? 'eye' : 'eye-off'}
    label={isHidden ? kitText('auth.signIn.showPassword') : kitText('auth.signIn.hidePassword')}
    color={theme.colors.secondaryDark}
    onPress={onPress}
    testID="showPasswordButton"
  />
);
