/*
 * Shows the tab bar with a count on a tab, and opened on its second tab with a long label. Each
 * sample has a navigation container of its own, so changing tabs in one leaves the other alone.
 */
import { NavigationContainer } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Tabs } from '../layout/Tabs';
import { Text } from '../Text';
import { Example } from './Example';

/**
 * Returns a component, not an element. It is called while the module loads, because a component
 * made anew on each render would be remounted each time.
 */
const screen = (text: string) => () => (
  <Text size="h5" style={styles.screen}>
    {text}
  </Text>
);

const diagnostics = [
  { name: 'Faults', component: screen('Faults'), badgeCount: 3 },
  { name: 'Unit History', component: screen('Unit History') },
  { name: 'Self Test', component: screen('Self Test') },
];
/**
 * `initialRouteName` below has to match `name`, not the longer `tabBarLabel`.
 */
const two = [
  { name: 'Temperature', component: screen('Temperature') },
  { name: 'Humidity', component: screen('Humidity'), badgeCount: 12, tabBarLabel: 'Humidity and Ventilation' },
];

export const TabsSection = () => (
  <>
    <Example title="Tabs, with a count">
      <View style={styles.phone}>
        <NavigationContainer>
          <Tabs screens={diagnostics} />
        </NavigationContainer>
      </View>
    </Example>
    <Example title="Opened on the second; a long label">
      <View style={styles.phone}>
        <NavigationContainer>
          <Tabs screens={two} initialRouteName="Humidity" />
        </NavigationContainer>
      </View>
    </Example>
  </>
);

const styles = StyleSheet.create({ phone: { height: 200 }, screen: { padding: 16 } });
