/*
 * Draws a company with its address, its brands and a button to choose it, as CompanyItem does, but
 * takes the look of its texts from the style sheet below instead of from props of Text. It keeps
 * no state and leaves it to the caller to know which company was chosen.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import type { CompanyListItem } from './companyLookup';

export const CompanyRow = ({ company, onChoose }: { company: CompanyListItem; onChoose: () => void }) => {
  // None of these may be missing: slice and length would throw on undefined. A company without
  // brands has an empty list, and its brands line is left out.
  const { companyName, companyId, address, city, state, postalCode, brands } = company;
  return (
    <View style={styles.row}>
      <Text style={styles.name}>{`${companyName}, ${companyId}`}</Text>
      <Text style={styles.text} testID="companyAddress">
        {[address, city, state, postalCode.slice(0, 5)].join(' ')}
      </Text>
      {brands.length > 0 && (
        <Text style={styles.text} testID="brands">
          {`${t('auth.companyItem.brandsLabel')}: ${brands.join(', ')}`}
        </Text>
      )}
      <Button
        label={t('auth.companyItem.button')}
        type={ButtonType.secondary}
        size={SizeProps.small}
        style={styles.button}
        onPress={onChoose}
      />
    </View>
  );
};

const { colors, fonts, typography } = theme;

/**
 * Later entries win, so the line height of 20 and the colour have to stand after the spread
 * typography and fonts.
 */
const styles = StyleSheet.create({
  row: { gap: 4, paddingVertical: 16, borderBottomWidth: 1, borderBottomColor: colors.grey[200] },
  name: { ...typography.h4, ...typography.bold, ...fonts.bold, lineHeight: 20, color: colors.primaryText },
  text: { ...typography.h5, color: colors.secondaryDark },
  button: { alignSelf: 'flex-end', marginTop: 8 },
});
