/*
 * Shows two tabs, the toolbox home and the parts shop, with a labelled bar beneath them. A helper
 * makes the options of both tabs, and the navigator passes it the active or inactive tint to draw
 * with. Each tab's screen is wrapped in `ScreenFailure`, which is told whether that screen is the
 * home one.
 */
import { type BottomTabNavigationOptions, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ShopMarloRoutes, StandaloneScreensRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { ShopMarlo } from '@/shop/ShopHome';
import { Home } from '@/toolbox/Home';
import { Icon } from '@/ui/Icon';
import { IsAbovePanel } from '@/ui/layout/lowerEdge';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { ScreenFailure } from '../ScreenFailure';

const Tabs = createBottomTabNavigator();

const barHeight = 56;

/**
 * The icon's name doubles as the stem of its focused form: 'Home' becomes 'HomeFocused' while its
 * tab is chosen. Any new icon accepted here needs both forms.
 */
const tab = (label: string, icon: 'Home' | 'PartsShop'): BottomTabNavigationOptions => ({
  tabBarAccessibilityLabel: label,
  tabBarIcon: ({ focused, color }) => <Icon name={focused ? `${icon}Focused` : icon} color={color as string} />,
  tabBarLabel: ({ color }) => (
    <Text size="h5" face="medium" style={{ color }}>
      {label}
    </Text>
  ),
});

/** Home in builds with the parts shop. The header above both tabs is the stack's. */
export function TabNavigators() {
  // The bar grows by the inset at the lower edge, so that its content keeps the full 56 points:
  // with an inset of 34 it is 90 high.
  const { bottom } = useSafeAreaInsets();

  return (
    <IsAbovePanel value={true}>
      <Tabs.Navigator
        screenLayout={({ children, route }) => (
          <ScreenFailure isHome={route.name === StandaloneScreensRoutes.Home}>{children}</ScreenFailure>
        )}
        screenOptions={{
          headerShown: false,
          tabBarActiveTintColor: theme.colors.primary,
          tabBarInactiveTintColor: theme.colors.grey[400],
          tabBarLabelPosition: 'below-icon',
          tabBarStyle: { height: barHeight + bottom },
        }}
      >
        <Tabs.Screen name={StandaloneScreensRoutes.Home} component={Home} options={tab(t('tabRoutes.home'), 'Home')} />
        <Tabs.Screen
          name={ShopMarloRoutes.ShopMarlo}
          getComponent={() => ShopMarlo}
          options={tab(t('tabRoutes.partsShop'), 'PartsShop')}
        />
      </Tabs.Navigator>
    </IsAbovePanel>
  );
}
