/*
 * Shows the service contract of a unit as one card of labelled rows, built from the entitlement
 * answer for the serial number in the route. No `isEmpty` is passed, so an answer without a
 * contract section still puts up the card, with rows whose values are undefined.
 */
import type { ScreenProps } from '@/core/navigation/mainStack';
import type { CatalogRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { DetailsList } from '@/ui/layout/DetailsList';
import { useEntitlement } from './useEntitlement';
import { WarrantyCard, WarrantyPage } from './WarrantyPage';
import { contractRows } from './warrantyRecord';

export function ServiceContractScreen({ route }: ScreenProps<typeof CatalogRoutes.WarrantyServiceContract>) {
  const lookUp = useEntitlement(route.params.serialNumber);

  return (
    <WarrantyPage heading={t('warranty_serviceContract.heading')} lookUp={lookUp}>
      <WarrantyCard>
        <DetailsList details={contractRows(lookUp.currentData)} />
      </WarrantyCard>
    </WarrantyPage>
  );
}
