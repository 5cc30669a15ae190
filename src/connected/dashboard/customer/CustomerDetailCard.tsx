/*
 * Draws one product of the selected system as a card, in one of two forms chosen by its type: a
 * wall control with its permissions and conditions, or a unit with its alerts and at most one
 * button. `wallControlContents` and `unitContents` work out from the record what the form has to
 * offer, and the store adds the status and what the homeowner allows. The buttons lead to the
 * details of the product's type or open the form that corrects a unit's numbers.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logEventData } from '@/core/analytics/events';
import { constants } from '@/core/constants';
import { navigate } from '@/core/navigation/navigate';
import { OrbisRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import type { ProductRecord } from '@/server/connectedSystems/customerQueries';
import {
  getOrbisDataSharingInfoSelector,
  getOrbisWallControlSelector,
  selectedConditions,
  selectedStatus,
} from '@/server/connectedSystems/selectors';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { Badge } from '@/ui/layout/Badge';
import { theme } from '@/ui/theme/theme';
import { BlockTitle, Card, Divider, Line } from '../../cardParts';
import { ConnectionBadge } from '../ConnectionBadge';
import { SystemsCard } from '../conditions/SystemsCard';
import { DemandResponse, useDemandResponse } from '../DemandResponse';
import { AlertsInfoCard } from '../faults/AlertsInfoCard';
import { userModeText } from '../userModeText';
import { CardHeader } from './CardHeader';
import { unitContents, wallControlContents } from './cardContents';
import { DataSharingStatus } from './DataSharingStatus';
import { UpdateModal } from './UpdateModal';

const { colors } = theme;

type Props = {
  /**
   * The card is memoized and compares its props by identity. A changed product has to arrive as a
   * new object to be drawn, and a callback created anew on each render of the parent would undo
   * the saving.
   */
  product: ProductRecord;
  /** Called when the cloud has taken a unit's corrected numbers. */
  onUpdateSnoModelno: () => void;
};

/** One product of the selected system. */
export const CustomerDetailCard = memo(({ product, onUpdateSnoModelno }: Props) => (
  <Card testID={`card ${product.type}`}>
    {product.type === constants.WALL_CONTROL_TYPE ? (
      <WallControl product={product} />
    ) : (
      <Unit product={product} onUpdateSnoModelno={onUpdateSnoModelno} />
    )}
  </Card>
));

function WallControl({ product }: { product: ProductRecord }) {
  const conditions = useAppSelector(selectedConditions);
  // `undefined` means that no status is known yet, and then there is no badge. Only a reported
  // true or false gets one.
  const isDisconnected = useAppSelector((state) => selectedStatus(state)?.isDisconnected);
  // `viewStatus` decides whether the conditions card is there at all. The list of permissions
  // doesn't depend on it: once there are conditions, refused permissions are listed along with the
  // granted ones.
  const allowed = useAppSelector(getOrbisDataSharingInfoSelector);
  // Without a result both the block and the divider after it are left out, so two dividers never
  // follow each other here.
  const demandResponse = useDemandResponse(product.systemType);
  const { showsUserMode, permissions } = wallControlContents(product);

  return (
    <>
      <CardHeader product={product}>
        {isDisconnected !== undefined && <ConnectionBadge isConnected={!isDisconnected} />}
      </CardHeader>
      {conditions && showsUserMode && conditions.userSetting ? (
        <Line label={t('orbis.customerDetails.userSetting')}>
          <Badge text={userModeText(conditions.userSetting)} />
        </Line>
      ) : null}
      {conditions && (
        <View>
          <BlockTitle title={t('orbis.customerDetails.dataSharing')} isMinor />
          <View style={styles.permissions}>
            {permissions.map((permission) => (
              <DataSharingStatus key={permission} permission={permission} status={allowed[permission]} />
            ))}
          </View>
        </View>
      )}
      <Divider />
      {demandResponse && (
        <>
          <DemandResponse {...demandResponse} isMinor />
          <Divider />
        </>
      )}
      {allowed.viewStatus && <SystemsCard isMinor />}
      <ViewButton type={product.type} />
    </>
  );
}

function Unit({ product, onUpdateSnoModelno }: Props) {
  // The form is mounted only while this is true, so each opening starts again from the numbers in
  // the record and not from an abandoned entry.
  const [isFormOpen, setIsFormOpen] = useState(false);
  // Alerts need two consents: this one from the homeowner and `showsAlerts` from the unit's
  // contents.
  const { viewStatus } = useAppSelector(getOrbisDataSharingInfoSelector);
  // A single `action` stands for the button, so a unit can't offer both: 'view' and 'quietView'
  // lead to the details, the latter in a paler look, 'update' opens the form, and 'none' gives no
  // button. The wall control's model number is needed besides the product to decide this.
  const { isForeign, showsAlerts, action } = unitContents(product, useAppSelector(getOrbisWallControlSelector).modelNo);
  const { type, modelNo, serialNo } = product;
  // Serves both as the button's label and as the event that is logged at a tap.
  const update = t('orbis.customerDetails.update');

  return (
    <>
      <CardHeader product={product} />
      {isForeign && <ForeignBadge hasNumbers={Boolean(modelNo || serialNo)} />}
      {action !== 'update' && action !== 'none' && <Divider />}
      {viewStatus && showsAlerts && <AlertsInfoCard type={type} compact isMinor />}
      {(action === 'view' || action === 'quietView') && <ViewButton type={type} isQuiet={action === 'quietView'} />}
      {action === 'update' && (
        <Button
          label={update}
          type={ButtonType.secondary}
          fullWidth
          accessibilityLabel={t('orbis.a11y.updateLabel')}
          accessibilityHint={t('orbis.a11y.updateHint')}
          onPress={() => {
            setIsFormOpen(true);
            logEventData(update);
          }}
        />
      )}
      {isFormOpen && (
        <UpdateModal
          type={type}
          modelNumber={modelNo ?? ''}
          serialNumber={serialNo ?? ''}
          onCancel={() => setIsFormOpen(false)}
          onUpdate={() => {
            // Cancelling just closes the form; this way out also tells the parent that the numbers
            // have changed.
            onUpdateSnoModelno();
            setIsFormOpen(false);
          }}
        />
      )}
    </>
  );
}

/**
 * A unit with a model or serial number gets a grey badge. With neither, the badge is light red and
 * its text says that nothing was detected.
 */
const ForeignBadge = ({ hasNumbers }: { hasNumbers: boolean }) => (
  <Badge
    text={t(`orbis.emptyState.${hasNumbers ? 'noLumiveraEquipment' : 'noLumiveraEquipmentDetected'}`).toUpperCase()}
    backgroundColor={hasNumbers ? colors.lightGrey : colors.lightRed}
    style={styles.foreign}
  />
);

const ViewButton = ({ type, isQuiet }: { type: string; isQuiet?: boolean }) => (
  <Button
    label={t('orbis.customerDetails.view')}
    type={isQuiet ? ButtonType.secondary : ButtonType.primary}
    style={isQuiet && styles.quiet}
    fullWidth
    accessibilityLabel={t('orbis.a11y.viewAllLabel')}
    accessibilityHint={t('orbis.a11y.viewAllLabel')}
    onPress={() => {
      // Only the type is handed over, not the record, so the details screen has to get the
      // product's data by itself.
      navigate(OrbisRoutes.ControlDetails, { type });
      logEventData(type);
    }}
  />
);

/**
 * The permissions are 44 high to be easy to tap, far more than their text needs; the negative
 * margin takes back part of the empty space below them.
 */
const styles = StyleSheet.create({
  permissions: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, marginBottom: -8 },
  foreign: { alignSelf: 'flex-start', minWidth: '85%' },
  quiet: { backgroundColor: colors.lightBlue },
});
