/*
 * Loads the product named by the route and shows its order form above its description, or a
 * failure note whose retry repeats the request.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import type { ShopMarloRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { FailureNote } from '@/ui/layout/FailureNote';
import { Page } from '@/ui/layout/Page';
import { theme } from '@/ui/theme/theme';
import { useGetProductByIdQuery } from './api/adminApi';
import { OrderDetails } from './order/OrderForm';
import { ProductDescription } from './order/ProductDescription';

export function ProductDetails({ route }: ScreenProps<typeof ShopMarloRoutes.ProductDetails>) {
  const { id } = route.params;
  // Prices change: each visit asks again.
  const { currentData, isFetching, isError, refetch } = useGetProductByIdQuery(
    { id },
    { refetchOnMountOrArgChange: true },
  );
  // `currentData` is undefined while another id loads, so the former product doesn't show under
  // the new one. An error also drops a product loaded earlier, and a null product ends in the
  // failure note like an error.
  const product = isError ? undefined : currentData?.product;

  // The key gives the order form fresh state for each product.
  return (
    <Page ground="grey" isForm isLoading={isFetching}>
      {product ? (
        <View style={styles.card}>
          <OrderDetails key={product.id} product={product} />
          <ProductDescription productSpecs={product.descriptionHtml ?? ''} />
        </View>
      ) : (
        !isFetching && <FailureNote message={t('shopMarlo.error')} onRetry={refetch} />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { ...theme.cardStyle, gap: 24, padding: 16 },
});
