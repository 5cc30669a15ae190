/*
 * Fills a screen with a centred notice titled with the name of the route it was opened under, so a
 * single component can serve many routes.
 */
import { StyleSheet, View } from 'react-native';
import { IconDisc } from '@/ui/layout/IconDisc';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import type { ScreenProps } from './mainStack';

/** Stands for a screen that isn't written yet. */
export function PlaceholderScreen({ route }: ScreenProps) {
  // `ScreenProps` names no route here, so `params` is `unknown` and the component fits a route
  // with any parameters.
  return (
    <View style={styles.page} testID="placeholder">
      <IconDisc name="dots-horizontal" />
      <Text size="h2" face="bold" align="center" style={styles.title}>
        {route.name}
      </Text>
      <Text size="h4" color="secondaryDark" align="center">
        This part of the app is not built yet.
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, backgroundColor: theme.colors.white },
  title: { marginTop: 24, marginBottom: 12 },
});
