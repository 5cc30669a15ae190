import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { StoreLocator } from './stores/StoreLocator';

export const EditFavoriteStoreScreen = () => (
  <View style={styles.page}>
    <StoreLocator
      heading={
        <Text style={styles.title} testID="title">
          {t('storeLocator.title')}
        </Text>
      }
    />
  </View>
);

const { colors, fonts, typography } = theme;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  title: { ...typography.h2, ...typography.bold, ...fonts.bold, color: colors.primaryText },
});
