/*
 * Draws one company of a list: name and id, address, brands if there are any, and a button that
 * chooses it. It holds no state, and onChoose takes no arguments, so the list has to bind the
 * company's id itself.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import type { CompanyListItem } from './companyLookup';

export const CompanyItem = ({ company, onChoose }: { company: CompanyListItem; onChoose: () => void }) => {
  // The address shows five characters of the postal code, so "43215-1234" becomes "43215". The
  // slice needs a string, which companyLookup ensures by putting an empty one in place of a
  // missing field.
  const { companyName, companyId, address, city, state, postalCode, brands } = company;
  return (
    <View style={styles.row}>
      <Text size="h4" face="bold" leading="label">{`${companyName}, ${companyId}`}</Text>
      <Text size="h5" color="secondaryDark" testID="companyAddress">
        {[address, city, state, postalCode.slice(0, 5)].join(' ')}
      </Text>
      {brands.length > 0 && (
        <Text size="h5" color="secondaryDark" testID="brands">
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

const { colors } = theme;

const styles = StyleSheet.create({
  row: { gap: 4, paddingVertical: 16, borderBottomWidth: 1, borderBottomColor: colors.grey[200] },
  button: { alignSelf: 'flex-end', marginTop: 8 },
});
