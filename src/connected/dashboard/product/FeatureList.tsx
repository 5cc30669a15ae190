/*
 * Draws a row for each feature that featuresOf names for this product. A feature the customer
 * doesn't share keeps its row, but pressing it reports a refusal instead of navigating.
 */
import { logEventData } from '@/core/analytics/events';
import { featureConstants, isFeatureIncluded } from '@/core/configuration/features';
import { constants } from '@/core/constants';
import { navigate } from '@/core/navigation/navigate';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { getOrbisDataSharingInfoSelector, selectedStatus, selectedVppInfo } from '@/server/connectedSystems/selectors';
import { isStatus } from '../DemandResponse';
import { FeatureRow } from './FeatureRow';
import { destinationOf, featuresOf, isAllowed } from './featureLists';
import type { BlockProps } from './useProduct';

export function FeatureList({ product: { type, systemType, productName }, onRefuse }: BlockProps) {
  const allowed = useAppSelector(getOrbisDataSharingInfoSelector);
  const eligibility = useAppSelector(selectedVppInfo)?.vppEligibility;
  // Both must hold: the app includes the program and the customer is enrolled in it.
  const isEnrolled =
    isFeatureIncluded(featureConstants.HEMS_VPP) && isStatus(eligibility, constants.DEMAND_RESPONSE.ENROLLED);
  // Without a status, or while disconnected, there are no reports to offer.
  const hasReports = useAppSelector((state) => {
    const status = selectedStatus(state);
    return Boolean(status?.isRuntimeReportEnabled && !status.isDisconnected);
  });

  return featuresOf({ type, systemType, isEnrolled, hasReports }).map((feature) => {
    const title = t(`orbis.controlDetails.${feature.text}`);
    const isShared = isAllowed(feature, allowed);
    // The press is logged before the permission is looked at, so refused presses count too.
    const open = () => {
      logEventData(title);
      if (isShared) navigate(...destinationOf(feature, type, productName));
      else onRefuse('notEnabled');
    };
    return <FeatureRow key={feature.id} title={title} icon={feature.icon} isShared={isShared} onPress={open} />;
  });
}
