/*
 * Shows how the firmware of the unit's boards stands, with the next step the user can take.
 * `useFirmware` gives the state of the reading and the actions, while the lists of boards come
 * from the store. Below the heading, `versions` decides everything: a spinner, a failure note, or
 * the lists. `read` is the way back from both a failed reading and a board that stayed silent.
 */
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { LoadingSpinner } from '@/ui/dialogs/LoadingSpinner';
import { Icon } from '@/ui/Icon';
import { FailureNote } from '@/ui/layout/FailureNote';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import {
  getBluetoothFirmwareBadgeCountSelector,
  getBluetoothFirmwareOutdatedDevicesSelector,
  getBluetoothFirmwareUnreadDevicesSelector,
  getBluetoothFirmwareUpdatedDevicesSelector,
} from '../bluetoothSelectors';
import { ListNote } from '../readings/ListNote';
import { FirmwareCard } from './FirmwareCard';
import { useFirmware } from './useFirmware';

/** Which boards behind the module run old firmware, and the way to update them. A tab outdoors, a screen indoors. */
export function Firmware() {
  // `isDownloaded` chooses between the two panels, so installing is offered only once the files
  // are there.
  const { versions, isDownloaded, isDownloading, read, download, install } = useFirmware();
  // The three lists are kept apart because a board that hasn't told its version is neither
  // outdated nor up to date. If one of three boards stays silent, it stands in `unread` and the
  // other two are shared between the remaining lists.
  const outdated = useAppSelector(getBluetoothFirmwareOutdatedDevicesSelector);
  const upToDate = useAppSelector(getBluetoothFirmwareUpdatedDevicesSelector);
  const unread = useAppSelector(getBluetoothFirmwareUnreadDevicesSelector);
  const badge = useAppSelector(getBluetoothFirmwareBadgeCountSelector);

  // The parts for `loaded` are independent of each other. Without outdated boards both the panel
  // and its card disappear, but the note about unread boards can still show. The last card is
  // drawn even when empty, and `FirmwareCard` then keeps it folded.
  return (
    <Page ground="grey">
      <Text size="h2" face="bold" style={styles.heading}>
        {t('bluetooth.firmware.title')}
      </Text>
      {versions === 'loading' && <Waiting />}
      {versions === 'failed' && (
        <View style={styles.middle}>
          <FailureNote message={t('modals.message.refreshError')} onRetry={read} />
        </View>
      )}
      {versions === 'loaded' && outdated.length > 0 && (
        <>
          {isDownloaded ? (
            <InstallPanel onPress={install} />
          ) : (
            <DownloadPanel isDownloading={isDownloading} onPress={download} />
          )}
          <FirmwareCard name={t('bluetooth.firmware.updatesNeeded')} badge={badge} data={outdated} />
        </>
      )}
      {versions === 'loaded' && unread.length > 0 && (
        <View style={styles.unread}>
          <ListNote
            text={t('nfc.notRead', { section: unread.map(({ name }) => name).join(', ') })}
            retry={<Button label={t('modals.buttonLabel.retry')} size={SizeProps.small} onPress={read} />}
          />
        </View>
      )}
      {versions === 'loaded' && <FirmwareCard name={t('bluetooth.firmware.upToDate')} data={upToDate} />}
    </Page>
  );
}

const Waiting = () => (
  <View style={styles.middle}>
    <LoadingSpinner noModal color={colors.primary} size={96} />
    <Text size="h4" face="medium" align="center">
      {t('bluetooth.firmware.gettingLatestVersions')}
    </Text>
  </View>
);

/**
 * Shares the `testID` of its button with `InstallPanel`. That stays unambiguous because the two
 * are never on screen together.
 */
const DownloadPanel = ({ isDownloading, onPress }: { isDownloading: boolean; onPress: () => void }) => (
  <View style={[styles.panel, styles.download]}>
    <View style={styles.news}>
      <Icon name="Error" color={colors.white} />
      <Text size="h4" face="medium" color="white" leading="paragraph" style={styles.newsText}>
        {t('bluetooth.firmware.newUpdates')}
      </Text>
    </View>
    <Button
      label={t('bluetooth.firmware.downloadUpdates')}
      testID="updateButton"
      type={ButtonType.secondary}
      loading={isDownloading}
      fullWidth
      onPress={onPress}
    />
  </View>
);

/**
 * Replaces `DownloadPanel` once the files for the outdated boards are on the phone.
 */
const InstallPanel = ({ onPress }: { onPress: () => void }) => (
  <View style={[styles.panel, styles.install]}>
    <View>
      <Text size="h4" face="bold" leading="paragraph">
        {t('bluetooth.firmware.updatesDownloaded')}
      </Text>
      <Text size="h4" leading="paragraph">
        {t('bluetooth.firmware.updateInstruction')}
      </Text>
    </View>
    <Button label={t('bluetooth.firmware.updateFirmware')} testID="updateButton" fullWidth onPress={onPress} />
  </View>
);

/**
 * The components above use `colors` only when they render, after the module has been evaluated.
 * `styles` reads it at once, so this line has to stay before it.
 */
const { colors } = theme;

/**
 * `newsText` takes the width the icon leaves, which makes a long message wrap. `middle` grows to
 * fill the page, so that its content can be centred.
 */
const styles = StyleSheet.create({
  heading: { marginBottom: 12 },
  unread: { marginBottom: 12 },
  middle: { flexGrow: 1, justifyContent: 'center', gap: 24, paddingBottom: 96 },
  panel: { gap: 16, padding: 16, marginBottom: 12, borderRadius: theme.borderRadius },
  download: { backgroundColor: colors.primary },
  install: { backgroundColor: colors.grey[150] },
  news: { flexDirection: 'row', gap: 12 },
  newsText: { flex: 1 },
});
