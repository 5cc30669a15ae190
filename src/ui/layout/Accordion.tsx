import { type ReactNode, useEffect, useState } from 'react';
import {
  Animated,
  Easing,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Icon } from '../Icon';
import { kitText } from '../kitTexts';
import { Text } from '../Text';
import { theme } from '../theme/theme';

type Props = {
  title?: ReactNode;
  /** A count of 0 or more, in a red circle before the title. */
  badge?: number;
  /** Built at the first opening; keeps its state while closed. */
  children?: ReactNode;
  /** Full width only: stands at the end of the title row while closed. */
  activeTag?: ReactNode;
  /** Stands under the title, open or closed. */
  description?: ReactNode;
  /** A page-wide section with a line under it, in place of a card. */
  fullWidth?: boolean;
  /** Open at first; a later change isn't followed. */
  expanded?: boolean;
  disabled?: boolean;
  headerButton?: ReactNode;
  /** Stands under the title while closed. */
  collapsedItems?: ReactNode;
  arrowSize?: number;
  /** Card only: no chevron. */
  arrowDisabled?: boolean;
  /** Told the open state at first and after each change. */
  onExpanded?: (isOpen: boolean) => void;
  style?: StyleProp<ViewStyle>;
  mainContainerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  arrowStyle?: StyleProp<ViewStyle>;
};

const { cardStyle, colors } = theme;

/** A section that opens and closes at a tap on its title. */
export function Accordion({
  title = '',
  badge,
  children,
  activeTag,
  description,
  fullWidth = false,
  expanded = false,
  disabled = false,
  headerButton,
  collapsedItems,
  arrowSize = 20,
  arrowDisabled = false,
  onExpanded,
  style,
  mainContainerStyle,
  titleStyle,
  arrowStyle,
}: Props) {
  const [isOpen, setIsOpen] = useState(expanded);
  const opening = useOpening(isOpen);

  useEffect(() => {
    onExpanded?.(isOpen);
  }, [isOpen, onExpanded]);

  const toggle = () => setIsOpen(!isOpen);
  const arrowColor = disabled ? colors.grey[300] : colors.black;
  const arrow = (
    <Animated.View style={[{ transform: [{ rotate: opening.turn }] }, typeof title !== 'string' && arrowStyle]}>
      <Icon name="chevron-down" size={arrowSize} color={fullWidth ? arrowColor : colors.primary} />
    </Animated.View>
  );

  return (
    <View
      style={[fullWidth ? styles.wideSection : styles.card, mainContainerStyle]}
      accessibilityLabel={kitText('a11y.accordionLabel')}
      accessibilityHint={kitText('a11y.accordionHint')}
    >
      {/* The whole block takes taps. Screen readers and the keyboard use the title in it, and reach the button too. */}
      <Pressable
        accessible={false}
        tabIndex={-1}
        disabled={disabled}
        onPress={toggle}
        style={[fullWidth ? styles.wideBlock : styles.block, style]}
      >
        <View style={styles.row}>
          {fullWidth && arrow}
          <Pressable
            accessibilityRole="button"
            aria-expanded={isOpen}
            testID="accordionTestId"
            disabled={disabled}
            onPress={toggle}
            style={styles.title}
          >
            {typeof badge === 'number' && badge >= 0 && (
              <View style={styles.badge}>
                <Text size="p" face="medium" color="white">
                  {badge}
                </Text>
              </View>
            )}
            {typeof title === 'string' ? (
              <Text
                size="h4"
                face="medium"
                color="primaryExtraDark"
                leading="label"
                style={[styles.titleText, fullWidth && { color: arrowColor }, titleStyle]}
              >
                {title}
              </Text>
            ) : (
              <View style={styles.titleElement}>{title}</View>
            )}
          </Pressable>
          {headerButton}
          {fullWidth ? !isOpen && activeTag : !arrowDisabled && arrow}
        </View>
        {description}
        {!isOpen && collapsedItems}
      </Pressable>
      {opening.content !== 'unbuilt' && (
        <Animated.View
          style={[styles.window, { height: opening.height }, opening.content === 'hidden' && styles.hidden]}
        >
          <View
            style={[styles.content, fullWidth ? styles.wideContent : styles.cardContent]}
            onLayout={({ nativeEvent }) => opening.measure(nativeEvent.layout.height)}
          >
            {children}
          </View>
        </Animated.View>
      )}
    </View>
  );
}

/** Moves the content's window between closed and the content's own height, which may change while it is open. */
function useOpening(isOpen: boolean) {
  const [progress] = useState(() => new Animated.Value(0));
  const [fullHeight, measure] = useState(0);
  const [content, setContent] = useState<'unbuilt' | 'shown' | 'hidden'>('unbuilt');
  if (isOpen && content !== 'shown') setContent('shown');

  useEffect(() => {
    Animated.timing(progress, {
      toValue: isOpen ? 1 : 0,
      duration: 150,
      easing: Easing.bezier(0.4, 0, 0.2, 1),
      useNativeDriver: false,
    }).start(({ finished }) => {
      if (finished && !isOpen) setContent((now) => (now === 'shown' ? 'hidden' : now));
    });
  }, [isOpen, progress]);

  return {
    content,
    height: Animated.multiply(progress, fullHeight),
    turn: progress.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] }),
    measure,
  };
}

const styles = StyleSheet.create({
  card: { ...cardStyle, marginBottom: 12 },
  block: { padding: 16 },
  wideSection: { borderBottomWidth: 1, borderBottomColor: colors.grey[200] },
  wideBlock: { paddingVertical: 24, paddingHorizontal: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 24 },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  titleText: { flexShrink: 1 },
  titleElement: { flex: 1 },
  badge: {
    minWidth: 20,
    height: 20,
    paddingHorizontal: 4,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.red,
  },
  window: { overflow: 'hidden' },
  hidden: { display: 'none' },
  content: { position: 'absolute', left: 0, right: 0 },
  cardContent: {
    marginHorizontal: 16,
    paddingVertical: 16,
    borderTopWidth: 1,
    borderTopColor: colors.grey[200],
  },
  wideContent: { paddingBottom: 24 },
});
