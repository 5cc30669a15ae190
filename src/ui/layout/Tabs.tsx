/*
 * Turns a list of screen descriptions into a tab navigator and draws the bar of tabs itself. The
 * label and badge of each screen travel as the navigator's `title` and `tabBarBadge` options, and
 * the bar reads them back through the `descriptors` by route key. The navigator holds which tab is
 * active; a press in the bar only emits an event and then asks it to navigate.
 */
import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { ComponentType } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '../Text';
import { theme } from '../theme/theme';

export type TabScreen = {
  /** Route name; also the label, unless there is a `tabBarLabel`. */
  name: string;
  // biome-ignore lint/suspicious/noExplicitAny: each screen has parameters of its own
  component: ComponentType<any>;
  /**
   * Both 0 and undefined leave the badge out: `||` turns 0 into undefined, and the bar draws a
   * badge for whatever is not undefined.
   */
  badgeCount?: number;
  initialParams?: object;
  tabBarLabel?: string;
};

type Props = {
  screens: TabScreen[];
  /**
   * An empty string counts as not given, and the navigator then starts on the first screen.
   */
  initialRouteName?: string;
  /**
   * Comes last in the label's styles, so a colour given here replaces the active and the inactive
   * one alike.
   */
  labelStyle?: StyleProp<TextStyle>;
  /**
   * A view style and not a bare colour: `{ backgroundColor: … }` recolours the strip under the
   * active tab, and other keys, such as `height`, override it too.
   */
  tabIndicatorColor?: StyleProp<ViewStyle>;
};

const { colors } = theme;
/**
 * Made once, outside the component. Made during a render, it would be a new component type each
 * time, and React would mount all screens anew and lose their state.
 */
const Navigator = createBottomTabNavigator();

/** Screens under a bar of tabs. A screen is built when its tab is first opened. */
export const Tabs = ({ screens, initialRouteName, labelStyle, tabIndicatorColor }: Props) => (
  <Navigator.Navigator
    initialRouteName={initialRouteName || undefined}
    screenOptions={{ headerShown: false, tabBarPosition: 'top', animation: 'none', lazy: true }}
    tabBar={(bar) => <TabBar {...bar} labelStyle={labelStyle} tabIndicatorColor={tabIndicatorColor} />}
  >
    {screens.map(({ name, component, badgeCount, initialParams, tabBarLabel }) => (
      <Navigator.Screen
        key={name}
        name={name}
        component={component}
        initialParams={initialParams}
        options={{ title: tabBarLabel || name, tabBarBadge: badgeCount || undefined }}
      />
    ))}
  </Navigator.Navigator>
);

type TabBarProps = BottomTabBarProps & Pick<Props, 'labelStyle' | 'tabIndicatorColor'>;

const TabBar = ({ state, descriptors, navigation, labelStyle, tabIndicatorColor }: TabBarProps) => (
  <View style={styles.bar} accessibilityRole="tablist">
    {state.routes.map((route, index) => {
      const isActive = state.index === index;
      const options = descriptors[route.key]?.options;
      const press = () => {
        // The event goes out for the active tab as well, so that a screen listening for `tabPress`
        // can react to a second press. A listener may call `preventDefault()` to keep the tab from
        // changing, which is why it must be emitted before the navigation.
        const event = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
        if (!isActive && !event.defaultPrevented) navigation.navigate(route.name, route.params);
      };
      return (
        <Pressable
          key={route.key}
          accessibilityRole="tab"
          aria-selected={isActive}
          onPress={press}
          style={({ pressed }) => [styles.tab, pressed && styles.pressed]}
        >
          {options?.tabBarBadge !== undefined && (
            <View style={styles.badge} testID="tabBadge">
              <Text size="p" color="black">
                {options.tabBarBadge}
              </Text>
            </View>
          )}
          <Text
            numberOfLines={2}
            size="h5"
            face="medium"
            align="center"
            style={[styles.label, isActive && styles.activeLabel, labelStyle]}
          >
            {options?.title}
          </Text>
          {isActive && <View style={[styles.indicator, tabIndicatorColor]} />}
        </Pressable>
      );
    })}
  </View>
);

/**
 * The indicator is positioned absolutely, so it takes no room in the tab's row and the label stays
 * put when the tab becomes active.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    zIndex: 1,
    backgroundColor: colors.grey[500],
    shadowColor: colors.grey[500],
    shadowOffset: { width: 0, height: 2 },
    shadowRadius: 4,
    shadowOpacity: 0.3,
    elevation: 4,
  },
  tab: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: 48,
    paddingHorizontal: 8,
    paddingVertical: 8,
  },
  pressed: { opacity: 0.5 },
  label: { flexShrink: 1, color: colors.grey[300] },
  activeLabel: { color: colors.white },
  indicator: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 4, backgroundColor: colors.accent },
  badge: {
    minWidth: 16,
    height: 16,
    paddingHorizontal: 4,
    borderRadius: 8,
    alignItems: 'center',
    backgroundColor: colors.accent,
  },
});
