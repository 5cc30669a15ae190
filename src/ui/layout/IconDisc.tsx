import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../Icon';
import { theme } from '../theme/theme';

/** Stands above the words on a screen that has nothing to show. */
export const IconDisc = ({ name }: { name: IconName }) => (
  <View style={styles.disc}>
    <Icon name={name} size={48} />
  </View>
);

const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 96,
    height: 96,
    borderRadius: 48,
    backgroundColor: theme.colors.primaryLight[400],
  },
});
