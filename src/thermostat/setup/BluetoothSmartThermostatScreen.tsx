/*
 * Leads from a picture of the code to one of two next steps: the main button opens the scanner,
 * and the link below goes to the connection instructions without a scan. It holds no state; only
 * the app's brand changes what it draws.
 */
import { Image, StyleSheet } from 'react-native';
import { getAppName } from '@/core/configuration/config';
import { constants } from '@/core/constants';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { BluetoothRoutes, ThermostatRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { Button } from '@/ui/buttons/Button';
import { Background } from '@/ui/layout/Background';
import { Text } from '@/ui/Text';
import { FooterLinks } from './ConfigFooter';
import { WizardPage } from './WizardPage';

function pictureOfBrand() {
  // Each picture has its path written out, because the bundler resolves require calls at build
  // time and can't follow a path put together from the brand's name. An app name other than the
  // two cases gets the last picture.
  switch (getAppName()) {
    case constants.BRANDS.OSTREL:
      return require('@/shared/assets/images/ostrel/thermostatQrCode.png');
    case constants.BRANDS.VELMORA:
      return require('@/shared/assets/images/velmora/thermostatQrCode.png');
    default:
      return require('@/shared/assets/images/zul/thermostatQrCode.png');
  }
}

/** Shows where a thermostat has its QR code. */
export function BluetoothSmartThermostatScreen({ navigation }: ScreenProps) {
  // The text must come as a list of three parts, so that the middle one can be set in bold. A
  // plain string would be taken apart into its first three characters.
  const [before, link, after] = t('thermostat.locateQrMessage');
  const withoutCode = () => navigation.navigate(ThermostatRoutes.ConnectionInstructions);

  return (
    <WizardPage
      title={t('thermostat.locateQrCode')}
      ground={<Background yPosition={0.4} />}
      footer={
        <>
          <Button
            label={t('thermostat.continue')}
            onPress={() => navigation.navigate(BluetoothRoutes.ThermostatQRScreen)}
            fullWidth
          />
          <FooterLinks links={[{ label: t('thermostat.noQrCode'), onPress: withoutCode }]} />
        </>
      }
    >
      <Image source={pictureOfBrand()} resizeMode="contain" style={styles.picture} testID="qr-image" />
      <Text size="h5" color="primary" align="center" leading="paragraph">
        {before}
        <Text face="bold">{link}</Text>
        {after}
      </Text>
    </WizardPage>
  );
}

const styles = StyleSheet.create({
  // It gives way to the text on a small phone.
  picture: { flexGrow: 1, width: '100%', height: 160, maxHeight: 340 },
});
