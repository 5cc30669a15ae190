/*
 * Takes a scanned code to the connection instructions. The scanner reports each code with a
 * verdict: a valid one goes along as scannedDevice, an invalid one opens the error dialog. The
 * scanner is drawn only while its own switch is on and the screen has the focus, so either of them
 * alone can take it off the page.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BarcodeScanner } from '@/catalog/BarcodeScanner';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { goHome } from '@/core/navigation/navigate';
import { ThermostatRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { ModalType, StatusModal } from '@/ui/dialogs/StatusModal';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { FooterLinks } from './ConfigFooter';
import { useArrival } from './useArrival';
import { useCancelQuestion } from './useCancelQuestion';

/** Reads a thermostat's QR code. The camera is on only while this screen is in view. */
export function BluetoothThermostatQRScreen({ navigation }: ScreenProps) {
  // The scanner turns this off through its toggle, and the arrival callback below turns it on
  // again.
  const [isScanning, setIsScanning] = useState(true);
  const [isInvalid, setIsInvalid] = useState(false);
  // A stack keeps this screen mounted beneath the next one. Without this check the scanner would
  // stay drawn under the connection instructions.
  const isFocused = useIsFocused();
  const cancel = useCancelQuestion(goHome);
  // The state outlives a visit for the same reason, so without this a return after the toggle
  // would show a page with no scanner.
  useArrival(() => setIsScanning(true));

  // The footer link calls it without a code; the next screen then gets scannedDevice as undefined.
  const connect = (scannedDevice?: string) =>
    navigation.navigate(ThermostatRoutes.ConnectionInstructions, { scannedDevice });

  // Hides the error and goes back one screen, so another attempt starts from there and not on this
  // page.
  function tryAgain() {
    setIsInvalid(false);
    navigation.goBack();
  }

  return (
    <Page
      layout="bare"
      contentStyle={styles.dark}
      stacksActions
      actions={<FooterLinks links={[{ label: t('thermostat.qrNotScanning'), onPress: () => connect() }]} />}
    >
      {isScanning && isFocused && (
        <>
          <BarcodeScanner
            fullScreen={false}
            expectsThermostatCode
            navigation={navigation}
            toggle={() => setIsScanning(false)}
            confirmModal={cancel.ask}
            scannedStringCallback={(code, isValid) => (isValid ? connect(code) : setIsInvalid(true))}
          />
          <View style={styles.words}>
            <Text size="h3" face="bold" color="white" align="center">
              {t('thermostat.qrScanHeading')}
            </Text>
            <Text size="h5" face="medium" color="white" align="center">
              {t('thermostat.qrScanSub')}
            </Text>
          </View>
        </>
      )}
      <StatusModal
        isVisible={isInvalid}
        modalType={ModalType.error}
        title={t('modals.title.invalidQRCode')}
        message={t('thermostat.invalidQRCodeMsg')}
        actions={{ primary: { label: t('thermostat.connectionError.tryAgain'), action: tryAgain } }}
      />
      {cancel.dialog}
    </Page>
  );
}

const styles = StyleSheet.create({
  dark: { backgroundColor: theme.colors.black },
  words: { flex: 1, justifyContent: 'center', gap: 8, paddingHorizontal: 24 },
});
