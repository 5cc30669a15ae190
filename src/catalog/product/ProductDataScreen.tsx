/*
 * Shows the catalog's attributes of one model, in groups that open and close. It takes up to two
 * steps: a urn, from the route or from a look-up by model number, and then the attributes for that
 * urn. The loading state, and what NothingFound is given, follow whichever step is under way.
 */
import { skipToken } from '@reduxjs/toolkit/query/react';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import type { CatalogRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import {
  useGetAuthCatalogProductFamilyAttributesQuery,
  useGetPublicCatalogProductFamilyAttributesQuery,
} from '@/server/rest/catalogApi';
import { useIsApproved } from '@/server/signIn/useAuth';
import { Accordion } from '@/ui/layout/Accordion';
import { DetailsList } from '@/ui/layout/DetailsList';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { Fact } from '../Fact';
import { type LookUp, NothingFound } from '../NothingFound';
import { attributeGroups } from './attributeGroups';
import { useGetProductDetails } from './useGetProductDetails';

export function ProductDataScreen({ route }: ScreenProps<typeof CatalogRoutes.ProductData>) {
  const { modelNumber, productURN, brand } = route.params;
  // Without a urn the screen before didn't get an answer from the catalog, or not yet: this one asks again.
  const product = useGetProductDetails({ modelNumber: productURN ? undefined : modelNumber, isQuiet: true });
  // An empty urn counts as none, just as in the look-up above, which is asked by model number in
  // that case.
  const urn = productURN || product.urn;
  const attributes = useFamilyAttributes(urn, brand ?? product.brand);
  // Until there is a urn the attributes query is skipped and reports neither loading nor failure,
  // so the product look-up has to speak for the screen, and a retry repeats that look-up.
  const lookUp: LookUp = urn
    ? attributes
    : { isFetching: product.isLoading, isError: product.hasFailed, refetch: product.retry };
  const groups = attributeGroups(attributes.currentData, modelNumber);

  return (
    <Page isLoading={lookUp.isFetching}>
      <Text size="h2" face="bold" testID="title">
        {t('productData.title')}
      </Text>
      <Fact label={`${t('productData.model')} # `} value={modelNumber} style={styles.model} />
      {groups.map(({ title, details }) => (
        <Accordion key={title} title={title} expanded>
          <DetailsList details={details} />
        </Accordion>
      ))}
      {groups.length === 0 && <NothingFound lookUp={lookUp} text={t('productData.noDetails')} />}
    </Page>
  );
}

/**
 * Hooks can't be called conditionally, so both queries stand here and skipToken holds back the one
 * that doesn't fit. Without a urn neither is sent. Only the public one is told the brand.
 */
function useFamilyAttributes(product_urn = '', brand = '') {
  const isApproved = useIsApproved();
  const forDealers = useGetAuthCatalogProductFamilyAttributesQuery(
    product_urn && isApproved ? { product_urn } : skipToken,
  );
  const forEverybody = useGetPublicCatalogProductFamilyAttributesQuery(
    product_urn && !isApproved ? { product_urn, brand } : skipToken,
  );
  const { currentData, isFetching, isError, refetch } = isApproved ? forDealers : forEverybody;

  // The catalog refuses now and then, and so does a token that has just run out: one more try as a rule succeeds.
  const isRefused = !isFetching && Boolean(currentData?.error);
  // The urn whose extra try is already spent. Without it, a refusal that lasts would be asked
  // again without end.
  const repeatedFor = useRef<string>(undefined);
  // A refused answer notes the urn and asks again. If that is refused too, the effect runs once
  // more, finds the urn noted and stops. Another urn gets a try of its own.
  useEffect(() => {
    if (!isRefused || repeatedFor.current === product_urn) return;
    repeatedFor.current = product_urn;
    refetch();
  }, [isRefused, product_urn, refetch]);

  return { currentData, isFetching, isError, refetch };
}

const styles = StyleSheet.create({ model: { marginTop: 4, marginBottom: 16 } });
