/*
 * Shows a product's faults under a badge with their number. The caller has already filtered and
 * sorted them; this card only cuts the list to the limit and hands each remaining alert to Fault.
 * Unless compact, it also tells when the system last reported, and for an ecobee system it offers
 * a refresh and warns when the connection is lost.
 */
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import type { AlertRecord } from '@/server/connectedSystems/customerQueries';
import { getOrbisWallControlSelector, selectedStatus } from '@/server/connectedSystems/selectors';
import { useGetSystemTypes } from '@/server/connectedSystems/systemTypes';
import { useGetAlerts } from '@/server/connectedSystems/useConnectedSystemData';
import { Button, SizeProps } from '@/ui/buttons/Button';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { BlockTitle, WarningLine } from '../../cardParts';
import { lastUpdateLabel } from '../../lastUpdate';
import { useRefreshSystem } from '../useRefreshSystem';
import { Fault } from './Fault';

/**
 * The badge counts all the faults, while limit cuts only the rows: with 5 faults and a limit of 2
 * it reads 5 above two rows. An empty list is possible, when no fault has the severity asked for,
 * and gives 0 without rows.
 */
type Props = { faults: AlertRecord[]; type: string; compact: boolean; limit: number };

/** Faults under their count. */
export function FaultCard({ faults, type, compact, limit }: Props) {
  // The kind comes from the selected wall control, not from the product whose faults are listed.
  const { isEcobee, isEcobeeNI } = useGetSystemTypes(useAppSelector(getOrbisWallControlSelector).systemType);
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <View style={styles.count} testID="faultCount">
          <Text size="h5" face="bold" color="white">
            {faults.length}
          </Text>
        </View>
        <View style={styles.title}>
          <BlockTitle title={t('orbis.customerDetails.recentFaults')}>
            {!compact && isEcobee && <RefreshButton />}
          </BlockTitle>
        </View>
      </View>
      {!compact && <LastReport isEcobee={isEcobee} />}
      {faults.slice(0, limit).map((alert, index) => (
        <Fault key={index} alert={alert} type={type} isFull={!compact} isEcobeeNI={isEcobeeNI} />
      ))}
    </View>
  );
}

/**
 * A component of its own, so that its hooks run only where the button is drawn.
 */
function RefreshButton() {
  const { refreshing, handleRefresh } = useRefreshSystem();
  // Busy while the alerts load for whatever reason, not just after a press, which keeps a second
  // refresh from starting meanwhile.
  const loading = useGetAlerts().alertsLoading || refreshing;
  // Without a status this is undefined, and the button stays enabled.
  const isDisconnected = useAppSelector(selectedStatus)?.isDisconnected;
  return (
    <Button
      label={t('bluetooth.faults.refreshBtn')}
      size={SizeProps.small}
      loading={loading}
      disabled={loading || isDisconnected}
      onPress={handleRefresh}
    />
  );
}

function LastReport({ isEcobee }: { isEcobee: boolean }) {
  const status = useAppSelector(selectedStatus);
  // If no label can be made from the report's time, the bare caption stands there with nothing
  // after it.
  return (
    <>
      <Text size="p" color="secondaryDark">
        {lastUpdateLabel(status?.dateTime) || `${t('configuration.lastUpdate')}: `}
      </Text>
      {isEcobee && status?.isDisconnected && <WarningLine text={t('orbis.faults.deviceConnectError')} />}
    </>
  );
}

/**
 * A single digit sits in a circle of 24 by 24; a longer count stretches it sideways into a pill.
 */
const styles = StyleSheet.create({
  card: { gap: 12 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1 },
  count: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 24,
    height: 24,
    paddingHorizontal: 6,
    borderRadius: 12,
    backgroundColor: theme.colors.red,
  },
});
