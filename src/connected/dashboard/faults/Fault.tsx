/*
 * Draws one alert as a row: its code on a plate, its description and notes, and a button to the
 * troubleshooting page if it has a link. faultRow first turns the alert into plain texts, in which
 * anything unknown is empty, and the drawing then leaves out what is empty. The full form adds a
 * severity banner and the number of occurrences.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { constants } from '@/core/constants';
import { navigate } from '@/core/navigation/navigate';
import { StandaloneScreensRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import type { AlertRecord } from '@/server/connectedSystems/customerQueries';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { faultRow } from './faultRows';

const { colors } = theme;
const texts = 'orbis.faults';

/**
 * Keyed by the translated severity names, which are read once when the module loads. An alert's
 * severity must equal one of them to the letter to get its colors.
 */
const severityColors = new Map<string, [banner: string, dot: string]>([
  [t(`${texts}.select.critical_Value`), [colors.bannerRed, colors.circleRed]],
  [t(`${texts}.select.moderate_Value`), [colors.bannerPink, colors.circlePink]],
  [t(`${texts}.select.informational_Value`), [colors.bannerOrange, colors.circleOrange]],
]);

/**
 * Since the component is memoized, a fault is formatted and drawn again only when one of these
 * changes. The alert is compared by identity, so it must be replaced, not altered in place.
 */
type Props = { alert: AlertRecord; type: string; isFull: boolean; isEcobeeNI: boolean };

/** One fault. Its code stands on a filled plate while it is active. */
export const Fault = memo(({ alert, type, isFull, isEcobeeNI }: Props) => {
  // Formats the date, which is slow, so it runs here for a drawn fault and not for the whole list.
  const fault = faultRow(alert, type);
  const { code, description, source, createDate, createTime, category, occurence, severity, url, isActive } = fault;
  const sourceLabel = t(isEcobeeNI ? `${texts}.sourceLabelEcobbeNI` : `${texts}.sourceLabel`);
  const countLabel = t(isEcobeeNI ? `${texts}.occurenceLabelEcobeeNI` : `${texts}.occurenceLabel`);
  // Entries that come out false or empty are filtered out before joining, so no blank lines
  // appear. A count of 0 is the text "0" here and is still shown. Date and time are either both
  // set or both empty, so testing the date is enough.
  const notes = [
    type === constants.WALL_CONTROL_TYPE && `${sourceLabel}: ${source}`,
    createDate && `${createDate} ${createTime}`,
    category,
    isFull && occurence && `${countLabel}: ${occurence}`,
  ];

  // Severity and link are empty texts when missing. The conditionals turn those into null, as
  // React Native wants no bare text directly inside a View.
  return (
    <View style={styles.fault} testID="fault">
      {isFull && severity ? <SeverityBanner severity={severity} /> : null}
      <View style={styles.columns}>
        <View style={[styles.plate, isActive && styles.activePlate]}>
          <Text size="h4" face="bold" color={isActive ? 'white' : 'red'} tabular testID="faultCode">
            {code}
          </Text>
        </View>
        <View style={styles.texts}>
          <Text size="h4" face="medium" leading="label">
            {description}
          </Text>
          <Text size="h5" color="secondaryDark">
            {notes.filter(Boolean).join('\n')}
          </Text>
        </View>
      </View>
      {url ? (
        <Button
          label={t('orbis.controlDetails.troubleShoot')}
          type={ButtonType.secondary}
          size={SizeProps.small}
          icon="arrow-right"
          style={styles.troubleshoot}
          onPress={() => navigate(StandaloneScreensRoutes.WebView, { url })}
        />
      ) : null}
    </View>
  );
});

function SeverityBanner({ severity }: { severity: string }) {
  const known = severityColors.get(severity);
  // An unknown severity gets a red banner with white words. Its dot has the same red and can't be
  // told from the banner.
  const [banner, dot] = known ?? [colors.red, colors.red];
  return (
    <View style={[styles.banner, { backgroundColor: banner }]}>
      <View style={[styles.dot, { backgroundColor: dot }]} />
      <Text size="p" face="bold" color={known ? 'primaryText' : 'white'}>
        {severity.toUpperCase()}
      </Text>
    </View>
  );
}

/**
 * The plate has its border whether active or not, so both states take the same room. Its width is
 * capped at 35% to leave space for the description beside a long code.
 */
const styles = StyleSheet.create({
  fault: { gap: 8, paddingTop: 12, borderTopWidth: 1, borderTopColor: colors.grey[200] },
  banner: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 24, paddingHorizontal: 8, borderRadius: 4 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  columns: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  plate: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 48,
    maxWidth: '35%',
    minHeight: 32,
    paddingHorizontal: 4,
    borderRadius: 4,
    borderWidth: 2,
    borderColor: colors.red,
  },
  activePlate: { backgroundColor: colors.red },
  texts: { flex: 1, gap: 4 },
  troubleshoot: { alignSelf: 'flex-end' },
});
