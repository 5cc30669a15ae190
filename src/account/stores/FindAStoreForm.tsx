/*
 * Draws the postal code field beside the choice of a radius, with an error line below while the
 * code is invalid. It keeps no state: the values come in as props and changes go out through the
 * two callbacks, so the caller has to hand back the new value for it to show.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { ErrorLine } from '@/ui/inputs/ErrorLine';
import { Select } from '@/ui/inputs/Select';
import { TextInput } from '@/ui/inputs/TextInput';

/**
 * Built once when the module loads, so the labels keep the language of that moment. The value 25
 * gets the label "25 " followed by the word for miles.
 */
const radiuses = [10, 25, 50, 100].map((value) => ({
  value,
  label: `${value} ${t('onboarding.favoriteStore.miles')}`,
}));

type Props = {
  code: string;
  onChangeCode: (text: string) => void;
  isInvalid: boolean;
  radius: number;
  onChangeRadius: (radius: number) => void;
};

/** Where to look for stores, and how far around. */
export const FindAStoreForm = ({ code, onChangeCode, isInvalid, radius, onChangeRadius }: Props) => (
  <View style={styles.form}>
    <View style={styles.row}>
      <TextInput
        value={code}
        onChangeText={onChangeCode}
        error={isInvalid}
        placeholder={t('global.findAStoreForm.inputPlaceholder')}
        accessibilityLabel={t('home.storeLocator.a11y.findStoreLabel')}
        accessibilityHint={t('home.storeLocator.a11y.findStoreHint')}
        autoCapitalize="characters"
        autoCorrect={false}
        autoComplete="postal-code"
        returnKeyType="search"
        style={styles.half}
        testID="zipSearchTextBox"
      />
      <View style={styles.half}>
        <Select
          accessibilityLabel={t('global.findAStoreForm.selectLabel')}
          selectList={radiuses}
          selected={radius}
          onChange={onChangeRadius}
        />
      </View>
    </View>
    {isInvalid && <ErrorLine text={t('storeLocator.invalidZipCode')} />}
  </View>
);

/**
 * Both halves have `flex: 1` and share the row's width equally, whatever they contain.
 */
const styles = StyleSheet.create({
  form: { gap: 4 },
  row: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
