import { StyleSheet } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { Icon } from '../Icon';
import { Announcement } from '../layout/Announcement';
import { Text } from '../Text';
import { testConstants } from '../testConstants';
import { theme } from '../theme/theme';

const { colors } = theme;

type Props = { text: string; isOnDark?: boolean; testID?: string };

/** What is wrong with the field above it. On the dark dialogs the text is white. */
export const ErrorLine = ({ text, isOnDark = false, testID }: Props) => (
  <Animated.View testID={testID} style={[styles.frame, animations.opening]}>
    <Announcement text={text} style={styles.line}>
      <Icon
        name="alert-circle"
        size={20}
        color={isOnDark ? colors.redDark : colors.red}
        testID={testConstants.ERROR_ICON}
      />
      <Text size="p" face={isOnDark ? 'medium' : 'regular'} color={isOnDark ? 'white' : 'red'} style={styles.text}>
        {text}
      </Text>
    </Announcement>
  </Animated.View>
);

const animations = css.create({
  /** In a browser a tap takes the focus from the field when it begins. What it is on must not move before it ends. */
  opening: {
    animationName: { from: { maxHeight: 0 }, to: { maxHeight: 60 } },
    animationDuration: 150,
    animationDelay: 200,
    animationFillMode: 'backwards',
  },
});

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { flexShrink: 1 },
});
