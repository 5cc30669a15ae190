/*
 * Runs the activation of one module as soon as the screen mounts and draws its progress. The
 * route's parameters feed `handleActivation`, which reports each step through a callback. The
 * count of steps begun gives both the ring's percentage and the text below it. Success leads to
 * the menu, and failure opens a dialog.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import type { BluetoothRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { useKeepAwake } from '@/platform/keepAwake';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { WarningBand } from '../board/WarningBand';
import { ActivationErrorDialog } from './pairing/ActivationErrorDialog';
import { type ActivationStep, activationSteps, handleActivation } from './pairing/activation';
import { ProgressRing } from './pairing/ProgressRing';
import { useAttempt } from './pairing/useAttempt';

/**
 * Counted when a step begins, not when it ends: with the third step begun the ring stands at 45.
 */
const percentForEachStep = 15;

/** Activates a new module for its unit. It begins when the screen opens, and ends when the screen is left. */
export function BluetoothActivateEquipment({ route }: ScreenProps<typeof BluetoothRoutes.ActivateEquipment>) {
  const { oduModelNumber: model, oduSerialNumber: serial, btmSerialNumber } = route.params;
  const attempt = useAttempt();
  const [stepsBegun, setStepsBegun] = useState(0);
  const [hasFailed, setHasFailed] = useState(false);

  useKeepAwake();
  useEffect(() => {
    // `Math.max` keeps the ring from running backwards if an earlier step is reported again.
    const show = (step: ActivationStep) => setStepsBegun((begun) => Math.max(begun, activationSteps.indexOf(step) + 1));
    // The effect runs again if `attempt` or a parameter changes, so `attempt` has to stay the same
    // object between renders.
    void attempt.start(
      async (signal) => {
        await handleActivation({ model, serial }, btmSerialNumber, signal, show);
        attempt.finishAtMenu();
      },
      () => setHasFailed(true),
    );
  }, [attempt, model, serial, btmSerialNumber]);

  // Before the first report the index is -1, which finds nothing, so the text for creating
  // credentials shows from the start.
  const step = t(`bluetooth.newEquipment.${activationSteps[stepsBegun - 1] ?? 'createCredentials'}`);
  return (
    <Page
      layout="fixed"
      top={<WarningBand text={t('bluetooth.firmware.updateInstruction')} testID="warningView" />}
      contentStyle={styles.content}
    >
      <ProgressRing percent={stepsBegun * percentForEachStep} name={step} />
      <Text size="h2" face="bold" align="center">
        {step}
      </Text>
      <ActivationErrorDialog isVisible={hasFailed} />
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center', gap: 24, paddingBottom: 96 },
});
