import { featureConstants, isFeatureIncluded } from '@/core/configuration/features';
import { ThermostatRoutes as Routes } from '@/core/navigation/routes';

/** Where the tests lead, run or skipped. */
export const afterTesting = (isFromThermostatSummary: boolean) =>
  !isFromThermostatSummary && isFeatureIncluded(featureConstants.ELT_DEALER_LINK)
    ? Routes.DealerSelection
    : Routes.ThermostatSummary;
