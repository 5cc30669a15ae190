/*
 * Shows the wiring for the equipment and has it written when the user applies it.
 * `useWiringConfiguration` supplies the wires, the rows of text and the write; this component
 * decides where each way out leads. Two facts steer that: whether the summary opened the screen,
 * which comes with the route, and whether the user came from testing, which comes from the store.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { ThermostatRoutes as Routes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { getThermostatIsFromThermostatTestingSelector } from '../../thermostatSlice';
import { FooterLinks } from '../ConfigFooter';
import { SuccessDialog } from '../SuccessDialog';
import { useCancelQuestion } from '../useCancelQuestion';
import { useHeaderBack } from '../useHeaderBack';
import { WizardPage } from '../WizardPage';
import { SvgConfigComponent } from './SvgConfigComponent';
import { useWiringConfiguration } from './useWiringConfiguration';

const texts = 'thermostat.thermostatConfig';

/** Shows the wires that the equipment needs. Confirming them writes the equipment into the thermostat. */
export function WiringConfiguration({ navigation, route }: ScreenProps<typeof Routes.WiringConfiguration>) {
  // The screen can be opened without parameters, which counts as not coming from the summary.
  const { isFromThermostatSummary = false } = route.params ?? {};
  const isFromTesting = useAppSelector(getThermostatIsFromThermostatTestingSelector);
  const [isApplied, setIsApplied] = useState(false);
  // The callback runs only after every write has succeeded, so the success dialog never appears
  // over a failed one; failures show up in `dialogs`.
  const { wires, rows, apply, dialogs } = useWiringConfiguration(isFromTesting, () => setIsApplied(true));

  // Passes the flag on, so that the way back to the summary isn't lost by a detour through the
  // system set-up.
  const toSystemSetup = () => navigation.navigate(Routes.SystemSetup, { isFromThermostatSummary });
  // Cancelling asks first and, during testing, returns to troubleshooting with the summary flag
  // cleared.
  const cancel = useCancelQuestion(() =>
    isFromTesting
      ? navigation.navigate(Routes.TroubleShootThermostat, { isFromThermostatSummary: false })
      : toSystemSetup(),
  );
  // Unlike cancelling, the arrow asks nothing and hands the summary flag on unchanged. This call
  // replaces the header's arrow only, not the phone's back key.
  useHeaderBack(() =>
    isFromTesting ? navigation.navigate(Routes.TroubleShootThermostat, { isFromThermostatSummary }) : toSystemSetup(),
  );

  return (
    <WizardPage
      title={t('screens.wiringConfiguration')}
      subTitle={t(`${texts}.wiringConfigMsg`)}
      progress={20}
      isFromThermostatSummary={isFromThermostatSummary}
      footer={
        <>
          <Button label={t(`${texts}.applyConfig`)} onPress={apply} fullWidth />
          <FooterLinks
            links={[
              { label: t(`${texts}.returnSystemSetup`), onPress: toSystemSetup },
              { label: t('thermostat.selectThermostat.cancel'), onPress: cancel.ask },
            ]}
          />
        </>
      }
    >
      <View style={styles.card}>
        <SvgConfigComponent connected={wires} />
        <Text role="heading" size="h4" face="bold">
          {t(`${texts}.systemSetup`)}
        </Text>
        <View style={styles.rows}>
          {rows.map((row) => (
            <View key={row} style={styles.row}>
              <Icon name="check" size={14} />
              <Text size="h5">{row}</Text>
            </View>
          ))}
        </View>
      </View>

      <SuccessDialog
        isVisible={isApplied}
        message={t(`${texts}.successApplyConfig`)}
        onClose={() => setIsApplied(false)}
        primary={
          isFromThermostatSummary
            ? {
                label: t('thermostat.returnSysSummary'),
                // This parameter makes the summary read the thermostat again on arrival, whatever
                // its count of changes says; the summary then clears it.
                action: () => navigation.navigate(Routes.ThermostatSummary, { isFromWiringConfig: true }),
              }
            : { label: t('thermostat.continue'), action: () => navigation.navigate(Routes.AdvancedSettings) }
        }
      />
      {cancel.dialog}
      {dialogs}
    </WizardPage>
  );
}

const styles = StyleSheet.create({
  card: { ...theme.cardStyle, alignItems: 'center', gap: 12, padding: 16 },
  rows: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 16, rowGap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
