/*
 * Puts the shop's search, its categories and a card for all parts on one page. `useShopSearch`
 * runs the search and reports its state, while the card and the categories share one way to the
 * product list.
 */
import { StyleSheet } from 'react-native';
import { navigate } from '@/core/navigation/navigate';
import { ShopMarloRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { Background } from '@/ui/layout/Background';
import { HomeCard } from '@/ui/layout/HomeCard';
import { Page } from '@/ui/layout/Page';
import { Search } from '@/ui/search/Search';
import { ErrorBox } from './ErrorBox';
import { Categories } from './home/Categories';
import { useShopSearch } from './home/useShopSearch';

const openProducts = () => navigate(ShopMarloRoutes.ShopMarloProducts);

/** The shop's tab: whether it has a part, what kinds it has, and the way to all of them. */
export function ShopMarlo() {
  // What is left in `search` goes to the search box as props, so the hook's other results must
  // keep the names that `Search` expects.
  const { isSearching, hasFailed, retry, ...search } = useShopSearch();

  // A failed search adds its note under the box; the categories stay usable.
  return (
    <Page ground={<Background yPosition={0.38} />} isLoading={isSearching} contentStyle={styles.content}>
      <Search isOutlined typeahead useDebounce label={t('shopMarlo.productSearch')} {...search} />
      {hasFailed && <ErrorBox onRetry={retry} />}
      <Categories onViewAll={openProducts} />
      <HomeCard
        title={t('shopMarlo.partsTitle')}
        description={t('shopMarlo.partsDescription')}
        icon="Parts"
        onPress={openProducts}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16 },
});
