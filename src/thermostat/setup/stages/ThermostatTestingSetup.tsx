/*
 * Reads which equipment the thermostat has, lists the tests that follow from it, and starts or
 * skips them. `useSubSystemType` holds the answer, and `buildTestingOptions` turns it into the
 * list that is both drawn here and handed to the testing screen. Next and Skip note their choice
 * in the store before they navigate, because the summary takes its results from there.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { ThermostatRoutes as Routes } from '@/core/navigation/routes';
import { dispatch } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { Icon } from '@/ui/Icon';
import { Background } from '@/ui/layout/Background';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { buildTestingOptions } from '../../model/stageTests';
import { setTestedSubSystem, setThermostatTestSkip } from '../../thermostatSlice';
import { FooterLinks } from '../ConfigFooter';
import { changesSoFar, readEach } from '../commands';
import { useArrival } from '../useArrival';
import { useBack } from '../useBack';
import { useLeaveThermostat } from '../useLeaveThermostat';
import { useThermostatTask } from '../useThermostatTask';
import { WizardPage } from '../WizardPage';
import { afterTesting } from './afterTesting';
import { testKinds } from './testKinds';

const texts = 'thermostat.thermostatTesting.setup';

/** The thermostat's equipment. It is read again when that may have changed. */
function useSubSystemType() {
  const [subSystemType, setSubSystemType] = useState('');
  // What `changesSoFar()` gave after the last successful reading. It starts undefined and so
  // equals no count, which makes the first arrival read. A ref will do, as nothing drawn depends
  // on it.
  const readAt = useRef<number>(undefined);
  const task = useThermostatTask();

  async function read() {
    // The former type is dropped first, so that it isn't taken for the present one while the
    // reading runs or after it has failed.
    setSubSystemType('');
    const held = await readEach('subSystemType');
    // Throwing here skips the line that sets `readAt`, so a reading without an answer doesn't
    // count as done and the next arrival tries again.
    if (!held.subSystemType) throw new Error('The thermostat names no sub-system type');
    setSubSystemType(held.subSystemType);
    readAt.current = changesSoFar();
  }

  // Reads only if the counts differ: with 4 noted and 4 now nothing is asked, with 5 now `read`
  // runs.
  useArrival(() => readAt.current === changesSoFar() || task.read(read));
  return { subSystemType, dialogs: task.dialogs };
}

/** Lists the tests before they begin. */
export function ThermostatTestingSetup({ navigation, route }: ScreenProps<typeof Routes.ThermostatTestingSetup>) {
  const { isFromThermostatSummary = false } = route.params ?? {};
  const { subSystemType, dialogs } = useSubSystemType();
  const testingOptions = buildTestingOptions(subSystemType);
  const thermostat = useLeaveThermostat();
  useBack(() => (isFromThermostatSummary ? navigation.navigate(Routes.ThermostatSummary) : navigation.goBack()));

  function begin() {
    dispatch(setTestedSubSystem(subSystemType));
    dispatch(setThermostatTestSkip(false));
    // Clears the result of every kind, not just of those this equipment has, so that nothing from
    // an earlier run shows as completed in the summary.
    for (const { setCompleted } of Object.values(testKinds)) dispatch(setCompleted(false));
    // The testing screen reads the first option as soon as it is drawn, so an empty list is not
    // handed on and the user stays here.
    if (testingOptions.length === 0) return;
    navigation.navigate(Routes.TestingScreen, { initialSelection: 0, testingOptions, isFromThermostatSummary });
  }

  function skip() {
    dispatch(setTestedSubSystem(subSystemType));
    // The summary looks at this flag before the results of the single kinds, so they need no
    // clearing here: a kind completed earlier shows as skipped too.
    dispatch(setThermostatTestSkip(true));
    navigation.navigate(afterTesting(isFromThermostatSummary));
  }

  return (
    <WizardPage
      title={t(`${texts}.testing`)}
      ground={<Background />}
      progress={80}
      isFromThermostatSummary={isFromThermostatSummary}
      footer={
        <>
          <Button label={t(`${texts}.next`)} onPress={begin} fullWidth />
          <Button label={t(`${texts}.skip`)} type={ButtonType.secondary} onPress={skip} fullWidth />
          <FooterLinks links={[{ label: t('thermostat.disconnect'), onPress: thermostat.ask }]} />
        </>
      }
    >
      {testingOptions.map(({ key, label }) => (
        <View key={key} style={styles.card}>
          <Text size="h4" face="medium">
            {label}
          </Text>
          <Icon name={testKinds[key].icon} color={testKinds[key].color} size={32} />
        </View>
      ))}
      {dialogs}
      {thermostat.dialogs}
    </WizardPage>
  );
}

const styles = StyleSheet.create({
  card: {
    ...theme.cardStyle,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 16,
  },
});
