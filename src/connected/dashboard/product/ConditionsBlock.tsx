/*
 * Shows the system's conditions with a button to its configuration, within what the customer
 * shares. Without viewStatus a locked row takes the place of the card, and pressing it reports the
 * refusal to the parent.
 */
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent, logEventData } from '@/core/analytics/events';
import { navigate } from '@/core/navigation/navigate';
import { OrbisRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { getOrbisDataSharingInfoSelector, selectedConditions } from '@/server/connectedSystems/selectors';
import { useGetSystemTypes } from '@/server/connectedSystems/systemTypes';
import { Button } from '@/ui/buttons/Button';
import { Card } from '../../cardParts';
import { SystemsCard } from '../conditions/SystemsCard';
import { FeatureRow } from './FeatureRow';
import type { BlockProps } from './useProduct';

/** What the house is like, with the way to its schedules. */
export function ConditionsBlock({ product: { type, systemType, productName }, onRefuse }: BlockProps) {
  const { viewStatus, viewConfig } = useAppSelector(getOrbisDataSharingInfoSelector);
  // Reduced to a yes or no inside the selector, so new readings alone don't draw this block again.
  const hasConditions = useAppSelector((state) => Boolean(selectedConditions(state)));
  const { isSolvane, isELT } = useGetSystemTypes(systemType);
  // A Solvane system offers its details even without viewConfig; an ELT one needs that permission
  // too.
  const hasDetails = isSolvane || (isELT && viewConfig);
  const label = t('orbis.controlDetails.viewSystemConfiguration');

  function refuse() {
    logAnalyticsEvent(eventNames.systemConditions);
    // The reason is a key of the dialogs in DashboardDialogs, which picks the texts by it.
    onRefuse('notEnabled');
  }

  function showDetails() {
    logEventData(label);
    const params = { type, equipmentName: productName };
    navigate(isELT ? OrbisRoutes.SystemConditionVelmoraELT : OrbisRoutes.SystemCondition, params);
  }

  if (!viewStatus) {
    const title = t('orbis.customerDetails.systemConditions');
    return <FeatureRow title={title} icon="Thermostat" isShared={false} onPress={refuse} />;
  }
  // With a details button the card is drawn even if no conditions have arrived.
  if (!hasConditions && !hasDetails) return null;
  return (
    <Card>
      <SystemsCard />
      {hasDetails && <Button label={label} onPress={showDetails} fullWidth contentStyle={{ paddingHorizontal: 12 }} />}
    </Card>
  );
}
