/*
 * Draws a titled card through `Dialog`, which shows it in the layer above the app and not where it
 * is written. Visibility belongs to the caller: the close button and the back key both call
 * `onClose`, and the sheet goes once `isVisible` turns false. A tap on the veil does nothing, as
 * no handler is passed for it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { SlideInDown } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '../buttons/IconButton';
import { kitText } from '../kitTexts';
import { Text } from '../Text';
import { theme } from '../theme/theme';
import { Dialog } from './DialogLayer';
import { dialogRole, noFocusRing } from './dialogRole';

type Props = {
  isVisible: boolean;
  title: string;
  onClose: () => void;
  /** Takes the screen but for a strip at the top, however little it holds. */
  isTall?: boolean;
  /**
   * Stands under the head without a scroll view around it, so content that may outgrow the sheet
   * has to bring its own.
   */
  children: ReactNode;
};

/** A card that comes up from the foot of the screen and stays there until it is closed. */
export const BottomSheet = ({ isVisible, title, onClose, isTall = false, children }: Props) => {
  // Keeps the content clear of the system's strip at the foot: an inset of 34 gives a padding of
  // 34, an inset of 0 gives 12.
  const { bottom } = useSafeAreaInsets();
  return (
    <Dialog isVisible={isVisible} isSheet onBack={onClose}>
      <Animated.View
        entering={SlideInDown.duration(250)}
        {...dialogRole}
        aria-label={title}
        style={[styles.sheet, { paddingBottom: Math.max(bottom, 12) }, isTall && styles.tall]}
      >
        <View style={styles.head}>
          <Text size="h3" face="bold" style={styles.title}>
            {title}
          </Text>
          <IconButton icon="close" label={kitText('modals.buttonLabel.close')} onPress={onClose} testID="Close" />
        </View>
        {children}
      </Animated.View>
    </Dialog>
  );
};

const { colors } = theme;

/**
 * `tall` sets the height to the same 92% that otherwise is only the limit. The head's right
 * padding is small because the close button brings its own room: 4 + 10 puts the icon 14 points
 * from the edge, close to the title's 16. `flexShrink` makes a long title wrap before it pushes
 * that button out.
 */
const styles = StyleSheet.create({
  sheet: {
    ...noFocusRing,
    alignSelf: 'center',
    width: '100%',
    maxWidth: 600,
    maxHeight: '92%',
    paddingTop: 8,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colors.white,
  },
  tall: { height: '92%' },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: 16,
    paddingRight: 4,
  },
  title: { flexShrink: 1 },
});
