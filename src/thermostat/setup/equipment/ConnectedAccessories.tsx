/*
 * Takes one choice of accessory, writes it to the thermostat, and then stores it and moves on to
 * the wiring. The choice is local state until the write is done, and the equipment data arrives
 * through the route and is passed to the store at the same moment. Cancelling leads back to the
 * equipment questions once it is confirmed.
 */
import { useState } from 'react';
import { type AccessoryOutput, accessory_output } from '@/core/constants/enums';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { ThermostatRoutes as Routes } from '@/core/navigation/routes';
import { dispatch } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { Accordion } from '@/ui/layout/Accordion';
import { accessoryToDisplay } from '../../model/displayTexts';
import { setAccessories, setIsFromThermostatTesting, setSystemData } from '../../thermostatSlice';
import { ConfigFooter } from '../ConfigFooter';
import { paths, writeSettings } from '../commands';
import { answerCard, OptionCards } from '../OptionCards';
import { useCancelQuestion } from '../useCancelQuestion';
import { useThermostatTask } from '../useThermostatTask';
import { WizardPage } from '../WizardPage';

const texts = 'thermostat.thermostatConfig';
const { NONE, HUMIDIFIER, DEHUMIDIFIER, VENTILATION } = accessory_output;

/** Asks what hangs on the accessory output, and writes that at once. */
export function ConnectedAccessories({ navigation, route }: ScreenProps<typeof Routes.ConnectedAccessories>) {
  const { systemData, isFromThermostatSummary } = route.params;
  // Preset, so the technician can go on at once, and NONE is then written like any other choice.
  const [accessory, setAccessory] = useState<AccessoryOutput>(NONE);
  const task = useThermostatTask();
  const cancel = useCancelQuestion(() => navigation.navigate(Routes.SystemSetup, { isFromThermostatSummary }));

  const goOn = () =>
    task.write(async () => {
      // The write has to come first: if it rejects, the dispatches and the navigation below are
      // skipped, and the store does not take on an accessory that the thermostat may not have.
      await writeSettings({ [paths.accessory]: accessory });
      dispatch(setSystemData(systemData));
      dispatch(setAccessories(accessory));
      dispatch(setIsFromThermostatTesting(false));
      navigation.navigate(Routes.WiringConfiguration, { isFromThermostatSummary });
    });

  // Both groups get the same value and setter, so together they form one choice. Picking
  // HUMIDIFIER replaces NONE, and the accordion's frame then takes the chosen style.
  const cards = (...values: AccessoryOutput[]) => (
    <OptionCards
      options={values.map((value) => ({ value, label: accessoryToDisplay(value) }))}
      value={accessory}
      onChange={setAccessory}
    />
  );

  return (
    <WizardPage
      title={t(`${texts}.accessoryTitle`)}
      subTitle={t(`${texts}.accessoryMessage`)}
      progress={20}
      isFromThermostatSummary={isFromThermostatSummary}
      footer={<ConfigFooter onNext={goOn} onCancel={cancel.ask} />}
    >
      {cards(NONE)}
      <Accordion
        title={t(`${texts}.accessory`)}
        arrowSize={32}
        mainContainerStyle={[answerCard.card, accessory !== NONE && answerCard.chosen]}
      >
        {cards(HUMIDIFIER, DEHUMIDIFIER, VENTILATION)}
      </Accordion>
      {cancel.dialog}
      {task.dialogs}
    </WizardPage>
  );
}
