/*
 * Shows the present and the past faults from the store, and lets the user read them again. A
 * refresh runs `loadFaults` through `useModuleRead`, and the page then redraws from the selectors,
 * not from a returned value. A list that is missing is treated differently from one that is empty:
 * the first offers a retry, the second says that there are no faults.
 */
import { StyleSheet, View } from 'react-native';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { useAppSelector } from '@/core/store/hooks';
import { getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { SizeProps } from '@/ui/buttons/Button';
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
import { ListNote } from './readings/ListNote';
import { loadFaults } from './readings/loadFaults';
import { RefreshErrorDialog } from './readings/RefreshErrorDialog';
import { useModuleRead } from './readings/useModuleRead';

/**
 * The names are also keys of the `bluetooth` state, where `updateFaults` looks the list up.
 */
type FaultList = 'activeFaults' | 'historicalFaults';

/** `wanted` is the list that the button stands beside. A unit may lack the other one. */
const updateFaults = (wanted: FaultList) => async (serial: string) => {
  // Must be awaited before the check below, which judges the result by what is in the store.
  await loadFaults(serial);
  // An empty list passes, since `[]` is truthy: having no faults is a valid answer. Only a missing
  // list throws, and then the update isn't logged.
  if (!getState().bluetooth[wanted]) throw new Error(`The unit has refused its ${wanted} again`);
  logAnalyticsEvent(eventNames.updateFaults);
};

/** The faults that an outdoor unit has now, and those it has had. */
export function BluetoothFaultsDetails() {
  const active = useAppSelector(getBluetoothActiveFaultsSelector);
  const history = useAppSelector(getBluetoothHistoricalFaultsSelector);
  const isIndoor = useAppSelector(selectIsIndoorModule);
  // One read for the whole page, so all refresh buttons show the same progress, whichever was
  // pressed.
  const { isRunning, outcome, failure, read } = useModuleRead();
  useFlowName(t('bluetooth.faults.tabLabel.faults'));

  // Builds the button for the list it stands beside. The choice of `wanted` decides only which
  // missing list counts as a failure, as the same load runs either way.
  const refreshButton = (wanted: FaultList) => (
    <ButtonWithLoader
      size={SizeProps.small}
      isLoading={isRunning}
      isLoaded={outcome === 'read'}
      onPress={() => read(updateFaults(wanted))}
    />
  );

  // Each list has three cases. With `active` as `[]` and `history` undefined, the page says that
  // there are no active faults, and offers a retry for the history alone. The comparison `length >
  // 0` is needed, because a bare `length` of 0 would be rendered as a number outside a `Text`,
  // which React Native refuses. The fixed `count: 2` picks the plural, "Active Faults", where no
  // number is known.
  return (
    <Page ground="grey" contentStyle={styles.content}>
      <Text size="h2" face="bold">
        {t('bluetooth.faults.title')}
      </Text>

      {!active && (
        <ListNote
          text={t('nfc.notRead', { section: t('bluetooth.faults.active', { count: 2 }) })}
          retry={refreshButton('activeFaults')}
        />
      )}
      {active && active.length > 0 && (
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
            {refreshButton('activeFaults')}
          </View>
          <FaultRows faults={active} hasLinks={!isIndoor} />
        </View>
      )}
      {active?.length === 0 && <ListNote text={t('bluetooth.faults.noActive')} />}

      {!history && (
        <ListNote
          text={t('nfc.notRead', { section: t('bluetooth.faults.history') })}
          retry={refreshButton('historicalFaults')}
        />
      )}
      {history && history.length > 0 && <FaultHistory faults={history} />}
      {history?.length === 0 && <ListNote text={t('bluetooth.faults.noHistory')} />}
      <RefreshErrorDialog {...failure} />
    </Page>
  );
}

const { colors } = theme;

/**
 * `title` takes the free width and so pushes the refresh button to the right edge. `count` is a
 * circle because its radius is half its side: 10 of 20.
 */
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
});
