/*
 * Lays out the dashboard of the product whose type the route names, as a stack of blocks fed from
 * one `useProduct` result. Whether the product is a wall control, its system type and its model
 * number decide which of the optional blocks appear. The blocks share one piece of state: a
 * refusal that a block reports through `onRefuse` and that the dialogs at the end show until it is
 * closed.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ProductInfo } from '@/catalog/ProductInfo';
import { constants } from '@/core/constants';
import type { ScreenProps } from '@/core/navigation/mainStack';
import type { OrbisRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { selectedConditions } from '@/server/connectedSystems/selectors';
import { Background } from '@/ui/layout/Background';
import { Page } from '@/ui/layout/Page';
import { Toast } from '@/ui/layout/Toast';
import { Card } from '../cardParts';
import { DemandResponse, useDemandResponse } from './DemandResponse';
import { ConditionsBlock } from './product/ConditionsBlock';
import { DashboardDialogs, type Refusal } from './product/DashboardDialogs';
import { FaultsBlock } from './product/FaultsBlock';
import { FeatureList } from './product/FeatureList';
import { ProductHeader } from './product/ProductHeader';
import { TestEquipmentEntry } from './product/TestEquipmentEntry';
import { UserSettings } from './product/UserSettings';
import { useProduct } from './product/useProduct';
import { useRefreshSystem } from './useRefreshSystem';

/** The dashboard of one product. It shows what the customer's screen beneath it has loaded. */
export function ControlDetails({ route }: ScreenProps<typeof OrbisRoutes.ControlDetails>) {
  const product = useProduct(route.params.type);
  const { type, systemType, isWallControl, productName, modelNo, serialNo, firmware } = product;
  const userSetting = useAppSelector((state) => selectedConditions(state)?.userSetting);
  // Called for each product, since a hook can't stand behind a condition; the test for a wall
  // control follows in the markup. When undefined, the whole card is left out, not just its
  // content.
  const demandResponse = useDemandResponse(systemType);
  const { refreshing, success } = useRefreshSystem();
  const [refusal, setRefusal] = useState<Refusal>();
  // Spread into the blocks that may refuse an action. They all set the same state, so a later
  // refusal replaces the one before.
  const block = { product, onRefuse: setRefusal };

  // The page's key holds type and serial number: for another product React builds the page afresh,
  // and no block carries its state over. The toast stands beside the page and is not touched by
  // that.
  return (
    <>
      <Page
        key={`${type} ${serialNo}`}
        ground={<Background yPosition={0.34} />}
        isLoading={refreshing}
        contentStyle={styles.page}
      >
        <ProductHeader product={product} />
        <TestEquipmentEntry {...block} />
        <UserSettings firmware={firmware} type={type} settings={userSetting} />
        {isWallControl && demandResponse && (
          <Card>
            <DemandResponse {...demandResponse} />
          </Card>
        )}
        {isWallControl && <ConditionsBlock {...block} />}
        {systemType !== constants.PRODUCT_TYPE.VELMORA_ELT && <FaultsBlock {...block} />}
        <FeatureList {...block} />
        {modelNo ? (
          <ProductInfo modelNumber={modelNo} productName={productName} serialNumber={serialNo} type={type} />
        ) : null}
        <DashboardDialogs refusal={refusal} onClose={() => setRefusal(undefined)} />
      </Page>
      {success && <Toast text={t('orbis.customerDetails.saveMessage')} />}
    </>
  );
}

const styles = StyleSheet.create({ page: { gap: 12 } });
