/*
 * A menu for the user whose stage test went wrong: it leads to the wiring, to the advice page, to
 * the system setup or back to the tests. Each arrival also notes in the store that the user comes
 * from testing. The testing screen opens this one through `pause`, so the stage it was running has
 * been ended by then.
 */
import type { ScreenProps } from '@/core/navigation/mainStack';
import { ThermostatRoutes as Routes } from '@/core/navigation/routes';
import { dispatch } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { Button } from '@/ui/buttons/Button';
import { Background } from '@/ui/layout/Background';
import { ListItem } from '@/ui/layout/ListItem';
import { setIsFromThermostatTesting } from '../../thermostatSlice';
import { FooterLinks } from '../ConfigFooter';
import { useArrival } from '../useArrival';
import { useCancelQuestion } from '../useCancelQuestion';
import { useHeaderBack } from '../useHeaderBack';
import { WizardPage } from '../WizardPage';

const texts = 'thermostat.thermostatTesting.troubleShoot';

/** Where to look when a stage doesn't do what it should. */
export function TroubleShootThermostat({ navigation, route }: ScreenProps<typeof Routes.TroubleShootThermostat>) {
  const { isFromThermostatSummary = false } = route.params ?? {};
  // Shared by the ways to the tests, the wiring and the system setup, so that each of them still
  // knows whether the user started from the summary. The advice page gets no parameters.
  const params = { isFromThermostatSummary };
  const cancel = useCancelQuestion(navigation.goBack);
  const toTesting = () => navigation.navigate(Routes.ThermostatTestingSetup, params);
  // Shares its target with the Back to Testing button: both lead to the list of tests, not to the
  // testing screen with its half-finished stages.
  useHeaderBack(toTesting);
  // Also back from a description of other equipment, whose way to the wiring is another one.
  useArrival(() => dispatch(setIsFromThermostatTesting(true)));

  return (
    <WizardPage
      title={t(`${texts}.diagnoseIssue`)}
      subTitle={t(`${texts}.selectOption`)}
      ground={<Background yPosition={0.35} />}
      progress={80}
      isFromThermostatSummary={isFromThermostatSummary}
      footer={
        <>
          <Button label={t(`${texts}.backToTesting`)} onPress={toTesting} fullWidth />
          <FooterLinks
            links={[
              {
                label: t(`${texts}.returnToSystemSetup`),
                // Goes at once, whereas Cancel beside it asks first.
                onPress: () => navigation.navigate(Routes.SystemSetup, params),
              },
              { label: t(`${texts}.cancel`), onPress: cancel.ask },
            ]}
          />
        </>
      }
    >
      <ListItem
        title={t(`${texts}.wiringConfig`)}
        onPress={() => navigation.navigate(Routes.WiringConfiguration, params)}
      />
      <ListItem
        title={t(`${texts}.troubleShooting`)}
        onPress={() => navigation.navigate(Routes.TroubleShootListingPage)}
      />
      {cancel.dialog}
    </WizardPage>
  );
}
