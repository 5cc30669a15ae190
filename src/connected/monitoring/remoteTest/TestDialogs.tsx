/*
 * Lays the dialogs of a remote test over its screen: two failures, a warning soon after opening,
 * and the wait for an answer. Failure and wait follow the test's state, so their buttons only call
 * back and the owner has to change that state. The warning alone is held here, as it depends on
 * nothing but the time since mounting.
 */
import { useEffect, useState } from 'react';
import { t } from '@/core/texts/i18n';
import { ButtonType } from '@/ui/buttons/Button';
import { ModalType, StatusModal } from '@/ui/dialogs/StatusModal';
import { ConnectingModal } from '../../ConnectingModal';
import type { TestState } from './testStates';

/**
 * Keyed by what waitsFor can hold. The texts are looked up once, when the module loads; a retry
 * passes none to the connecting dialog.
 */
const messages = {
  lastTest: [t('orbis.testEquipment.initializingTest'), t('orbis.testEquipment.endingLastTest')],
  start: [t('orbis.testEquipment.initializingTest')],
  stop: [t('orbis.testEquipment.disconnecting')],
  retry: undefined,
};

type Props = { state: TestState; onDismiss: () => void; onGiveUp: () => void };

export function TestDialogs({ state: { failure, waitsFor }, onDismiss, onGiveUp }: Props) {
  const [isWarning, setIsWarning] = useState(false);
  // Runs once per mount, so a warning closed with OK stays closed. The cleanup drops the timer
  // when the screen goes within the 600 ms.
  useEffect(() => {
    const timer = setTimeout(() => setIsWarning(true), 600);
    return () => clearTimeout(timer);
  }, []);

  const ok = (action: () => void) => ({ primary: { label: t('modals.buttonLabel.ok'), action } });
  return (
    <>
      <StatusModal
        isVisible={failure === 'equipment'}
        modalType={ModalType.error}
        title={t('orbis.testEquipment.error.title')}
        message={t('orbis.testEquipment.error.description')}
        actions={ok(onDismiss)}
      />
      <StatusModal
        isVisible={failure === 'thermostat'}
        modalType={ModalType.error}
        title={t('configuration.errModalTitle')}
        message={t('configuration.errModalText')}
        actions={ok(onDismiss)}
      />
      <StatusModal
        isVisible={isWarning}
        title={t('orbis.testEquipment.alert.title')}
        message={t('orbis.testEquipment.alert.description')}
        buttonType={ButtonType.secondary}
        actions={ok(() => setIsWarning(false))}
      />
      <ConnectingModal
        isVisible={waitsFor !== undefined}
        messages={waitsFor && messages[waitsFor]}
        onClose={onGiveUp}
      />
    </>
  );
}
