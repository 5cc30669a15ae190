/*
 * Shows every button type in a gallery, each as an example with a row of default size and a row of
 * small ones, in normal, disabled and busy state. The examples are generated from `ButtonType`, so
 * a type added there appears here without further work. A last example stretches buttons to full
 * width and tests a label too long for one line.
 */
import { StyleSheet, View } from 'react-native';
import { Button, ButtonType, SizeProps } from '../buttons/Button';
import { theme } from '../theme/theme';
import { Example } from './Example';

/**
 * Pairs of name and value: the name titles the example, the value goes to the buttons.
 */
const types = Object.entries(ButtonType);
/**
 * The buttons need a handler, but nothing should happen here.
 */
const press = () => {};

export const ButtonsSection = () => (
  <>
    {types.map(([name, type]) => (
      <Example key={name} title={name} isDark={type === ButtonType.secondaryOnBlack}>
        <View style={styles.row}>
          <Button label="Default" type={type} onPress={press} />
          <Button label="Disabled" type={type} onPress={press} disabled />
          <Button label="Busy" type={type} onPress={press} loading />
        </View>
        <View style={styles.row}>
          <Button label="Small" type={type} size={SizeProps.small} onPress={press} icon="arrow-right" />
          <Button label="Disabled" type={type} size={SizeProps.small} onPress={press} disabled />
          <Button label="Busy" type={type} size={SizeProps.small} onPress={press} loading />
        </View>
      </Example>
    ))}
    <Example title="Full width, and a label that is far too long">
      <Button label="Continue" fullWidth onPress={press} />
      <Button
        label="Save these settings as the favorite settings of all furnaces of this kind and share them with everybody"
        type={ButtonType.secondary}
        fullWidth
        onPress={press}
      />
    </Example>
  </>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.spacing } });
