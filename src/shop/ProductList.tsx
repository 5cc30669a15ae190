/*
 * Lists the shop's products in two columns and loads further pages on request. `useProductPages`
 * holds the pages and their state; this page only chooses what to draw from it. A failure shows in
 * the list's footer when there are products already, and fills the page when there are none.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/Icon';
import { Background } from '@/ui/layout/Background';
import { FailureNote } from '@/ui/layout/FailureNote';
import { NoResults } from '@/ui/layout/NoResults';
import { Page } from '@/ui/layout/Page';
import { PageList } from '@/ui/layout/PageList';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { ErrorBox } from './ErrorBox';
import { ProductCard } from './products/ProductCard';
import { useProductPages } from './products/useProductPages';

const gap = 8;
const widestCard = 175;

/** All that the shop has, two in a row. */
export function ShopMarloProducts() {
  const { products, total, isEmpty, hasMore, isLoading, hasFailed, loadMore } = useProductPages();
  // Three gaps are taken off the screen's width: one at each side and one between the columns. A
  // width of 360 gives (360 - 24) / 2 = 168 for a card; 412 would give 194, which is held at 175.
  const cardWidth = Math.min(widestCard, (useWindowDimensions().width - 3 * gap) / 2);

  // The error box gets no retry of its own, since the button below it calls `loadMore` anyway.
  const showMore = (
    <View style={styles.footer}>
      {hasFailed && <ErrorBox />}
      <Button label={t('shopMarlo.showMore')} fullWidth disabled={isLoading} onPress={loadMore} />
    </View>
  );

  // The list is never wider than its two cards and three gaps, at most 2 * 175 + 24 = 374, so the
  // header stays in line with the cards on a wide screen.
  return (
    <Page layout="bare" ground={<Background yPosition={0.4} />} isLoading={isLoading}>
      {isEmpty && <NoResults noResultsMsg={t('shopMarlo.noProducts')} />}
      {products.length > 0 ? (
        <PageList
          data={products}
          numColumns={2}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <ProductCard product={item} width={cardWidth} />}
          ListHeaderComponent={<ProductListHeader totalItems={total} />}
          ListFooterComponent={hasMore ? showMore : undefined}
          columnWrapperStyle={styles.row}
          contentContainerStyle={[styles.list, { maxWidth: 2 * cardWidth + 3 * gap }]}
        />
      ) : (
        hasFailed && <FailureNote message={t('shopMarlo.error')} onRetry={loadMore} />
      )}
    </Page>
  );
}

const ProductListHeader = ({ totalItems }: { totalItems: number }) => (
  <View style={styles.header}>
    <View>
      <Text size="h2" face="bold" role="heading">
        {t('shopMarlo.products')}
      </Text>
      <Text size="h5" color="secondaryDark">{`${totalItems} ${t('shopMarlo.results')}`}</Text>
    </View>
    <Icon name="Filter" color={theme.colors.grey[400]} />
  </View>
);

/**
 * The side padding and the row's gap must stay equal to `gap`, because the card width is worked
 * out from it.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: gap, paddingVertical: 16 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 12 },
  row: { gap, marginBottom: gap },
  footer: { gap: 12, marginTop: 8 },
});
