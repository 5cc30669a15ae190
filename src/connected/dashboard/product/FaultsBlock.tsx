/*
 * Shows a product's newest faults in compact form and leads to the full list. Without viewStatus a
 * locked row stands there instead, and pressing it passes the refusal to the parent.
 */
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { constants } from '@/core/constants';
import { navigate } from '@/core/navigation/navigate';
import { OrbisRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { getOrbisDataSharingInfoSelector, selectedAlerts } from '@/server/connectedSystems/selectors';
import { Button } from '@/ui/buttons/Button';
import { Card } from '../../cardParts';
import { AlertsInfoCard } from '../faults/AlertsInfoCard';
import { isActive } from '../faults/faultRows';
import { FeatureRow } from './FeatureRow';
import type { BlockProps } from './useProduct';

/** The newest faults, with the way to all of them. */
export function FaultsBlock({ product: { type, systemType, productName, modelNo, serialNo }, onRefuse }: BlockProps) {
  const { viewStatus } = useAppSelector(getOrbisDataSharingInfoSelector);
  // The unfiltered alerts of this product. They decide whether the button appears and give the
  // active count, while AlertsInfoCard selects its own rows.
  const alerts = useAppSelector(selectedAlerts(type)) ?? [];

  function refuse() {
    logAnalyticsEvent(eventNames.faults);
    onRefuse('notEnabled');
  }

  function showFaultsList() {
    logAnalyticsEvent(eventNames.viewAllFaults);
    const params = { type, equipmentName: productName, modelNo, serialNo };
    // Only an ecobee system goes by way of the categories, which get the number of active faults.
    // Of 5 alerts, 3 marked 'true', one 'false' and one unmarked, activeCount is 3.
    if (systemType !== constants.PRODUCT_TYPE.ECOBEE) navigate(OrbisRoutes.FaultsList, params);
    else navigate(OrbisRoutes.FaultsCategory, { ...params, activeCount: alerts.filter(isActive).length });
  }

  if (!viewStatus) {
    return <FeatureRow title={t('orbis.controlDetails.faults')} icon="Faults" isShared={false} onPress={refuse} />;
  }
  return (
    <Card>
      <AlertsInfoCard type={type} compact />
      {alerts.length > 0 && <Button label={t('orbis.controlDetails.viewAll')} onPress={showFaultsList} fullWidth />}
    </Card>
  );
}
