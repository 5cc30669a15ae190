/*
 * Offers what can be done with the connected module, with different cards for an indoor and an
 * outdoor one. The outdoor cards open the tabs of one screen at once. The indoor cards for
 * installer setup and diagnostics first start a session and read the whole board, and they
 * navigate only when the section they need has arrived. One `useModuleRead` serves the page's
 * loading state, the furnace cards and the error dialog.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent, logEventData } from '@/core/analytics/events';
import { BluetoothRoutes, NFCRoutes } from '@/core/navigation/routes';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useAppSelector } from '@/core/store/hooks';
import { dispatch, getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { Icon } from '@/ui/Icon';
import { Background } from '@/ui/layout/Background';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { getNfcIsConnectDisabledSelector } from '../board/boardSelectors';
import { ConnectMenuCard } from '../board/ConnectMenuCard';
import { startBoardFlow } from '../board/nfcSlice';
import {
  getBluetoothActiveFaultsSelector,
  getBluetoothFirmwareBadgeCountSelector,
  selectIsIndoorModule,
} from './bluetoothSelectors';
import { useBackKeyToDisconnect } from './headerControls';
import { fullReadDeluxeSystemInfoData } from './indoorBoard/readDeluxeBoard';
import { RefreshErrorDialog } from './readings/RefreshErrorDialog';
import { useModuleRead } from './readings/useModuleRead';
import { TRModule2 } from './transport/TRModule2';

/** The first screen of a session with a module. The session doesn't outlive it. */
export function BluetoothConnectMenu() {
  const isIndoor = useAppSelector(selectIsIndoorModule);
  // Called here and handed down, because a second call in `FurnaceCards` would have a state of its
  // own that the page and the dialog couldn't see.
  const reading = useModuleRead();
  useBackKeyToDisconnect();
  // The effect only returns a cleanup, and its empty list ties that to unmounting. A screen opened
  // on top while this one stays mounted therefore keeps the session.
  useEffect(() => () => void TRModule2.closeSession(), []);

  return (
    <Page ground={<Background />} top={<Connected />} isLoading={reading.isRunning} contentStyle={styles.content}>
      {isIndoor ? <FurnaceCards {...reading} /> : <OutdoorUnitCards />}
      <RefreshErrorDialog {...reading.failure} />
    </Page>
  );
}

const Connected = () => (
  <View style={styles.connected}>
    <Icon name="Bluetooth" size={20} />
    <Text size="h4" face="medium" color="primary">
      {t('bluetooth.toast.connected')}
    </Text>
  </View>
);

function OutdoorUnitCards() {
  const navigation = useAppNavigation();
  // `undefined` when there is no list of faults, which differs from the 0 of an empty one.
  const faults = useAppSelector(getBluetoothActiveFaultsSelector)?.length;
  const updates = useAppSelector(getBluetoothFirmwareBadgeCountSelector);
  const cards = [
    { tab: 'faults', icon: 'Faults', badge: faults },
    { tab: 'system', icon: 'System' },
    { tab: 'firmware', icon: 'Firmware', badge: updates },
  ] as const;

  // `name` is the translated label of the tab, not its key. The serial and model number are taken
  // from the store at the moment of the press, so the cards needn't render again when these
  // change.
  const open = (name: string) => {
    const { equipmentSerialNumber: serialNumber, modelNumber } = getState().bluetooth;
    navigation.navigate(BluetoothRoutes.FaultsScreen, { serialNumber, modelNumber, name });
  };

  // `tab` is taken out of the spread, as it serves only for the key and the texts.
  return cards.map(({ tab, ...card }) => (
    <ConnectMenuCard
      key={tab}
      {...card}
      title={t(`bluetooth.connectMenu.${tab}`)}
      onPress={() => open(t(`bluetooth.faults.tabLabel.${tab}`))}
    />
  ));
}

/** `section` is what a flow can't do without. */
const boardFlows = [
  {
    flow: t('bluetooth.connectMenu.installer'),
    icon: 'InstallerSetup',
    route: NFCRoutes.InstallerSetup,
    section: 'installerSettings',
  },
  {
    flow: t('bluetooth.connectMenu.diagnostics'),
    icon: 'Diagnostics',
    route: NFCRoutes.Diagnostics,
    section: 'diagnostics',
  },
] as const;

/**
 * The cards of an indoor module. They are locked together during a read or a write, so that a
 * second press can't start another exchange with the same board.
 */
function FurnaceCards({ isRunning, read }: ReturnType<typeof useModuleRead>) {
  const navigation = useAppNavigation();
  const updates = useAppSelector(getBluetoothFirmwareBadgeCountSelector);
  // A write goes on when its screen is left.
  const isBusy = useAppSelector(getNfcIsConnectDisabledSelector) || isRunning;

  // Everything runs inside `read`, which supplies the serial number. The flow is started before
  // the session and the board read, and navigation comes last, so the next screen opens on data
  // that is already in the store.
  const readThenNavigate = ({ flow, route, section }: (typeof boardFlows)[number]) =>
    read(async (serial) => {
      logEventData(flow);
      dispatch(startBoardFlow({ flow, radio: 'indoorModule' }));
      await TRModule2.startSession(serial, 'indoorBluetoothModule');
      await fullReadDeluxeSystemInfoData(serial);
      // Asks the store afresh, since the read has just filled it. If the board answers but leaves
      // out its diagnostics, a press on Diagnostics ends here: the throw skips both
      // `stopDiscovery` and `navigate`, and the menu stays.
      if (!getState().nfc.readable?.[section]) throw new Error(`The board has refused its ${section}`);
      TRModule2.stopDiscovery();
      navigation.navigate(route);
    });

  // Needs no board read beforehand, unlike the two flows above.
  const openFirmware = () => {
    logAnalyticsEvent(eventNames.systemSelected);
    navigation.navigate(BluetoothRoutes.Firmware);
  };

  return (
    <>
      {boardFlows.map((card) => (
        <ConnectMenuCard
          key={card.flow}
          title={card.flow}
          icon={card.icon}
          disabled={isBusy}
          onPress={() => readThenNavigate(card)}
        />
      ))}
      <ConnectMenuCard
        title={t('bluetooth.connectMenu.firmwareUpdate')}
        icon="Firmware"
        badge={updates}
        disabled={isBusy}
        onPress={openFirmware}
      />
    </>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 24, gap: 12 },
  connected: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    backgroundColor: theme.colors.primaryLight[400],
  },
});
