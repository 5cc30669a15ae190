/*
 * Shows the top categories of the catalog as a grid of tiles, the start of the way down to a
 * product. `useCategories` brings the list, and a tap on a tile goes either to the subcategories
 * or straight to the model families, depending on what the category holds. While the answer is on
 * its way the page shows that it is loading, and `NothingFound` draws nothing until the look-up
 * has ended.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { CatalogRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import type { CatalogCategory } from '@/server/rest/catalogApi';
import { Icon } from '@/ui/Icon';
import { Background } from '@/ui/layout/Background';
import { Page } from '@/ui/layout/Page';
import { Tile } from '@/ui/layout/Tile';
import { Text } from '@/ui/Text';
import { NothingFound } from '../NothingFound';
import { categoryTile } from './categoryTiles';
import { useCategories } from './useCatalog';

export function CategoriesScreen({ navigation }: ScreenProps) {
  const lookUp = useCategories();
  // No answer and an empty answer both become an empty list here. `NothingFound` gets the whole
  // look-up to tell a failure from a true lack of categories.
  const categories = lookUp.currentData?.items ?? [];

  // The urn stands in as the heading when `name` is undefined, but not when it is null or an empty
  // string.
  function open({ urn, name: heading = urn, subcategories }: CatalogCategory) {
    if (subcategories?.length) {
      navigation.navigate(CatalogRoutes.ProductSubCategory, { heading, category: urn, subCategory: subcategories });
    } else {
      // There is no subcategory to choose, so the category's own urn takes that place, and the way
      // has two steps: the next screen counts itself as step 1 of 2.
      navigation.navigate(CatalogRoutes.ProductModelFamily, { heading, subCategory: urn, stepCount: 2 });
    }
  }

  return (
    <Page ground={<Background yPosition={0.25} />} isLoading={lookUp.isFetching}>
      <Text size="h2" face="bold">
        {t('productCatalog.category.header')}
      </Text>
      <View style={styles.grid}>
        {categories.map((category, place) => {
          // The label on the tile comes from the urn. The category's `name` appears later, as the
          // heading of the next screen.
          const { icon, label } = categoryTile(category.urn);
          return (
            <View key={place} style={styles.cell}>
              <Tile
                label={label}
                icon={<Icon name={icon} size={40} />}
                itemSeparatorWidth={0}
                onPress={() => open(category)}
              />
            </View>
          );
        })}
      </View>
      {categories.length === 0 && <NothingFound lookUp={lookUp} text={t('productCatalog.noResults')} />}
    </Page>
  );
}

/**
 * The negative margin of 5 cancels the outer padding of the cells, so the tiles line up with the
 * heading, while neighbours stand 10 apart.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -5, marginTop: 11 },
  cell: { flexDirection: 'row', width: '33.33%', padding: 5 },
});
