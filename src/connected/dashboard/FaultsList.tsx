/*
 * Lists the faults of one product under its name, with a choice of severity and, for anything but
 * a wall control, a row that leads to its parts. The number of stored alerts goes into
 * `useRowsToDraw`, which gives back a row limit for the card and the scroll props for the page, so
 * both have to come from the same call. The card also gets the chosen severity and the category
 * that came with the route.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useGetProductDetails } from '@/catalog/product/useGetProductDetails';
import { constants } from '@/core/constants';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { navigate } from '@/core/navigation/navigate';
import { CatalogRoutes, type OrbisRoutes, type RouteParams } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { selectedAlerts } from '@/server/connectedSystems/selectors';
import { useGetAlerts } from '@/server/connectedSystems/useConnectedSystemData';
import { useRowsToDraw } from '@/ui/helpers/useRowsToDraw';
import { Icon } from '@/ui/Icon';
import { Select } from '@/ui/inputs/Select';
import { Background } from '@/ui/layout/Background';
import { ListItem } from '@/ui/layout/ListItem';
import { Page } from '@/ui/layout/Page';
import { Toast } from '@/ui/layout/Toast';
import { Text } from '@/ui/Text';
import { Card } from '../cardParts';
import { AlertsInfoCard } from './faults/AlertsInfoCard';
import { useRefreshSystem } from './useRefreshSystem';

const texts = 'orbis.faults.select';
/**
 * Both label and value of the first option, and the mark for "no filter": the card gets
 * `undefined` in its place, never this text.
 */
const showAll = t(`${texts}.showAll`);

/**
 * The label is what the user reads, the value what goes to the card as `severityType`. They have
 * separate text keys, so a label can be reworded without touching the filter.
 */
const severities = [
  { label: showAll, value: showAll },
  { label: t(`${texts}.critical`), value: t(`${texts}.critical_Value`) },
  { label: t(`${texts}.moderate`), value: t(`${texts}.moderate_Value`) },
  { label: t(`${texts}.information`), value: t(`${texts}.informational_Value`) },
];

/** All faults of one product: a screen of its own, or a tab of `FaultsCategory`. */
export function FaultsList({ route: { params } }: ScreenProps<typeof OrbisRoutes.FaultsList>) {
  const [severity, setSeverity] = useState(showAll);
  // Counted by product type alone, whatever severity or category is chosen, and 0 while no alerts
  // are stored.
  const { limit, scrollProps } = useRowsToDraw(useAppSelector(selectedAlerts(params.type))?.length ?? 0);
  const { alertsLoading } = useGetAlerts();
  // Used for its outcome alone: while `success` holds, the toast is shown beside the page.
  const { success } = useRefreshSystem();

  return (
    <>
      <Page
        ground={<Background yPosition={0.35} />}
        isLoading={alertsLoading}
        contentStyle={styles.page}
        scrollProps={scrollProps}
      >
        <Text role="heading" size="h2" face="bold">
          {params.equipmentName || t('orbis.emptyState.emptyBusinessUnit')}
        </Text>
        {params.type !== constants.WALL_CONTROL_TYPE && <PartsRow {...params} />}
        <Select
          selectList={severities}
          selected={severity}
          onChange={setSeverity}
          accessibilityLabel={t('orbis.a11y.severityLabel')}
        />
        <Card>
          <AlertsInfoCard
            type={params.type}
            limit={limit}
            faultsCategory={params.faultsCategory}
            severityType={severity === showAll ? undefined : severity}
          />
        </Card>
      </Page>
      {success && <Toast text={t('orbis.customerDetails.faultRefreshMessage')} />}
    </>
  );
}

function PartsRow({ equipmentName, modelNo, serialNo }: RouteParams[typeof OrbisRoutes.FaultsList]) {
  const { discreetNo } = useGetProductDetails({ serialNumber: serialNo, modelNumber: modelNo, isQuiet: true });
  // `discreetNo` takes the place of the reported model number as soon as the details have it.
  // Until then, or if there is none, the reported number is used, so the row can be tapped at
  // once.
  const unit = { modelNumber: discreetNo ?? modelNo, productName: equipmentName, serialNumber: serialNo };
  return (
    <ListItem
      title={t('orbis.productInfo.viewParts')}
      icon={<Icon name="Parts" size={28} />}
      onPress={() => navigate(CatalogRoutes.Parts, unit)}
    />
  );
}

const styles = StyleSheet.create({ page: { gap: 12 } });
