/*
 * Takes one firmware update from start to outcome and offers the user the actions that fit each
 * stage. A single `run` is shared by the hooks here and by `MinutesLeft` and `StepList`, while the
 * screen itself only starts, cancels or leaves it. The `outcome` it reports picks the button, the
 * dialog and the centre of the page. `decide` is separate: it is set while the run waits for an
 * answer from the user.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import { openAbove } from '@/core/navigation/navigate';
import { BluetoothRoutes, NFCRoutes } from '@/core/navigation/routes';
import { t } from '@/core/texts/i18n';
import { useKeepAwake } from '@/platform/keepAwake';
import { Button, ButtonType } from '@/ui/buttons/Button';
import { ModalType, StatusModal } from '@/ui/dialogs/StatusModal';
import { Icon } from '@/ui/Icon';
import { Background } from '@/ui/layout/Background';
import { Page } from '@/ui/layout/Page';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';
import { hideStatusModal } from '../../board/statusModal';
import { useBackKeyToDisconnect } from '../headerControls';
import { TRModule2 } from '../transport/TRModule2';
import { MinutesLeft, StepList, useUpdateStatus } from './UpdateProgress';
import { updateRun } from './updateRun';

/** Updates all boards that run old firmware. It begins when the screen opens, and ends when the screen is left. */
export function BluetoothFirmwareInstall({ navigation, route }: ScreenProps<typeof BluetoothRoutes.FirmwareInstall>) {
  // Held in state so that each render gets the same run. A new object per render would make the
  // effect below leave the update and start another.
  const [run] = useState(updateRun);
  const outcome = useUpdateStatus(run, 'outcome');
  const decide = useUpdateStatus(run, 'decide');
  // The `sendingUpdate` step alone can be cancelled. In the others the button stays disabled until
  // the update has succeeded.
  const canCancel = useUpdateStatus(run, 'step') === 'sendingUpdate';
  // Hides the success and failure dialogs without touching `outcome`, so the page behind still
  // shows how the update ended.
  const [isOutcomeRead, setIsOutcomeRead] = useState(false);
  const hasSucceeded = outcome === 'succeeded';

  useKeepAwake();
  useBackKeyToDisconnect();
  // Nothing waits for `start`; its result arrives through the status hooks. `leave` is the
  // cleanup, run when the screen unmounts. It is handed over detached, as `run.cancel` is below,
  // so neither may rely on `this`.
  useEffect(() => {
    void run.start();
    return run.leave;
  }, [run]);
  useEffect(() => {
    // An open question whether to disconnect would otherwise follow the user to the next screen.
    if (outcome) hideStatusModal();
    // A cancelled update has no dialog of its own, and the screen just closes.
    if (outcome === 'cancelled') navigation.goBack();
  }, [outcome, navigation]);

  // The dialog is marked as read first, so that it doesn't stay open over the next screen.
  // Navigation doesn't wait for the session to close.
  const leaveUnit = () => {
    setIsOutcomeRead(true);
    void TRModule2.closeSession();
    navigation.navigate(NFCRoutes.ConnectToEquipmentHome);
  };
  // Serves both buttons of the failure dialog: cancel leads to pairing just as retry does.
  const pairAgain = () => {
    setIsOutcomeRead(true);
    openAbove(NFCRoutes.ConnectToEquipmentHome, BluetoothRoutes.PairToEquipment);
  };
  // `name` comes after the spread, so it wins over a `name` in the route's own parameters.
  const showVersions = () => {
    const name = t('bluetooth.faults.tabLabel.firmware');
    openAbove(BluetoothRoutes.ConnectMenu, BluetoothRoutes.FaultsScreen, { ...route.params, name });
  };

  // The one button has three states: cancel while sending, disabled in between, and complete after
  // success. Its `testID` keeps the cancel text throughout. The last dialog is open exactly as
  // long as `decide` is set, and answers it with true to go on or false to give up.
  return (
    <Page
      ground={<Background />}
      top={<StayNear />}
      isLoading={!outcome}
      stacksActions
      actions={
        <Button
          label={t(hasSucceeded ? 'bluetooth.firmware.complete' : 'bluetooth.firmware.cancel')}
          testID={t('bluetooth.firmware.cancel')}
          type={canCancel || hasSucceeded ? ButtonType.primary : ButtonType.whiteBG}
          disabled={!canCancel && !hasSucceeded}
          fullWidth
          onPress={hasSucceeded ? showVersions : run.cancel}
        />
      }
    >
      <View style={styles.centre}>{hasSucceeded ? <Success /> : <MinutesLeft run={run} />}</View>
      <StepList run={run} />

      <StatusModal
        isVisible={hasSucceeded && !isOutcomeRead}
        modalType={ModalType.success}
        isLow
        message={t('bluetooth.firmware.updateSuccessful')}
        actions={{ primary: { label: t('modals.buttonLabel.ok'), action: leaveUnit } }}
        onBackDropPress={() => setIsOutcomeRead(true)}
      />
      <StatusModal
        isVisible={outcome === 'failed' && !isOutcomeRead}
        modalType={ModalType.error}
        title={t('bluetooth.firmware.installationErrorTitle')}
        message={t('bluetooth.firmware.installationErrorMessage')}
        actions={{
          primary: { label: t('modals.buttonLabel.retry'), action: pairAgain },
          secondary: { label: t('modals.buttonLabel.cancel'), action: pairAgain },
        }}
      />
      <StatusModal
        isVisible={decide !== undefined}
        title={t('bluetooth.firmware.updateInterruptedTitle')}
        message={t('bluetooth.firmware.updateInterruptedMessage')}
        actions={{
          primary: { label: t('bluetooth.firmware.updateTryAgain'), action: () => decide?.(true) },
          secondary: { label: t('bluetooth.firmware.cancel'), action: () => decide?.(false) },
        }}
      />
    </Page>
  );
}

/**
 * Stands at the top in every stage, even after the outcome is known.
 */
const StayNear = () => (
  <View style={styles.band}>
    <Icon name="ErrorSmall" />
    <Text size="h5" face="medium" style={styles.bandText}>
      {t('bluetooth.toast.pairing')}
    </Text>
  </View>
);

/**
 * Takes the place of the minutes left, and remains after the success dialog is dismissed.
 */
const Success = () => (
  <>
    <Icon name="Success" size={128} color={theme.colors.green} />
    <Text size="h2" face="bold">
      {t('bluetooth.firmware.updateSuccessful')}
    </Text>
  </>
);

/**
 * `flexShrink` lets a long text in the band wrap beside its icon instead of running past the edge.
 */
const styles = StyleSheet.create({
  centre: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, paddingBottom: 16 },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 16,
    backgroundColor: theme.colors.primaryLight[400],
  },
  bandText: { flexShrink: 1 },
});
