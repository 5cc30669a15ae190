import { StyleSheet, View } from 'react-native';
import { Button, ButtonType, SizeProps } from '../buttons/Button';
import { kitText } from '../kitTexts';

/** Stands in place of a document that another app shows, for whoever comes back and wants to see it again. */
export const HandedOver = ({ open }: { open: () => Promise<unknown> }) => (
  <View style={styles.area}>
    <Button
      label={kitText('configuration.view')}
      type={ButtonType.secondary}
      size={SizeProps.small}
      onPress={() => void open().catch(() => {})} // No app for it: the tap does nothing.
    />
  </View>
);

const styles = StyleSheet.create({ area: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
