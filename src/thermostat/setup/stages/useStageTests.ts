import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import type { TestingOption } from '@/core/data/thermostatSetup';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useAppSelector } from '@/core/store/hooks';
import { dispatch } from '@/core/store/storeAccess';
import { coverTaps } from '@/ui/dialogs/DialogLayer';
import { connectedSerialNumber, runningStage } from '../../link/runningStages';
import { endRunningStage, endTestMode, leaveStage, startStage } from '../../link/stageTest';
import type { Stage } from '../../model/subSystems';
import { changeRunningStage, getThermostatRunningStageSelector } from '../../thermostatSlice';
import { useArrival } from '../useArrival';
import { useThermostatTask } from '../useThermostatTask';
import { testKinds } from './testKinds';

/** A stage that was tried is neither new nor confirmed. */
type Marks = Partial<Record<Stage, 'starting' | 'tried' | 'confirmed'>>;

/** The stages of one kind of test. A card changes only once the thermostat has answered. */
export function useStageTests(option: TestingOption) {
  const navigation = useAppNavigation();
  const [marks, setMarks] = useState<Marks>({});
  const running = useAppSelector(getThermostatRunningStageSelector);
  const task = useThermostatTask({ hasSpinner: false });
  const mark = (stage: Stage, now: Marks[Stage]) => setMarks((before) => ({ ...before, [stage]: now }));

  useArrival(() => {
    const isShown = option.testModes.some(({ name }) => name === running);
    // A stage that can be ended here is minded again, and to leave it is news.
    if (isShown) dispatch(changeRunningStage({ serialNumber: connectedSerialNumber(), isLeft: false, isNews: false }));
    else void leaveStage();
  });
  // For the ways off the screen that ask nobody, such as the menu's sign-in.
  useFocusEffect(useCallback(() => () => void (runningStage()?.isLeft || leaveStage()), []));

  async function start(stage: Stage) {
    if (running && running !== stage) await endTestMode();
    // Whoever has left meanwhile could no longer stop it.
    if (!navigation.isFocused()) return;
    mark(stage, 'starting');
    await startStage(stage).finally(() => mark(stage, 'tried'));
  }

  async function confirm(stage: Stage) {
    await endTestMode();
    mark(stage, 'confirmed');
  }

  const [first, second] = option.testModes.map(({ name }) => marks[name]);
  const stages = option.testModes.map(({ name, label }, index) => {
    const isRunning = running === name && marks[name] !== 'starting';
    const isConfirmed = marks[name] === 'confirmed';
    const isLocked = index === 0 ? second === 'tried' : first !== 'confirmed';
    return {
      label,
      number: index === 0 ? (1 as const) : (2 as const),
      isRunning,
      isConfirmed,
      /** The second stage asks as soon as it is its turn. */
      asksForConfirmation: isRunning || (index > 0 && !isLocked && !isConfirmed),
      isLocked: isLocked && !isRunning,
      async toggle() {
        await task.write(isRunning ? endTestMode : () => start(name));
        coverTaps(); // or the second tap of a double tap undoes the first
      },
      confirm: () => task.write(() => confirm(name)),
    };
  });

  /** Whoever has left the screen while the thermostat was asked is moved no more. */
  const ifHere = (goOn: () => void) => void (navigation.isFocused() && goOn());

  const isComplete = stages.every(({ isConfirmed }) => isConfirmed);
  const saveResult = () => isComplete && dispatch(testKinds[option.key].setCompleted(true));

  return {
    stages,
    isComplete,
    isWaiting: task.isRunning,
    saveResult,
    /** Calls `goOn` once no stage runs. */
    pause: (goOn: () => void) => task.write(() => endRunningStage().then(() => ifHere(goOn))),
    /** The same, but it also ends a test of which the app knows nothing. */
    cancel: (goOn: () => void) =>
      task.write(async () => {
        saveResult();
        if (!isComplete) await endTestMode();
        ifHere(goOn);
      }),
    dialogs: task.dialogs,
  };
}

export type StageTest = ReturnType<typeof useStageTests>['stages'][number];
