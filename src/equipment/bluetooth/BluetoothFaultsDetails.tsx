import { StyleSheet, View } from 'react-native';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { SizeProps } from '@/ui/buttons/Button';
import { Icon } from '@/ui/Icon';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { ButtonWithLoader } from './ButtonWithLoader';
import {
  getBluetoothActiveFaultsSelector,
  getBluetoothHistoricalFaultsSelector,
  selectIsIndoorModule,
} from './bluetoothSelectors';
import { FaultHistory, FaultRows } from './FaultHistory';
import { useFlowName } from './headerControls';
import { loadFaults } from './readings/loadFaults';
import { RefreshErrorDialog } from './readings/RefreshErrorDialog';
import { useModuleRead } from './readings/useModuleRead';

async function updateFaults(serial: string) {
  await loadFaults(serial);
  logAnalyticsEvent(eventNames.updateFaults);
}

/** The faults that an outdoor unit has now, and those it has had. */
export function BluetoothFaultsDetails() {
  const active = useAppSelector(getBluetoothActiveFaultsSelector);
  const history = useAppSelector(getBluetoothHistoricalFaultsSelector);
  const isIndoor = useAppSelector(selectIsIndoorModule);
  const { isRunning, outcome, failure, read } = useModuleRead();
  useFlowName(t('bluetooth.faults.tabLabel.faults'));

  return (
    <Page ground="grey" contentStyle={styles.content}>
      <Text size="h2" face="bold">
        {t('bluetooth.faults.title')}
      </Text>

      {active.length > 0 ? (
        <View style={styles.card}>
          <View style={styles.head}>
            <View style={styles.count}>
              <Text size="p" face="medium" color="white">
                {active.length}
              </Text>
            </View>
            <Text size="h4" face="medium" color="primaryExtraDark" style={styles.title}>
              {t('bluetooth.faults.active', { count: active.length })}
            </Text>
            <ButtonWithLoader
              size={SizeProps.small}
              isLoading={isRunning}
              isLoaded={outcome === 'read'}
              onPress={() => read(updateFaults)}
            />
          </View>
          <FaultRows faults={active} hasLinks={!isIndoor} />
        </View>
      ) : (
        <NoFaults text={t('bluetooth.faults.noActive')} />
      )}
      {history.length > 0 ? <FaultHistory faults={history} /> : <NoFaults text={t('bluetooth.faults.noHistory')} />}
      <RefreshErrorDialog {...failure} />
    </Page>
  );
}

const NoFaults = ({ text }: { text: string }) => (
  <View style={styles.none}>
    <Icon name="CheckInCircle" color={colors.green} />
    <Text size="h4" face="medium">
      {text}
    </Text>
  </View>
);

const { colors } = theme;

const styles = StyleSheet.create({
  content: { gap: 12 },
  card: { ...theme.cardStyle, paddingHorizontal: 16 },
  head: { height: 64, flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1 },
  count: {
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.red,
  },
  none: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderRadius: theme.borderRadius,
    backgroundColor: colors.grey[150],
  },
});
