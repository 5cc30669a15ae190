/*
 * Offers a row that leads to the equipment test and guards the way there. A press checks
 * permissions, equipment and company, and a failed check is reported through onRefuse. What passes
 * goes on to a live connection, with a modal over the wait that can abandon it, and then to the
 * test's screen.
 */
import { useState } from 'react';
import { findEcobeeModel } from '@/catalog/models/findModel';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { featureConstants, isFeatureIncluded } from '@/core/configuration/features';
import { constants } from '@/core/constants';
import { OrbisRoutes } from '@/core/navigation/routes';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { overLiveConnection } from '@/server/connectedSystems/liveConnection';
import { getOrbisDataSharingInfoSelector } from '@/server/connectedSystems/selectors';
import { getUserCompanyTypeSelector } from '@/server/user/userSlice';
import { useTask } from '@/ui/helpers/useTask';
import { ConnectingModal } from '../../ConnectingModal';
import { FeatureRow } from './FeatureRow';
import type { BlockProps, Product } from './useProduct';

const canBeTested = ({ systemType, modelNo, hasPlc, isConnected }: Product) =>
  isFeatureIncluded(featureConstants.TEST_EQUIPMENT) &&
  systemType === constants.PRODUCT_TYPE.ECOBEE &&
  findEcobeeModel(modelNo) &&
  hasPlc &&
  isConnected;

/** The way into the remote test, which needs a live connection first. Once shown it stays. */
export function TestEquipmentEntry({ product, onRefuse }: BlockProps) {
  const navigation = useAppNavigation();
  const { viewStatus, viewConfig, editConfig } = useAppSelector(getOrbisDataSharingInfoSelector);
  const isDealer = useAppSelector(getUserCompanyTypeSelector) === constants.COMPANY_CODE.DCR;
  const connecting = useTask();
  const [isShown, setIsShown] = useState(false);
  // Set while rendering, so React renders again at once with the row in place. The test of isShown
  // keeps this from looping, and nothing sets the state back, so a dropped connection doesn't take
  // the row away.
  if (!isShown && canBeTested(product)) setIsShown(true);

  async function establishRapidMode() {
    // It ends in a minute unless the test's screen takes it over.
    const connect = () => overLiveConnection(product.serialNo, async () => true).catch(() => false);
    const isConnected = await connecting.run(connect);
    // Just a plain false is a failed attempt. A result that is neither true nor false ends here
    // without a message or a change of screen.
    if (isConnected === false) return onRefuse('noConnection');
    // The wait may outlast the user's stay, so a screen that has lost the focus doesn't navigate.
    if (isConnected && navigation.isFocused())
      navigation.navigate(OrbisRoutes.TestEquipment, { equipmentName: product.productName });
  }

  // The first check that fails decides the refusal. canBeTested already asks for hasPlc, so noPlc
  // comes up when the product changes after the row was first shown.
  function press() {
    logAnalyticsEvent(eventNames.testEquipment);
    if (!viewStatus || !viewConfig || !editConfig) onRefuse('notEnabled');
    else if (!product.hasPlc) onRefuse('noPlc');
    else if (!isDealer) onRefuse('dealersOnly');
    else void establishRapidMode();
  }

  if (!isShown) return null;
  return (
    <>
      <FeatureRow
        title={t('orbis.controlDetails.testEquipment')}
        icon="TestEquipment"
        isShared={viewStatus && editConfig}
        onPress={press}
      />
      <ConnectingModal isVisible={connecting.isRunning} onClose={connecting.abandon} />
    </>
  );
}
