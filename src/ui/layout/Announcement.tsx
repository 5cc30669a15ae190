import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { AccessibilityInfo, Platform, View, type ViewProps } from 'react-native';

type Props = ViewProps & {
  /** What is read out. */
  text: string;
};

/**
 * Something that a screen reader reads out as soon as it shows or changes. A browser's goes by the role, but those of
 * phones have to be told. What concerns a screen that is out of view can wait.
 */
export function Announcement({ text, ...view }: Props) {
  const navigation = useContext(NavigationContext);
  const announce = useEffectEvent((news: string) => {
    if (Platform.OS === 'web' || navigation?.isFocused() === false) return;
    AccessibilityInfo.announceForAccessibilityWithOptions(news, { queue: true });
  });
  useEffect(() => announce(text), [text]);
  return <View role="alert" {...view} />;
}
