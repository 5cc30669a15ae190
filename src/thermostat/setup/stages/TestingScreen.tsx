/*
 * Leads through the kinds of test in `testingOptions`, one index at a time, with a card for each
 * stage of the current kind. `useStageTests` talks to the thermostat and says when a kind is
 * complete; only then does the footer offer to go on, to the following kind or, after the last, to
 * the success dialog. Cancel and Back share one question, and both cancelling and troubleshooting
 * let the hook end a running stage before the screen changes.
 */
import { useState } from 'react';
import type { TestingOption } from '@/core/data/thermostatSetup';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { ThermostatRoutes as Routes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { Background } from '@/ui/layout/Background';
import { SuccessDialog } from '../SuccessDialog';
import { useBack } from '../useBack';
import { useCancelQuestion } from '../useCancelQuestion';
import { WizardPage } from '../WizardPage';
import { afterTesting } from './afterTesting';
import { TestingCards } from './TestingCards';
import { testKinds } from './testKinds';
import { useStageTests } from './useStageTests';

const texts = 'thermostat.thermostatTesting.testing';

/** Runs each stage of the equipment once, one kind of test after the other. */
export function TestingScreen({ navigation, route }: ScreenProps<typeof Routes.TestingScreen>) {
  const { initialSelection, testingOptions, isFromThermostatSummary } = route.params;
  const [index, setIndex] = useState(initialSelection);
  const [isDone, setIsDone] = useState(false);
  const option = testingOptions[index] as TestingOption;
  // Undefined at the last kind: with two options, index 1 looks up `testingOptions[2]`. Both the
  // text of the button and the branch in `goOn` depend on this.
  const following = testingOptions[index + 1];
  const tests = useStageTests(option);
  const { isWaiting } = tests;

  const cancel = useCancelQuestion(() => tests.cancel(navigation.goBack));
  // The Back key gets here too, and no disabled button holds it off, so a request made while the
  // thermostat is being asked is dropped here.
  const askToCancel = () => void (isWaiting || cancel.ask());
  useBack(askToCancel);

  function goOn() {
    // `tests` belongs to the option of this render, so the result is kept for the kind just
    // finished, although the index moves on right after.
    tests.saveResult();
    if (following) setIndex(index + 1);
    else setIsDone(true);
  }

  // Navigation is handed to `pause` and not done directly: it follows only once the stage has been
  // ended, and only if this screen still has the focus. If the stop fails, the user stays here
  // with the button to stop it.
  const troubleshoot = () =>
    tests.pause(() => navigation.navigate(Routes.TroubleShootThermostat, { isFromThermostatSummary }));

  return (
    <WizardPage
      title={t(`${texts}.${testKinds[option.key].title}`)}
      subTitle={t(`${texts}.${testKinds[option.key].subTitle}`)}
      ground={<Background />}
      progress={80}
      isFromThermostatSummary={isFromThermostatSummary}
      isLoading={isWaiting}
      footer={
        <>
          {tests.isComplete && (
            <Button
              label={t(`${texts}.${following ? testKinds[following.key].invitation : 'next'}`)}
              onPress={goOn}
              fullWidth
            />
          )}
          <Button
            label={t(`${texts}.cancel`)}
            type={ButtonType.secondary}
            disabled={isWaiting}
            onPress={askToCancel}
            fullWidth
          />
        </>
      }
    >
      {tests.stages.map((stage) => (
        <TestingCards
          key={stage.label}
          kind={option.key}
          stage={stage}
          isWaiting={isWaiting}
          navigateToTroubleshoot={troubleshoot}
        />
      ))}

      <SuccessDialog
        isVisible={isDone}
        message={t(`${texts}.successMessage`)}
        onClose={() => setIsDone(false)}
        primary={{
          label: t(isFromThermostatSummary ? 'thermostat.returnSysSummary' : `${texts}.continue`),
          action: () => navigation.navigate(afterTesting(isFromThermostatSummary)),
        }}
      />
      {cancel.dialog}
      {tests.dialogs}
    </WizardPage>
  );
}
