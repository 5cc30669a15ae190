/*
 * Shows the warranty overview of a unit and links to its details, contract and service history.
 * The overview rows come from the entitlement answer, and the links stand inside the frame, so
 * they too appear only once that answer is there.
 */
import { StyleSheet } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { CatalogRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { DetailsList } from '@/ui/layout/DetailsList';
import { ListItem } from '@/ui/layout/ListItem';
import { useEntitlement } from './useEntitlement';
import { WarrantyCard, WarrantyPage } from './WarrantyPage';
import { overviewRows } from './warrantyRecord';

export function WarrantyScreen({ navigation, route }: ScreenProps<typeof CatalogRoutes.Warranty>) {
  const lookUp = useEntitlement(route.params.serialNumber);
  // `as const` keeps each pair a tuple with its exact route name, which `navigate` needs for its
  // type check. The route's own parameters are passed on whole, so the next screen looks up the
  // same serial number.
  const links = [
    [t('warranty_details.heading'), CatalogRoutes.WarrantyDetails],
    [t('warranty_serviceContract.heading'), CatalogRoutes.WarrantyServiceContract],
    [t('warranty_serviceHistory.heading'), CatalogRoutes.WarrantyServiceHistory],
  ] as const;

  return (
    <WarrantyPage heading={t('warranty_overview.heading')} lookUp={lookUp}>
      <WarrantyCard>
        <DetailsList details={overviewRows(lookUp.currentData)} />
      </WarrantyCard>
      {links.map(([title, screen]) => (
        <ListItem
          key={screen}
          title={title}
          style={styles.link}
          onPress={() => navigation.navigate(screen, route.params)}
        />
      ))}
    </WarrantyPage>
  );
}

const styles = StyleSheet.create({ link: { marginBottom: 8, paddingLeft: 16 } });
