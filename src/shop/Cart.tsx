/*
 * Shows the cart's page: an empty cart with a way to the shop, or a failure with a retry. The
 * cart's id comes from the store and decides whether the storefront is asked at all. `EmptyCart`
 * doesn't navigate directly but hands the step to `useLeaveThermostat`.
 */
import { skipToken } from '@reduxjs/toolkit/query';
import { StyleSheet, View } from 'react-native';
import { navigate } from '@/core/navigation/navigate';
import { ShopMarloRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { useLeaveThermostat } from '@/thermostat/setup/useLeaveThermostat';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/Icon';
import { Background } from '@/ui/layout/Background';
import { FailureNote } from '@/ui/layout/FailureNote';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { useCartQueryQuery } from './api/storefrontApi';
import { selectShopMarloCart } from './shopMarloSlice';

/** Nothing puts a part into the cart yet, so its lines aren't drawn. */
export function CartDetails() {
  const cartId = useAppSelector(selectShopMarloCart)?.cartId;
  // Without an id nothing is sent: `isFetching` and `isError` stay false, and the empty cart shows
  // at once.
  const { data, isFetching, isError, refetch } = useCartQueryQuery(cartId ? { cartId } : skipToken);

  // The failure note waits until fetching is over, so it goes away while a retry runs.
  return (
    <Page ground={<Background yPosition={0.4} />} isLoading={isFetching} contentStyle={styles.page}>
      {(!cartId || data?.cart?.lines.edges.length === 0) && <EmptyCart />}
      {isError && !isFetching && <FailureNote message={t('shopMarlo.error')} onRetry={refetch} />}
    </Page>
  );
}

function EmptyCart() {
  // The cart also opens above a thermostat's set-up, which the way to the shop ends.
  const thermostat = useLeaveThermostat();

  // The navigation is passed to `ask` as a function, so the hook decides when it runs. Its
  // `dialogs` must be drawn here, or the question would never be seen.
  return (
    <View style={styles.empty}>
      <Icon name="EmptyCart" size={96} />
      <Text size="h2" face="bold" align="center" role="heading">
        {t('shopMarlo.emptyCartTitle')}
      </Text>
      <Text size="h4" color="secondaryText" align="center" leading="paragraph">
        {t('shopMarlo.emptyCartSubtitle')}
      </Text>
      <Button
        label={t('shopMarlo.shopItems')}
        style={styles.button}
        onPress={() => thermostat.ask(() => navigate(ShopMarloRoutes.ShopMarlo))}
      />
      {thermostat.dialogs}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { justifyContent: 'center' },
  empty: { alignItems: 'center', gap: 12, paddingHorizontal: 24, paddingBottom: 48 },
  button: { minWidth: 200, marginTop: 12 },
});
