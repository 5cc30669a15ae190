import { StyleSheet } from 'react-native';
import { Text } from '../Text';
import { theme } from '../theme/theme';

/** Stands where a list would be that has nothing to show. */
export const NoResults = ({ noResultsMsg }: { noResultsMsg: string }) => (
  <Text style={styles.message} testID="noResults">
    {noResultsMsg}
  </Text>
);

const styles = StyleSheet.create({
  message: {
    ...theme.typography.h2,
    ...theme.typography.bold,
    ...theme.fonts.bold,
    color: theme.colors.primaryText,
    textAlign: 'center',
    margin: 24,
  },
});
