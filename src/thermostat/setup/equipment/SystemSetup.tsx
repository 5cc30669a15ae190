/*
 * Draws the equipment questions from one state object and sends each answer through `send`, which
 * lets `systemSetupSteps` work out the next state. The units are asked first, then the stages,
 * with dialogs laid over them. When a state carries an outcome, its types go to the store and its
 * system data travels to the accessories screen by route. Back and Cancel depend on the step:
 * later steps lead to the first one, and the first one leads off the screen.
 */
import { Fragment, useState } from 'react';
import { StyleSheet } from 'react-native';
import { constants } from '@/core/constants';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { ThermostatRoutes as Routes } from '@/core/navigation/routes';
import { dispatch, getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { coverTaps } from '@/ui/dialogs/DialogLayer';
import { Text } from '@/ui/Text';
import { thermostatConstants } from '../../model/thermostatConstants';
import { setChangeOverType, setFanType, setSubSystemConfig, startSystemSetup } from '../../thermostatSlice';
import { ConfigFooter } from '../ConfigFooter';
import { OptionCards } from '../OptionCards';
import { useArrival } from '../useArrival';
import { useBack } from '../useBack';
import { useCancelQuestion } from '../useCancelQuestion';
import { useLeaveThermostat } from '../useLeaveThermostat';
import { WizardPage } from '../WizardPage';
import { ConfigCheckbox } from './ConfigCheckbox';
import { SystemSetupDialogs } from './SystemSetupDialogs';
import {
  canGoOn,
  firstState,
  type SetupEvent,
  type SetupState,
  subSystemTypeOf,
  systemSetupSteps,
  systemTypeOf,
} from './systemSetupSteps';

const texts = 'thermostat.thermostatConfig';
const { SYSTEM_SETUP, COOL_STAGE } = constants.THERMOSTAT;

/** Asks which equipment hangs on the thermostat. Nothing is written until the wiring is confirmed. */
export function SystemSetup({ navigation, route }: ScreenProps<typeof Routes.SystemSetup>) {
  const { isFromThermostatSummary = false } = route.params ?? {};
  const [state, setState] = useState(firstState);
  const isFirstStep = state.step === SYSTEM_SETUP;
  const thermostat = useLeaveThermostat();
  const cancel = useCancelQuestion(() => send('back'));

  // Send one event per render. `state` is the one of the last render, so a second event sent
  // before the next render would start from the same state and overwrite the first.
  function send(event: SetupEvent) {
    const after = systemSetupSteps(state, event);
    setState(after);
    if (after.step !== state.step) coverTaps(); // the next question has its buttons in the same place
    // `isFirstStep` still describes the step before the event, so this runs when the units are
    // confirmed. The footer's button is disabled until an indoor unit is ticked.
    if (isFirstStep && event === 'next') dispatch(startSystemSetup(systemTypeOf(after)));
    // Only the event that answers the last question gets past this line.
    if (!after.outcome) return;
    const { systemData, subSystemConfig, fanType, changeOverType } = after.outcome;
    dispatch(setSubSystemConfig(subSystemConfig));
    dispatch(setFanType(fanType));
    dispatch(setChangeOverType(changeOverType));
    navigation.navigate(Routes.ConnectedAccessories, { systemData, isFromThermostatSummary });
  }

  // With a connected peripheral, the return to the first step has to be confirmed; without one it
  // happens at once.
  function pressCancel() {
    if (isFirstStep) thermostat.ask();
    else if (getState().thermostat.connectedPeripheral) cancel.ask();
    else send('back');
  }

  // Unticks the units on arrival, since the state outlives a visit if the screen stays mounted.
  useArrival(() => send('restart'));
  useBack(() => {
    if (!isFirstStep) send('back');
    else if (isFromThermostatSummary) navigation.navigate(Routes.ThermostatSummary);
    else thermostat.ask();
  });

  // The footer is judged as if no dialog were open. A missing changeover answer therefore blocks
  // the dialog's own button and not this one.
  return (
    <WizardPage
      title={t(`${texts}.HVACSystemSetup`)}
      subTitle={isFirstStep ? t(`${texts}.selectSetup`) : stageQuestion(state)}
      progress={20}
      isFromThermostatSummary={isFromThermostatSummary}
      footer={
        <ConfigFooter
          disabled={!canGoOn({ ...state, dialog: undefined })}
          isDisconnect={isFirstStep}
          onNext={() => send('next')}
          onCancel={pressCancel}
        />
      }
    >
      {isFirstStep ? <Units state={state} send={send} /> : <Stages state={state} send={send} />}
      <SystemSetupDialogs state={state} send={send} />
      {cancel.dialog}
      {thermostat.dialogs}
    </WizardPage>
  );
}

type StepProps = { state: SetupState; send: (event: SetupEvent) => void };

/** One unit outside at most, and one inside. */
const places = [
  { place: 'outdoor', units: ['ac', 'heatPump'] },
  { place: 'indoor', units: ['furnace', 'fanCoil'] },
] as const;

/**
 * A unit is disabled while the other in its place is ticked: with `ac` ticked, `heatPump` is
 * blocked, but `furnace` and `fanCoil` are not. Were both outdoor units ticked, the steps would
 * treat them as `ac` alone.
 */
const Units = ({ state, send }: StepProps) =>
  places.map(({ place, units }) => (
    <Fragment key={place}>
      <Text role="heading" size="h4" face="bold" style={styles.place}>
        {t(`${texts}.${place}`)}
      </Text>
      {units.map((unit) => (
        <ConfigCheckbox
          key={unit}
          label={t(`${texts}.${unit}`)}
          checked={state[unit]}
          disabled={units.some((other) => other !== unit && state[other])}
          handleOnPress={() => send({ [unit]: !state[unit] })}
        />
      ))}
    </Fragment>
  ));

/**
 * Fits the two stage steps only, as any step but COOL_STAGE names the indoor unit. For a heat pump
 * with a furnace, it names the heat pump first and the furnace next.
 */
function stageQuestion({ step, ac, furnace }: SetupState) {
  const [outdoor, indoor] = [ac ? 'ac' : 'heatPump', furnace ? 'furnace' : 'fanCoil'] as const;
  return t(`${texts}.select`) + t(`${texts}.${step === COOL_STAGE ? outdoor : indoor}`) + t(`${texts}.stage`);
}

function Stages({ state, send }: StepProps) {
  const isOutdoor = state.step === COOL_STAGE;
  const asked = isOutdoor ? 'selectedCoolStage' : 'selectedHeatStage';
  // Each heat stage is tried on a copy of the state and blocked if no type results. After a
  // two-stage heat pump, a furnace can only have a single stage. The outdoor step blocks nothing,
  // because the heat stage is asked after it.
  const options = Object.values(thermostatConstants.SYSTEM_SETUP).map((value) => ({
    value,
    label: value,
    disabled: !isOutdoor && !subSystemTypeOf({ ...state, selectedHeatStage: value }),
  }));
  return <OptionCards options={options} value={state[asked]} onChange={(value) => send({ [asked]: value })} />;
}

const styles = StyleSheet.create({ place: { marginTop: 8 } });
