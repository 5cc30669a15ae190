/*
 * Lists the related products handed over in the route, under a header saying that no parts were
 * found, and opens the parts list of the one that is pressed. Nothing is fetched here: both the
 * rows and the name that is passed on come from the route params alone.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { CatalogRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { ListItem } from '@/ui/layout/ListItem';
import { Page } from '@/ui/layout/Page';
import { PageList } from '@/ui/layout/PageList';
import { Text } from '@/ui/Text';

/** Shown for a product without a list of parts: the models that may have one. */
export function RelatedProductsScreen({ navigation, route }: ScreenProps<typeof CatalogRoutes.RelatedProducts>) {
  const { relatedProducts } = route.params;

  function openParts(modelNumber: string) {
    // The row hands over only its id, so the name is looked up again by it. If two entries share
    // an id, the first one's description is used, and an entry without a description passes on an
    // empty name.
    const productName = relatedProducts.find(({ salesPackageId }) => salesPackageId === modelNumber)?.description ?? '';
    navigation.navigate(CatalogRoutes.Parts, { modelNumber, productName });
  }

  return (
    <Page layout="bare" ground="grey">
      <PageList
        data={relatedProducts}
        renderItem={({ item }) => (
          <ListItem title={item.salesPackageId} onPress={() => openParts(item.salesPackageId)} />
        )}
        ListHeaderComponent={
          <View style={styles.header}>
            <Text size="h2" face="bold" align="center">
              {t('parts.noPartsFound')}
            </Text>
            <Text size="h4" color="secondaryDark" align="center">
              {t('parts.noModelFound')}
            </Text>
          </View>
        }
        contentContainerStyle={styles.list}
      />
    </Page>
  );
}

const styles = StyleSheet.create({ list: { padding: 16, gap: 8 }, header: { gap: 12, padding: 8, paddingBottom: 16 } });
