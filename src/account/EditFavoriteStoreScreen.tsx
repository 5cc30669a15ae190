import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { StoreLocator } from './stores/StoreLocator';

export const EditFavoriteStoreScreen = () => (
  <View style={styles.page}>
    <StoreLocator
      heading={
        <Text size="h2" face="bold" testID="title">
          {t('storeLocator.title')}
        </Text>
      }
    />
  </View>
);

const { colors } = theme;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
});
