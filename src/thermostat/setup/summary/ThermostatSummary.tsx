/*
 * Shows what a connected thermostat holds, one card per part, and lets each part be done again.
 * The values come from `useThermostatSummary`, and each card's `onOpen` leads to the screen that
 * changes its part. Leaving runs through `useLeaveThermostat`, whose question and disconnect come
 * before the home screen. Both hooks bring dialogs of their own, so both sets have to be rendered
 * here.
 */
import { featureConstants, isFeatureIncluded } from '@/core/configuration/features';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { AccountRoutes, ThermostatRoutes as Routes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { Button } from '@/ui/buttons/Button';
import { useHardwareBack } from '@/ui/useHardwareBack';
import { useLeaveThermostat } from '../useLeaveThermostat';
import { WizardPage } from '../WizardPage';
import { ConfigurationCard, DealerCard, SettingsCard, TestingCard } from './SummaryCards';
import { useThermostatSummary } from './useThermostatSummary';

/**
 * Tells the opened screen that it was entered from here; `useBackToSummary`, for one, decides by
 * this flag whether the back key should lead here.
 */
const fromHere = { isFromThermostatSummary: true };

/** A thermostat that is set up. From here each part can be done again; there is no way back. */
export function ThermostatSummary({ navigation, route }: ScreenProps<typeof Routes.ThermostatSummary>) {
  const { configuration, settings, retry, dialogs } = useThermostatSummary({ navigation, route });
  const thermostat = useLeaveThermostat();
  // True marks the key press as handled, so the phone's back key does nothing on this screen.
  useHardwareBack(() => true);

  return (
    <WizardPage title={t('thermostat.thermostatSummary.summaryTitle')}>
      <ConfigurationCard
        configuration={configuration}
        onOpen={() => navigation.navigate(Routes.SystemSetup, fromHere)}
      />
      <SettingsCard
        configuration={configuration}
        settings={settings}
        onRetry={retry}
        onOpen={() => navigation.navigate(Routes.CustomizeSettings, { ...fromHere, settings })}
      />
      <TestingCard
        configuration={configuration}
        showsResults={!route.params?.isFromDeviceConfirmation}
        onOpen={() => navigation.navigate(Routes.ThermostatTestingSetup, fromHere)}
      />
      {isFeatureIncluded(featureConstants.ELT_DEALER_LINK) && (
        <DealerCard onOpen={() => navigation.navigate(AccountRoutes.SignIn, fromHere)} />
      )}
      <Button label={t('thermostat.thermostatSummary.homeScreen')} onPress={thermostat.ask} fullWidth />
      {dialogs}
      {thermostat.dialogs}
    </WizardPage>
  );
}
