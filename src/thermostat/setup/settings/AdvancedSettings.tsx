/*
 * Asks whether a new thermostat keeps its factory settings or gets custom ones, and sends the user
 * on accordingly. The choice is local state until Next is pressed: custom settings lead straight
 * to their own page, while factory settings first show a success dialog whose button leads to
 * testing. Leaving the thermostat is handled by a shared hook, which supplies both the question
 * and its dialogs.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { ThermostatRoutes as Routes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { ConfigFooter } from '../ConfigFooter';
import { OptionCards } from '../OptionCards';
import { SuccessDialog } from '../SuccessDialog';
import { useLeaveThermostat } from '../useLeaveThermostat';
import { WizardPage } from '../WizardPage';

const texts = 'thermostat.advancedSettings';
/**
 * Tells the next page that the user is still in the first setup, so going back from custom
 * settings leads here and not to the summary.
 */
const inWizard = { isFromThermostatSummary: false };

/** Keeping the factory settings writes nothing: they are what the thermostat holds already. */
export function AdvancedSettings({ navigation }: ScreenProps) {
  const [choice, setChoice] = useState<'factory' | 'custom'>('factory');
  const [isKept, setIsKept] = useState(false);
  const thermostat = useLeaveThermostat();

  // The factory branch changes no page. It opens the dialog, and closing that dialog leaves the
  // user here with the choice intact.
  const goOn = () => (choice === 'custom' ? navigation.navigate(Routes.CustomizeSettings, inWizard) : setIsKept(true));

  return (
    <WizardPage
      title={t(`${texts}.selectSettings`)}
      subTitle={t(`${texts}.chooseSettings`)}
      progress={40}
      footer={<ConfigFooter isDisconnect onNext={goOn} onCancel={thermostat.ask} />}
    >
      <OptionCards
        options={[
          { value: 'factory', label: t(`${texts}.factorySettings`), description: t(`${texts}.factorySettingsDesc`) },
          { value: 'custom', label: t(`${texts}.cutomSettings`), description: t(`${texts}.cutomSettingsDesc`) },
        ]}
        value={choice}
        onChange={setChoice}
      />
      <Button
        label={t(`${texts}.notSureMsg`)}
        type={ButtonType.text}
        fontSize={14}
        onPress={() => navigation.navigate(Routes.TroubleShootListingPage, { isFromSettings: true })}
      />

      <SuccessDialog
        isVisible={isKept}
        message={t('thermostat.settingsAppliedMsg')}
        onClose={() => setIsKept(false)}
        primary={{
          label: t('thermostat.continue'),
          action: () => navigation.navigate(Routes.ThermostatTestingSetup, inWizard),
        }}
      />
      {thermostat.dialogs}
    </WizardPage>
  );
}
