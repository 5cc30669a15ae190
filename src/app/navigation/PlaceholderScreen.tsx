/*
 * Draws the name of its own route in the middle of an otherwise empty page, so one component can
 * serve several routes.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '../../ui/Text';
import type { ScreenProps } from './mainStack';

/** Stands for a screen that isn't written yet. */
export function PlaceholderScreen({ route }: ScreenProps) {
  return (
    <View style={styles.page}>
      <Text>{route.name}</Text>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
