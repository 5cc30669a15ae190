/*
 * Lists the covered components of a unit, each as an accordion that starts expanded. The rows come
 * from the shared entitlement answer, looked up by the serial number in the route.
 */
import type { ScreenProps } from '@/core/navigation/mainStack';
import type { CatalogRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { Accordion } from '@/ui/layout/Accordion';
import { DetailsList } from '@/ui/layout/DetailsList';
import { useEntitlement } from './useEntitlement';
import { WarrantyPage } from './WarrantyPage';
import { coveredComponents } from './warrantyRecord';

export function WarrantyDetailsScreen({ route }: ScreenProps<typeof CatalogRoutes.WarrantyDetails>) {
  const lookUp = useEntitlement(route.params.serialNumber);
  // Without an answer this is an empty list, not undefined, so its length can be read straight
  // away. An answer that holds no components also leads to the notice.
  const components = coveredComponents(lookUp.currentData);

  return (
    <WarrantyPage heading={t('warranty_details.heading')} lookUp={lookUp} isEmpty={components.length === 0}>
      {components.map(({ title, rows }, place) => (
        <Accordion key={place} title={title} expanded>
          <DetailsList details={rows} />
        </Accordion>
      ))}
    </WarrantyPage>
  );
}
