/*
 * Offers the choice between a temperature and a humidity report and opens the settings screen with
 * the chosen `reportType`. The system type of the wall control in the store decides both whether
 * the humidity row is there and which number of hours the description names.
 */
import { StyleSheet } from 'react-native';
import { constants } from '@/core/constants';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { OrbisRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { getOrbisWallControlSelector } from '@/server/connectedSystems/selectors';
import { useGetSystemTypes } from '@/server/connectedSystems/systemTypes';
import { Background } from '@/ui/layout/Background';
import { ListItem } from '@/ui/layout/ListItem';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { windowHours } from './runtimeReport/reportWindow';

const { TEMPERATURE_REPORT, HUMIDITY_REPORT } = constants.RUNTIME_REPORT_TYPE;

export function RuntimeReportLanding({ route, navigation }: ScreenProps<typeof OrbisRoutes.RuntimeReportLanding>) {
  const { isEcobeeNI } = useGetSystemTypes(useAppSelector(getOrbisWallControlSelector).systemType);
  // Called while rendering, this returns the handler for the later press. The params this screen
  // was opened with are spread first, so the new `reportType` wins over one already there, and the
  // others, such as `equipmentName`, reach the settings screen as they came.
  const open = (reportType: typeof TEMPERATURE_REPORT | typeof HUMIDITY_REPORT) => () =>
    navigation.navigate(OrbisRoutes.RuntimeReportSettings, { ...route.params, reportType });

  return (
    <Page ground={<Background yPosition={0.5} />} contentStyle={styles.page}>
      <Text size="h2" face="bold">
        {t('orbis.runtimeReport.title')}
      </Text>
      <Text size="h4" color="secondaryDark" leading="paragraph">
        {t('orbis.runtimeReport.runtimeReportDescription', { duration: windowHours(isEcobeeNI) })}
      </Text>
      <ListItem title={t('orbis.runtimeReport.temperatureReport')} onPress={open(TEMPERATURE_REPORT)} />
      {!isEcobeeNI && <ListItem title={t('orbis.runtimeReport.humidityReport')} onPress={open(HUMIDITY_REPORT)} />}
    </Page>
  );
}

const styles = StyleSheet.create({ page: { gap: 12 } });
