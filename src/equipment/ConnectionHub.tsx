/*
 * Shows a tile for each kind of equipment this build includes, and runs the checks between a press
 * and the next screen. The thermostat needs only the phone's Bluetooth check, the outdoor unit
 * needs an accepted account before that check, and the furnace needs NFC support. A failed account
 * check sets `isLoginNeeded` and a failed Bluetooth check sets `refusal`. Each of these two states
 * opens its own dialog, and navigation happens only when the checks have passed.
 */
import { useState } from 'react';
import { Image, type ImageSourcePropType, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { bluetoothLocationAccessCheck } from '@/core/access/accessChecks';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { getAppName } from '@/core/configuration/config';
import { featureConstants, isFeatureIncluded } from '@/core/configuration/features';
import { constants } from '@/core/constants';
import { LoginModal } from '@/core/navigation/LoginModal';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { BluetoothRoutes, NFCRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { openAddress } from '@/platform/outsideLinks';
import { openSettings } from '@/platform/permissions';
import { useAuth } from '@/server/signIn/useAuth';
import { getUserDetailsSelector } from '@/server/user/userSlice';
import { StatusModal } from '@/ui/dialogs/StatusModal';
import { Icon } from '@/ui/Icon';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { testConstants } from '@/ui/testConstants';
import { theme } from '@/ui/theme/theme';
import { isNfcSupported } from './nfc/tag/runTagTask';

/**
 * Keyed by what `getAppName` returns. The bundler resolves `require` at build time, so each path
 * has to be written out and can't be put together from the name.
 */
const backgrounds: Record<string, ImageSourcePropType> = {
  ostrel: require('@/shared/assets/images/ostrel/ostrel_equipmentBackground.png'),
  velmora: require('@/shared/assets/images/velmora/velmora_equipmentBackground.png'),
  daxo: require('@/shared/assets/images/daxo/daxo_equipmentBackground.png'),
};
/**
 * Used when the app has no name or one that isn't a key of `backgrounds`.
 */
const otherBackground = require('@/shared/assets/images/zul/zul_equipmentBackground.png');
const thermostat = require('@/shared/assets/images/common/thermostat_unbranded.png');
const furnace = require('@/shared/assets/images/common/agnostisc_idu_placeholder.png');
const outdoorUnit = require('@/shared/assets/images/common/agnostic_odu_placeholder.png');

/** Where a technician picks the equipment to talk to. Each way on is checked before it opens. */
export function ConnectionHub({ navigation }: ScreenProps) {
  const { isloggedIn } = useAuth();
  // Read through the selector so that a change of status, such as an approval during the session,
  // renders the hub again and counts for the next press.
  const userStatus = useAppSelector(getUserDetailsSelector)?.userStatus;
  // Does two things at once: it opens the login dialog and takes the tiles off the page. `onClose`
  // must reset it, or the hub stays without tiles.
  const [isLoginNeeded, setIsLoginNeeded] = useState(false);
  // `undefined` means no dialog. An object opens it even when all its members are missing, so
  // clear it with `undefined` and not with `{}`.
  const [refusal, setRefusal] = useState<{ title?: string; message?: string; link?: string }>();

  /** Opens a road over Bluetooth, or says what the phone lacks for it. */
  const openOverBluetooth = async (route: (typeof BluetoothRoutes)['PairToEquipment' | 'Thermostat']) => {
    // Whatever comes beside `status` becomes the dialog's content. For example, `{ status: false,
    // title: 'Bluetooth Disabled' }` gives the refusal `{ title: 'Bluetooth Disabled' }`, with no
    // message and no link.
    const { status, ...reason } = await bluetoothLocationAccessCheck();
    // The check runs again at each press, since Bluetooth or a permission may have changed after
    // the last one.
    if (status) navigation.navigate(route);
    else setRefusal(reason);
  };

  // The press is logged before the support check, so it counts on phones without NFC too. Those
  // stay on this screen.
  const openFurnace = async () => {
    logAnalyticsEvent(eventNames.nfcClicked);
    if (await isNfcSupported()) navigation.navigate(NFCRoutes.NfcConnectMenu);
  };

  // Logs the press, then looks at the account and only after that at the phone. The order matters:
  // someone who has to sign in first shouldn't be sent to the phone's settings.
  const openOutdoorUnit = () => {
    logAnalyticsEvent(eventNames.outDoorUnitClicked);
    // Being signed in isn't enough: an account that is still pending gets the login dialog as
    // well. The thermostat tile skips this test and calls `openOverBluetooth` directly, which is
    // what lets a guest set one up.
    if (!isloggedIn() || userStatus === constants.AUTH.PENDING) setIsLoginNeeded(true);
    else openOverBluetooth(BluetoothRoutes.PairToEquipment);
  };

  // Leads to where the refusal can be put right: its link if it has one, otherwise the settings,
  // which also serve when the link can't be opened. `refusal` stays set, so the dialog is still
  // there on return until OK clears it.
  const mendRefusal = () => (refusal?.link ? openAddress(refusal.link).catch(openSettings) : openSettings());

  // The heading of the units is drawn in every case, while each tile depends on its feature and on
  // `isLoginNeeded`. Both dialogs stay mounted and are steered by `isVisible`.
  return (
    <Page
      ground={<Image source={backgrounds[getAppName() ?? ''] ?? otherBackground} style={styles.background} />}
      contentStyle={styles.content}
    >
      {isFeatureIncluded(featureConstants.ELT_BLE) && !isLoginNeeded && (
        <View style={styles.section}>
          <Text size="h2" face="bold" color="white">
            {t('nfc.thermostat')}
          </Text>
          <ConnectMenuHomeTile
            title={t('connectToEquipment.smartThermostat')}
            subTitle={t('connectToEquipment.bluetooth')}
            icon={<Image source={thermostat} style={styles.thermostat} />}
            onPress={() => openOverBluetooth(BluetoothRoutes.Thermostat)}
          />
        </View>
      )}
      <View style={styles.section}>
        <Text size="h2" face="bold" color="white">
          {t('nfc.indoorOutdoorUnits')}
        </Text>
        {!isLoginNeeded && (
          <View style={styles.row}>
            {isFeatureIncluded(featureConstants.NFC) && (
              <ConnectMenuHomeTile
                title={t('connectToEquipment.furnace')}
                subTitle={t('connectToEquipment.nfc')}
                icon={<Image source={furnace} style={styles.unit} />}
                onPress={openFurnace}
              />
            )}
            {isFeatureIncluded(featureConstants.BTE) && (
              <ConnectMenuHomeTile
                title={t('connectToEquipment.outdoorUnit')}
                subTitle={t('connectToEquipment.bluetooth')}
                icon={<Image source={outdoorUnit} style={styles.unit} />}
                onPress={openOutdoorUnit}
              />
            )}
          </View>
        )}
      </View>
      <LoginModal isVisible={isLoginNeeded} onClose={() => setIsLoginNeeded(false)} />
      <StatusModal
        isVisible={refusal !== undefined}
        title={refusal?.title}
        message={refusal?.message}
        actions={{
          primary: { label: t('modals.buttonLabel.settings'), action: mendRefusal },
          secondary: { label: t('modals.buttonLabel.ok'), action: () => setRefusal(undefined) },
        }}
      />
    </Page>
  );
}

/**
 * `title` is also the tile's `testID`, so two tiles on the hub shouldn't share one, and tests find
 * a tile by its translated title.
 */
type TileProps = { title: string; subTitle: string; icon: React.ReactNode; onPress: () => void };

/** Two of them stand side by side. */
function ConnectMenuHomeTile({ title, subTitle, icon, onPress }: TileProps) {
  // The hook renders the tile again when the window turns or is resized. In a window 390 wide, if
  // the column may be that wide, a tile gets 390 / 2 - 20 = 175. Two tiles and the gap of 8 take
  // 358, which leaves 32 for the sides. The least height is 195 in a window 600 high, and stops
  // growing at 240.
  const { width, height } = useWindowDimensions();
  return (
    <Pressable
      accessibilityRole="button"
      testID={title}
      onPress={onPress}
      style={({ pressed }) => [
        styles.tile,
        { width: Math.min(width, theme.columnStyle.maxWidth) / 2 - 20, minHeight: Math.min(height / 2 - 105, 240) },
        pressed && styles.pressed,
      ]}
    >
      <View style={styles.picture} testID={testConstants.CONNECT_MENU_TEST_ICON}>
        {icon}
      </View>
      <View style={styles.texts}>
        <Text size="h4" face="bold">
          {title}
        </Text>
        <Text size="h4" color="secondaryDark">
          {subTitle}
        </Text>
      </View>
      <View style={styles.arrow}>
        <Icon name="chevron-right-circle" />
      </View>
    </Pressable>
  );
}

const { colors } = theme;

/**
 * `arrow` is positioned absolutely, so it lies over the tile's lower right corner and takes no
 * room from the texts. `picture` rounds its own upper corners to follow the card's.
 */
const styles = StyleSheet.create({
  background: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', resizeMode: 'cover' },
  content: { paddingTop: 24, gap: 32 },
  section: { gap: 12 },
  row: { flexDirection: 'row', gap: 8 },
  tile: { ...theme.cardStyle },
  pressed: { opacity: 0.9 },
  picture: {
    height: 144,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: theme.borderRadius,
    borderTopRightRadius: theme.borderRadius,
    backgroundColor: colors.backgroundGrey,
  },
  thermostat: { width: 85, height: 125 },
  unit: { width: 95, height: 95 },
  texts: { padding: 12, gap: 4 },
  arrow: { position: 'absolute', right: 12, bottom: 12 },
});
