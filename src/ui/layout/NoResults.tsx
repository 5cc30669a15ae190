import { StyleSheet } from 'react-native';
import { Text } from '../Text';

/** Stands where a list would be that has nothing to show. */
export const NoResults = ({ noResultsMsg }: { noResultsMsg: string }) => (
  <Text size="h2" face="bold" align="center" style={styles.message} testID="noResults">
    {noResultsMsg}
  </Text>
);

const styles = StyleSheet.create({
  message: { margin: 24 },
});
