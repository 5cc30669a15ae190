/*
 * Joins a text input to a look-up that its parent owns: typing changes the look-up's text, while
 * the return key, the icon and leaving the field ask for an answer. The parent passes back what is
 * wrong or right about the text, so the field has no state of its own.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { IconButton } from '@/ui/buttons/IconButton';
import { ErrorLine } from '@/ui/inputs/ErrorLine';
import { LightInput } from '@/ui/inputs/LightInput';
import { theme } from '@/ui/theme/theme';
import type { useLookup } from './useLookup';

type Props = {
  /**
   * lookUp asks each time, lookUpOnce not for a text already asked for. Leaving the field uses the
   * latter because the return key also takes the focus away, and would otherwise ask twice.
   */
  lookup: Pick<ReturnType<typeof useLookup>, 'text' | 'change' | 'lookUp' | 'lookUpOnce'>;
  placeholder: string;
  error?: string;
  /** The text was found to be right. */
  isValid?: boolean;
  onChange?: () => void;
  testID: string;
};

/** A text field with a magnifier. Leaving the field looks its text up as well. */
export const LookupField = ({ lookup, placeholder, error, isValid = false, onChange, testID }: Props) => (
  <View style={styles.field}>
    <LightInput
      value={lookup.text}
      onChangeText={(typed) => {
        // The look-up has the new text before the parent hears of a change.
        lookup.change(typed);
        onChange?.();
      }}
      onSubmitEditing={() => lookup.lookUp()}
      onBlur={lookup.lookUpOnce}
      placeholder={placeholder}
      autoCapitalize="none"
      autoCorrect={false}
      returnKeyType="done"
      error={Boolean(error)}
      right={
        <IconButton
          icon={isValid ? 'check-circle' : 'magnify'}
          color={isValid ? theme.colors.green : undefined}
          label={t('global.findAStoreForm.searchButtonLabel')}
          onPress={lookup.lookUp}
        />
      }
      testID={testID}
    />
    {error && <ErrorLine text={error} />}
  </View>
);

const styles = StyleSheet.create({ field: { gap: 4 } });
