/*
 * Collects what a runtime report needs: a time window, the series to show, the kind of report and
 * the `esn` of the wall control. Window and flags are local state, changed through the two pills
 * and the checkboxes. Only the run button hands them on, as navigation params, from which the
 * report screen starts its own state.
 */
import { useFocusEffect } from '@react-navigation/native';
import { DateTime } from 'luxon';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { constants } from '@/core/constants';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { OrbisRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { addressNumber, getOrbisWallControlSelector } from '@/server/connectedSystems/selectors';
import { useGetSystemTypes } from '@/server/connectedSystems/systemTypes';
import { Button } from '@/ui/buttons/Button';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { Background } from '@/ui/layout/Background';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { useGetLastUpdatedTimeStampWallControl } from '../lastUpdate';
import { Pill } from './runtimeReport/Pill';
import { latestWindow, timeText } from './runtimeReport/reportWindow';
import { allShown, seriesBoxes } from './runtimeReport/seriesBoxes';
import { useWindowPicker } from './runtimeReport/useWindowPicker';

/**
 * `toISO` gives null for an invalid date, which becomes the empty text here, so that the param
 * stays a string. The text includes the zone offset, so parsing it gives the same moment again.
 */
const isoText = (at: number) => DateTime.fromMillis(at).toISO() ?? '';

export function RuntimeReportSettings({ route, navigation }: ScreenProps<typeof OrbisRoutes.RuntimeReportSettings>) {
  const wallControl = useAppSelector(getOrbisWallControlSelector);
  const { systemType, esn = '' } = wallControl;
  const { isEcobeeNI } = useGetSystemTypes(systemType);
  const lastUpdate = useGetLastUpdatedTimeStampWallControl(addressNumber(wallControl));
  const [window, setWindow] = useState(() => latestWindow(isEcobeeNI));
  const [flags, setFlags] = useState(allShown);
  const { pick, picker } = useWindowPicker(window, setWindow, isEcobeeNI);
  // Each return to this screen, also from a report, replaces a picked window by `latestWindow`,
  // while the flags stay as they were. The `useCallback` is needed: with a new function in each
  // render the effect would run after each render too, and a picked window would be lost at once.
  useFocusEffect(useCallback(() => setWindow(latestWindow(isEcobeeNI)), [isEcobeeNI]));

  // Any other `reportType`, or none, counts as temperature. In the sort below a series with a
  // `legend` counts 1 and one without counts 0: if only the first of a pair has one, 0 - 1 = -1
  // keeps it in front. Equal ones keep their order, since the sort is stable.
  const kind = route.params.reportType === constants.RUNTIME_REPORT_TYPE.HUMIDITY_REPORT ? 'humidity' : 'temperature';
  // Here what is measured comes before the setpoints.
  const boxes = seriesBoxes(kind, systemType, flags).sort((a, b) => +('legend' in b.series) - +('legend' in a.series));

  // The named params come after the spread, so they win over a flag of the same name. Exactly one
  // of the two kind params is true. A wall control without an `esn` sends the empty text.
  const run = () =>
    navigation.navigate(OrbisRoutes.RuntimeReportScreen, {
      ...flags,
      startDate: isoText(window.start),
      endDate: isoText(window.end),
      temperatureEnabled: kind === 'temperature',
      humidityEnabled: kind === 'humidity',
      esn,
    });

  return (
    <Page
      ground={<Background yPosition={0.34} />}
      actions={<Button label={t('orbis.runtimeReport.runReportButton')} fullWidth onPress={run} />}
    >
      <Text size="h2" face="bold">
        {route.params.equipmentName || t('orbis.emptyState.emptyBusinessUnit')}
      </Text>
      <Text size="p" color="secondaryDark" leading="paragraph">
        {lastUpdate}
      </Text>
      <View style={styles.card}>
        <Text size="h3" face="bold" style={styles.title}>
          {t(`orbis.runtimeReport.${kind}Report`)}
        </Text>
        {(['start', 'end'] as const).map((edge) => (
          <Pill
            key={edge}
            title={t(`orbis.runtimeReport.${edge === 'start' ? 'graphStart' : 'graphEnd'}`)}
            value={timeText(window[edge], 'MM/dd/yyyy hh:mm a')}
            onPress={() => pick(edge)}
          />
        ))}
        <View>
          {boxes.map(({ series, ...box }) => (
            <Checkbox
              {...box}
              key={series.flag}
              label={t(series.label)}
              controlStyle={styles.box}
              onPress={(checked) => setFlags({ ...flags, [series.flag]: checked })}
            />
          ))}
        </View>
      </View>
      {picker}
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { ...theme.cardStyle, gap: 12, marginTop: 12, padding: 16 },
  title: { paddingBottom: 12, borderBottomWidth: 1, borderBottomColor: theme.colors.grey[200] },
  box: { minHeight: 44 },
});
