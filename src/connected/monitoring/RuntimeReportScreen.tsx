/*
 * Shows a runtime report for one time window: controls on top, the equipment lanes and the graph
 * below them, a foot with the close button. The route params give only the first window and the
 * first flags; after that both live in local state. A newly picked window goes through `change`,
 * which leads to another `useGetRuntimeReport` call and a new time scale, while new flags affect
 * just the controls and the graph.
 */
import { useMemo, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { logEventData } from '@/core/analytics/events';
import { constants } from '@/core/constants';
import type { ScreenProps } from '@/core/navigation/mainStack';
import type { OrbisRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { useLandscape } from '@/platform/orientation';
import { getOrbisWallControlSelector } from '@/server/connectedSystems/selectors';
import { useGetSystemTypes } from '@/server/connectedSystems/systemTypes';
import { Button, ButtonType, SizeProps } from '@/ui/buttons/Button';
import { ProgressBar } from '@/ui/dialogs/ProgressBar';
import { isAndroid } from '@/ui/helpers/platformTests';
import { theme } from '@/ui/theme/theme';
import { useTemperatureUnit } from '../useTemperatureUnit';
import { timeScale } from './runtimeReport/chartScale';
import { EquipmentActivity, EquipmentActivityForELT } from './runtimeReport/EquipmentActivity';
import { EquipmentGraph } from './runtimeReport/EquipmentGraph';
import { ReportControls } from './runtimeReport/ReportControls';
import { RuntimeReportGraph } from './runtimeReport/RuntimeReportGraph';
import type { SeriesFlags } from './runtimeReport/seriesBoxes';
import { useGetRuntimeReport } from './runtimeReport/useRuntimeReport';
import { useWindowPicker } from './runtimeReport/useWindowPicker';

function unitText(unit: string) {
  // Without a unit only the degree text is given. Otherwise the symbol follows a space, and
  // whatever is not `constants.FAHRENHEIT` is taken for Celsius.
  if (!unit) return t('nfc.unitHistory.degreeSymbol');
  return ` ${t(`orbis.runtimeReport.${unit === constants.FAHRENHEIT ? 'fSymbol' : 'celSymbol'}`)}`;
}

export function RuntimeReportScreen({
  route: { params },
  navigation,
}: ScreenProps<typeof OrbisRoutes.RuntimeReportScreen>) {
  useLandscape();
  const { systemType } = useAppSelector(getOrbisWallControlSelector);
  const { isEcobee, isEcobeeNI, isELT } = useGetSystemTypes(systemType);
  const unit = useTemperatureUnit();
  // The homeowner's own unit counts on an `isELT` system alone. The others are labelled in
  // Fahrenheit, whatever `unit.unit` holds.
  const temperatureUnit = unitText(isELT ? unit.unit : constants.FAHRENHEIT);

  // The params carry ISO texts, the state milliseconds. Both texts must be readable to
  // `Date.parse`, since an empty one would make that edge `NaN`.
  const [window, setWindow] = useState({ start: Date.parse(params.startDate), end: Date.parse(params.endDate) });
  // The settings screen spreads its flags flat into the params, so the params object itself can
  // serve as the first set of flags.
  const [flags, setFlags] = useState<SeriesFlags>(params);
  function change(next: typeof window) {
    setWindow(next);
    unit.askAgain(); // the homeowner may have changed it since the last report
  }
  const { pick, picker } = useWindowPicker(window, change, isEcobeeNI);
  // Zero until the first `onLayout`, which holds back both charts, as a scale needs a width. The
  // lanes do not wait for loading to end, but the graph does.
  const [width, setWidth] = useState(0);
  const { minutes, lanes, lastDate, error, isDataLoading } = useGetRuntimeReport(window, params.esn);
  // Both charts take this one object, which ties them to the same window and width. It is rebuilt
  // only when one of these changes.
  const time = useMemo(() => timeScale(window, width), [window, width]);
  // Given to the controls and the graph alike, so that they agree on kind and flags.
  // `humidityEnabled` alone settles the kind. Without `as const`, `kind` would widen to `string`.
  const shown = { kind: params.humidityEnabled ? 'humidity' : 'temperature', systemType, flags } as const;

  const closeLabel = t('orbis.runtimeReport.closeReport');
  function close() {
    logEventData(closeLabel);
    navigation.goBack();
  }

  return (
    <SafeAreaView style={styles.screen}>
      {isAndroid() && <StatusBar hidden />}
      {isDataLoading ? (
        <ProgressBar />
      ) : (
        <ReportControls
          {...shown}
          window={window}
          lastDate={lastDate}
          hasFailed={Boolean(error)}
          onPick={pick}
          onFlags={setFlags}
        />
      )}
      <View style={styles.charts} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        {width > 0 && lanes.length > 0 && <EquipmentGraph lanes={lanes} time={time} />}
        {width > 0 && !isDataLoading && (
          <RuntimeReportGraph {...shown} minutes={minutes} time={time} temperatureUnit={temperatureUnit} />
        )}
      </View>
      <View style={styles.foot}>
        {!isDataLoading && isEcobee && <EquipmentActivity />}
        {!isDataLoading && isELT && <EquipmentActivityForELT />}
        <Button
          label={closeLabel}
          testID={closeLabel}
          type={ButtonType.text}
          size={SizeProps.small}
          fontSize={14}
          style={styles.close}
          onPress={close}
        />
      </View>
      {picker}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: theme.colors.white },
  charts: { flex: 1 },
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 16,
    paddingHorizontal: 16,
    paddingBottom: 8,
  },
  close: { marginLeft: 'auto' },
});
