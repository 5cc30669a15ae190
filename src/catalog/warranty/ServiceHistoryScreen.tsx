/*
 * Lists the service claims of a unit, one card for each. The claims come from a query of their
 * own, not from the entitlement answer that the neighbouring screens share.
 */
import { skipToken } from '@reduxjs/toolkit/query/react';
import type { ScreenProps } from '@/core/navigation/mainStack';
import type { CatalogRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { useWarrantyLookupQuery } from '@/server/rest/warrantyApi';
import { DetailsList } from '@/ui/layout/DetailsList';
import { WarrantyCard, WarrantyPage } from './WarrantyPage';
import { claims } from './warrantyRecord';

export function ServiceHistoryScreen({ route }: ScreenProps<typeof CatalogRoutes.WarrantyServiceHistory>) {
  // An empty serial number skips the request. `claims` then turns the missing data into an empty
  // list, and the frame shows its notice instead of cards.
  const lookUp = useWarrantyLookupQuery(route.params.serialNumber || skipToken);
  const cards = claims(lookUp.currentData);

  return (
    <WarrantyPage heading={t('warranty_serviceHistory.heading')} lookUp={lookUp} isEmpty={cards.length === 0}>
      {cards.map(({ title, rows }, place) => (
        <WarrantyCard key={place} title={title}>
          <DetailsList details={rows} />
        </WarrantyCard>
      ))}
    </WarrantyPage>
  );
}
