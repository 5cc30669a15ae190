import { StyleSheet, View } from 'react-native';
import { Text } from '../../ui/Text';
import { MainStack, type ScreenGroup, type ScreenProps } from './mainStack';
import { screenOptions } from './screenOptions';

/** Stands for a screen that isn't written yet. */
export function PlaceholderScreen({ route }: ScreenProps) {
  return (
    <View style={styles.page}>
      <Text>{route.name}</Text>
    </View>
  );
}

/** Registers the screens of an area that isn't written yet. */
export const placeholderScreens = (names: string[], { navigation }: ScreenGroup) =>
  names.map((name) => (
    <MainStack.Screen
      key={name}
      name={name}
      component={PlaceholderScreen}
      options={{ title: name, ...screenOptions(navigation) }}
    />
  ));

const styles = StyleSheet.create({ page: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
