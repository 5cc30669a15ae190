/*
 * Shows the dialogs about refreshing and relearning a connected system, each driven by its own
 * flag in the store. Whoever raises a flag opens the dialog, and the buttons here lower it again.
 * Confirming a relearn leads from the question to the loader and on to the relearn itself. The
 * keep-alive error dialog is mounted beside them and gets nothing from here.
 */
import { StyleSheet } from 'react-native';
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent, logEventData } from '@/core/analytics/events';
import { useAppSelector } from '@/core/store/hooks';
import { dispatch } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { setOrbisModal } from '@/server/connectedSystems/connectedSystemsSlice';
import { getOrbisModalsSelector } from '@/server/connectedSystems/selectors';
import { useRelearnSystem } from '@/server/connectedSystems/useRelearnSystem';
import { KeepAliveErrorModal } from '@/thermostat/link/KeepAliveErrorModal';
import { ModalType, StatusModal } from '@/ui/dialogs/StatusModal';
import { WaitingModal } from '@/ui/dialogs/WaitingModal';
import { theme } from '@/ui/theme/theme';

/** Dialogs about connected systems, which stand above every screen. Screens raise them through `setOrbisModal`. */
export function ConnectedSystemDialogs() {
  // The flags are independent of each other. Nothing here keeps two dialogs from being open at
  // once, so the steps that lead from one to the next must lower the first flag themselves.
  const { refreshFailure, relearnConfirmation, relearnFailure, relearnLoading } =
    useAppSelector(getOrbisModalsSelector);
  const { handleRelearn } = useRelearnSystem();

  // The question is lowered first, and the loader is raised 100 ms later, so the two dialogs don't
  // change places in the same step. The loader's flag is set before the relearn begins, and the
  // event is logged after the relearn has resolved.
  function relearn() {
    dispatch(setOrbisModal({ relearnConfirmation: false }));
    setTimeout(async () => {
      dispatch(setOrbisModal({ relearnLoading: true }));
      await handleRelearn();
      logEventData(t('orbis.customerDetails.relearnTitle'));
    }, 100);
  }

  // Closing the failure dialog is also the moment at which the failure is logged, not the moment
  // it occurs.
  function closeRelearnFailure() {
    dispatch(setOrbisModal({ relearnFailure: false }));
    logAnalyticsEvent(eventNames.relearnFailure);
  }

  return (
    <>
      <StatusModal
        isVisible={refreshFailure}
        modalType={ModalType.error}
        title={t('orbis.customerDetails.errors.activationErrorTitle')}
        message={t('orbis.customerDetails.errors.activationErrorDescription')}
        actions={{
          primary: {
            label: t('modals.buttonLabel.ok'),
            action: () => dispatch(setOrbisModal({ refreshFailure: false })),
          },
        }}
      />
      <StatusModal
        isVisible={relearnConfirmation}
        title={t('orbis.customerDetails.relearnTitle')}
        message={t('orbis.customerDetails.relearnModalDesc')}
        modalDescriptionStyle={styles.explanation}
        actions={{
          primary: { label: 'Relearn', action: relearn },
          secondary: {
            label: t('bluetooth.newEquipment.cancel'),
            // Cancelling only lowers the question; no relearn is started and nothing is logged.
            action: () => dispatch(setOrbisModal({ relearnConfirmation: false })),
          },
        }}
      />
      <StatusModal
        isVisible={relearnFailure}
        modalType={ModalType.error}
        title={t('orbis.customerDetails.errors.relearnErrorTitle')}
        message={t('orbis.customerDetails.errors.relearnErrorDescription')}
        actions={{ primary: { label: t('modals.buttonLabel.ok'), action: closeRelearnFailure } }}
      />
      <WaitingModal
        isVisible={relearnLoading}
        message={t('orbis.customerDetails.relearnLoader')}
        onClose={() => dispatch(setOrbisModal({ relearnLoading: false }))}
      />
      <KeepAliveErrorModal />
    </>
  );
}

const { typography } = theme;

/**
 * Replaces the look of the dialog's description for the relearn question alone: the text takes the
 * full width and starts at the left.
 */
const styles = StyleSheet.create({
  explanation: { ...typography.p, alignSelf: 'stretch', textAlign: 'left' },
});
