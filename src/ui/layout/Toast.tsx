import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../Icon';
import { Text } from '../Text';
import { theme } from '../theme/theme';
import { Announcement } from './Announcement';
import { useLowerEdge } from './lowerEdge';

const { colors } = theme;

/** Never the brand's colour: where that is a red, a success would look like a failure. */
const tones = {
  success: { color: colors.green, backgroundColor: colors.activeBGColor },
  failure: { color: colors.red, backgroundColor: colors.lightRed },
};

type Props = {
  /** Line breaks in it count as blanks: the bar wraps it to the phone's width. */
  text: string;
  tone?: keyof typeof tones;
  icon?: IconName;
  /** Called when its five seconds are over. */
  onHide?: () => void;
};

/**
 * A bar that tells how something went, and hides itself 5 s after it was first drawn. It stands last in a screen, below
 * the `Page`: `{isSaved && <Toast text={t('saved')} onHide={() => setIsSaved(false)} />}`.
 */
export function Toast({ text, tone = 'success', icon = 'CheckInCircle', onHide }: Props) {
  const [isOver, setIsOver] = useState(false);
  const edge = useLowerEdge();
  const hide = useEffectEvent(() => {
    setIsOver(true);
    onHide?.();
  });
  useEffect(() => {
    const timer = setTimeout(hide, 5000);
    return () => clearTimeout(timer);
  }, []);

  if (isOver) return null;
  const { color, backgroundColor } = tones[tone];
  const line = text.replace(/\s+/g, ' ').trim();
  return (
    <Announcement text={line} style={[styles.bar, { backgroundColor, borderTopColor: color, paddingBottom: edge }]}>
      <View style={styles.content}>
        <Icon name={icon} color={color} />
        <Text size="h5" face="medium" style={styles.text}>
          {line}
        </Text>
      </View>
    </Announcement>
  );
}

const styles = StyleSheet.create({
  bar: { borderTopWidth: 1 },
  content: {
    ...theme.columnStyle,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 50,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  text: { flex: 1 },
});
