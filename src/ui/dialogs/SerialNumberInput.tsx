/*
 * Shows a controlled text field for a serial number, with an optional Scan button inside it and an
 * error line below. It keeps no state: text goes out through `onChange` and must come back as
 * `value`, and the parent decides when `error` holds. Spelling aids are off, as they would alter a
 * code that isn't a word.
 */
import { Keyboard, StyleSheet, View } from 'react-native';
import { Button, SizeProps } from '../buttons/Button';
import { ErrorLine } from '../inputs/ErrorLine';
import { Field } from '../inputs/Field';
import { kitText } from '../kitTexts';
import { theme } from '../theme/theme';

type SerialNumberInputProps = {
  value: string;
  onChange: (text: string) => void;
  /** Opens the scanner. */
  onPress?: () => void;
  /**
   * Marks the field and adds the line below it; the wording is fixed here, so the caller passes
   * only the flag.
   */
  error?: boolean;
  /** With or without the Scan button. */
  type?: 'scan' | 'text';
};

export const SerialNumberInput = ({
  value,
  onChange,
  onPress,
  error = false,
  type = 'scan',
}: SerialNumberInputProps) => (
  <View style={styles.input}>
    <Field
      value={value}
      onChangeText={onChange}
      error={error}
      placeholder={kitText('serialNumberInput.placeholder')}
      accessibilityLabel={kitText('product.a11y.serialNoLabel')}
      accessibilityHint={kitText('product.a11y.serialNoHint')}
      autoComplete="off"
      autoCorrect={false}
      spellCheck={false}
      outlineColor={theme.colors.transparent}
      selectionColor={theme.colors.grey[300]}
      style={styles.field}
      inputStyle={styles.text}
      right={
        type === 'scan' && (
          <Button
            label={kitText('serialNumberInput.scanButton')}
            size={SizeProps.small}
            onPress={() => {
              // The keyboard goes first, so that it doesn't stay open over whatever `onPress`
              // brings up.
              Keyboard.dismiss();
              onPress?.();
            }}
          />
        )
      }
    />
    {error && <ErrorLine text={kitText('serialNumberInput.error')} isOnDark />}
  </View>
);

const styles = StyleSheet.create({
  input: { gap: 8 },
  field: { height: 48, minHeight: 48 },
  text: { ...theme.fonts.medium, fontSize: 14 },
});
