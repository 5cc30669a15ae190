import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import { testConstants } from '../testConstants';
import { theme } from '../theme/theme';
import { Dialog } from './DialogLayer';

type Props = { isVisible: boolean; customStyle?: StyleProp<ViewStyle>; noModal?: boolean; color?: string };

/** Blocks the screen while a flow waits. */
export function LoadingSpinner({ isVisible, customStyle, noModal, color = theme.colors.white }: Props) {
  const spinner = (
    <ActivityIndicator size={130} color={color} style={customStyle} testID={testConstants.LOADING_SPINNER} />
  );
  return noModal ? spinner : <Dialog isVisible={isVisible}>{spinner}</Dialog>;
}
