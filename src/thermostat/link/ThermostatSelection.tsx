/*
 * Scans when it opens, lists the thermostats found and connects to the one selected. The
 * discoveries go into this screen's own state, while `isScanning` comes from the provider. A
 * successful connection leads to the confirmation screen, a failed one to the error dialog. A new
 * scan starts from an empty list with nothing selected.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { ThermostatRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { LoadingSpinner } from '@/ui/dialogs/LoadingSpinner';
import { useTask } from '@/ui/helpers/useTask';
import { IconDisc } from '@/ui/layout/IconDisc';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { useBleProvider } from './BleProvider';
import type { BlePeripheral } from './bleService';
import { CancelConnectionDialog, ConnectionErrorDialog } from './ConnectionDialogs';
import { ThermostatRow } from './ThermostatRow';
import { isThermostat } from './thermostatNames';
import { useConnect } from './useConnect';

/** The thermostats in range, for whoever has no QR code. */
export function ThermostatSelection({ navigation }: ScreenProps) {
  const { isScanning, startScanning } = useBleProvider();
  const connect = useConnect();
  const { isRunning, run } = useTask();
  const [thermostats, setThermostats] = useState<BlePeripheral[]>([]);
  // Before the first scan the list is empty and `isScanning` is false, just as after a scan
  // without results. This flag keeps "none found" from flashing up then.
  const [hasScanned, setHasScanned] = useState(false);
  // Empty while nothing is selected, which disables "Next".
  const [selectedId, setSelectedId] = useState('');
  const [dialog, setDialog] = useState<'cancel' | 'error'>();

  const scan = useCallback(async () => {
    // The thermostat selected before may not turn up again, and "Next" must not connect to one
    // that is no longer listed.
    setSelectedId('');
    setThermostats([]);
    // Each call brings all peripherals found so far, so the list is replaced and not added to.
    // Other devices, such as headphones, are filtered out.
    await startScanning((found) => setThermostats(found.filter(isThermostat)));
    // Reached when the scan couldn't start as well, since that resolves to false and doesn't
    // reject. The user then sees "none found" too.
    setHasScanned(true);
  }, [startScanning]);

  // `startScanning` keeps its identity, and so does `scan`: this runs once as the screen opens.
  // `void` is needed because an effect may not return a promise.
  useEffect(() => void scan(), [scan]);

  async function next() {
    // Unlike the way by QR code, no `finish` is passed: the user first has to confirm the
    // thermostat on the next screen.
    if (await connect(selectedId)) navigation.navigate(ThermostatRoutes.DeviceConfirmation);
    else setDialog('error');
  }

  // After an error "Try again" goes back to the previous screen and doesn't scan here. "Scan
  // again" is disabled during a scan, though a second call would only join the running one.
  return (
    <Page
      ground="grey"
      contentStyle={styles.list}
      top={
        <View style={styles.head}>
          <Text size="h2" face="bold" accessibilityRole="header" style={styles.title}>
            {t('thermostat.selectThermostat.selectThermostatTitle')}
          </Text>
          <Button
            size={SizeProps.small}
            label={t(isScanning ? 'thermostat.selectThermostat.scanning' : 'thermostat.selectThermostat.scanAgain')}
            loading={isScanning}
            disabled={isScanning}
            onPress={scan}
          />
        </View>
      }
      stacksActions
      actions={
        <>
          <Button
            fullWidth
            label={t('thermostat.selectThermostat.next')}
            disabled={!selectedId}
            onPress={() => run(next)}
          />
          <Button
            type={ButtonType.text}
            fontSize={16}
            label={t('thermostat.selectThermostat.cancel')}
            onPress={() => setDialog('cancel')}
          />
        </>
      }
    >
      {thermostats.map((thermostat) => (
        <ThermostatRow
          key={thermostat.id}
          thermostat={thermostat}
          isSelected={thermostat.id === selectedId}
          onPress={() => setSelectedId(thermostat.id)}
        />
      ))}
      {hasScanned && !isScanning && thermostats.length === 0 && <NoneFound />}

      <LoadingSpinner isVisible={isRunning} />
      <ConnectionErrorDialog isVisible={dialog === 'error'} onTryAgain={navigation.goBack} />
      <CancelConnectionDialog
        isVisible={dialog === 'cancel'}
        onYes={navigation.goBack}
        onNo={() => setDialog(undefined)}
      />
    </Page>
  );
}

/**
 * Declared below its use, which works because the screen is rendered only after the whole module
 * has been evaluated.
 */
const NoneFound = () => (
  <View style={styles.none}>
    <IconDisc name="Bluetooth" />
    <Text size="h2" face="bold" align="center">
      {t('thermostat.selectThermostat.noneFound')}
    </Text>
    <Text size="h4" color="secondaryDark" leading="paragraph" align="center">
      {t('thermostat.selectThermostat.noneFoundHint')}
    </Text>
  </View>
);

/**
 * `title` takes the free width and pushes the scan button to the right. `none` grows to the height
 * that is left, so its message stands in the middle.
 */
const styles = StyleSheet.create({
  head: { ...theme.columnStyle, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, paddingBottom: 8 },
  title: { flex: 1 },
  list: { gap: 12, paddingTop: 8 },
  none: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 8 },
});
