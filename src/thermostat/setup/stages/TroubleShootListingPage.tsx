/*
 * Shows the troubleshooting advice from the app's texts as a list of accordions, one for each
 * title. Nothing is read from the thermostat; the footer leads to the tests or, through a
 * question, back.
 */
import { StyleSheet } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { ThermostatRoutes as Routes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { Accordion } from '@/ui/layout/Accordion';
import { Background } from '@/ui/layout/Background';
import { Text } from '@/ui/Text';
import { ConfigFooter } from '../ConfigFooter';
import { useCancelQuestion } from '../useCancelQuestion';
import { WizardPage } from '../WizardPage';

const texts = 'thermostat.thermostatTesting.troubleShoot';

export function TroubleShootListingPage({ navigation, route }: ScreenProps<typeof Routes.TroubleShootListingPage>) {
  const cancel = useCancelQuestion(navigation.goBack);
  // Whoever came from the settings goes one screen back, everyone else to the list of tests.
  // `TroubleShootThermostat` opens this page without parameters, so `?.` is needed, and a missing
  // value counts as not from the settings.
  const toTesting = () =>
    route.params?.isFromSettings
      ? navigation.goBack()
      : navigation.navigate(Routes.ThermostatTestingSetup, { isFromThermostatSummary: false });

  return (
    <WizardPage
      title={t(`${texts}.troubleShoot`)}
      ground={<Background yPosition={0.35} />}
      footer={<ConfigFooter label={t(`${texts}.backToTesting`)} onNext={toTesting} onCancel={cancel.ask} />}
    >
      {t('thermostat.thermostatTroubleshootUI.details').map(({ title, description }) => (
        <Accordion key={title} title={title} arrowSize={32} mainContainerStyle={styles.card}>
          <Text size="h5" leading="paragraph">
            {description}
          </Text>
        </Accordion>
      ))}
      {cancel.dialog}
    </WizardPage>
  );
}

const styles = StyleSheet.create({ card: { marginBottom: 0 } });
