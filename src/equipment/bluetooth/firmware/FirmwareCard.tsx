/*
 * Lists boards in an accordion, each with its versions and, where there are any, a button to its
 * release notes. The rows come ready made through the props, and nothing is read or compared here.
 * A value that isn't known is left out instead of being shown blank.
 */
import { StyleSheet, View } from 'react-native';
import { logEventData } from '@/core/analytics/events';
import { constants } from '@/core/constants';
import { StandaloneScreensRoutes } from '@/core/navigation/routes';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { Accordion } from '@/ui/layout/Accordion';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import type { FirmwareDeviceDetail } from '../moduleRecords';

/**
 * An empty `data` is allowed: the accordion is then folded and can't be opened.
 */
type Props = { name: string; badge?: number; data: FirmwareDeviceDetail[] };

/** Boards with their versions. */
export const FirmwareCard = ({ name, badge, data }: Props) => (
  <Accordion title={name} badge={badge} expanded={data.length > 0} disabled={!data.length} arrowDisabled={!data.length}>
    {data.map((row, index) => (
      <View key={row.id} testID={row.id} style={index > 0 && styles.following}>
        <FirmwareItem
          title={row.name}
          latestVersion={row.latestVersion}
          currentVersion={row.currentVersion}
          releaseNotes={row.releaseNotesUrl}
        />
      </View>
    ))}
  </Accordion>
);

/**
 * An empty `currentVersion` or `releaseNotes` means there is none. `latestVersion` has a marker of
 * its own for that, `UNKNOWN_VERSION`.
 */
type ItemProps = { title: string; latestVersion: string; currentVersion: string; releaseNotes: string };

/**
 * The latest version is checked here against its marker, while an empty current one is dropped by
 * `VersionRow`. A board that reports "beta" has the current version "", so only its latest version
 * appears.
 */
function FirmwareItem({ title, latestVersion, currentVersion, releaseNotes }: ItemProps) {
  const navigation = useAppNavigation();
  // Serves as the button's text, its `testID` and the logged event, so a change to the text
  // changes all three.
  const label = t('bluetooth.firmware.releaseNotes');
  const handleReleaseNotes = () => {
    logEventData(label);
    navigation.navigate(StandaloneScreensRoutes.WebView, { url: releaseNotes });
  };

  return (
    <View style={styles.item}>
      <Text size="h4" face="medium" leading="label">
        {title}
      </Text>
      {latestVersion !== constants.FIRMWARE.UNKNOWN_VERSION && (
        <VersionRow label={t('bluetooth.firmware.latestVersion')} version={latestVersion} />
      )}
      <VersionRow label={t('bluetooth.firmware.currentVersion')} version={currentVersion} />
      {releaseNotes !== '' && (
        <Button
          label={label}
          testID={label}
          type={ButtonType.secondary}
          size={SizeProps.small}
          style={styles.notes}
          onPress={handleReleaseNotes}
        />
      )}
    </View>
  );
}

/**
 * Returns null for an empty version, so that no label stands without a value.
 */
const VersionRow = ({ label, version }: { label: string; version: string }) =>
  version === '' ? null : (
    <View style={styles.version}>
      <Text size="h4" color="secondaryDark">
        {label}
      </Text>
      <Text size="h4" face="bold" tabular>
        {version}
      </Text>
    </View>
  );

/**
 * `following` draws the line between boards. The first row gets `false` as its style, which React
 * Native ignores.
 */
const styles = StyleSheet.create({
  following: { marginTop: 16, paddingTop: 16, borderTopWidth: 1, borderTopColor: theme.colors.grey[200] },
  item: { gap: 8 },
  version: { flexDirection: 'row', justifyContent: 'space-between' },
  notes: { alignSelf: 'flex-end', marginTop: 4 },
});
