/*
 * Two dialogs for the connection screens. Neither holds state: the screen decides when one is
 * visible and what its buttons do.
 */
import { t } from '@/core/texts/i18n';
import { ModalType, StatusModal } from '@/ui/dialogs/StatusModal';

/**
 * What trying again means is up to the caller: the instructions start over, the list goes back a
 * screen.
 */
export const ConnectionErrorDialog = ({ isVisible, onTryAgain }: { isVisible: boolean; onTryAgain: () => void }) => (
  <StatusModal
    isVisible={isVisible}
    waits
    modalType={ModalType.error}
    title={t('thermostat.connectionError.title')}
    message={t('thermostat.connectionError.message')}
    actions={{ primary: { label: t('thermostat.connectionError.tryAgain'), action: onTryAgain } }}
  />
);

type CancelProps = { isVisible: boolean; onYes: () => void; onNo: () => void };

/**
 * "Yes" confirms the cancelling, so `onYes` is the way out and `onNo` stays.
 */
export const CancelConnectionDialog = ({ isVisible, onYes, onNo }: CancelProps) => (
  <StatusModal
    isVisible={isVisible}
    modalType={ModalType.error}
    message={t('thermostat.selectThermostat.cancelMsg')}
    actions={{
      primary: { label: t('thermostat.selectThermostat.yesMsg'), action: onYes },
      secondary: { label: t('thermostat.selectThermostat.noMsg'), action: onNo },
    }}
  />
);
