import { StyleSheet, View } from 'react-native';
import { kitText } from '../kitTexts';
import { theme } from '../theme/theme';
import { progressRole } from './progressRole';

/** How far a flow over several screens has come. It stands right under the header. */
export const CustomStatusBar = ({ progressPercent }: { progressPercent: number }) => (
  <View {...progressRole(kitText('a11y.progress'), progressPercent)} style={styles.strip}>
    <View testID="progressBar" style={[styles.bar, { width: `${progressPercent}%` }]} />
  </View>
);

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', height: 16, backgroundColor: theme.colors.lightBlue },
  bar: { borderTopRightRadius: 10, borderBottomRightRadius: 10, backgroundColor: theme.colors.primary },
});
