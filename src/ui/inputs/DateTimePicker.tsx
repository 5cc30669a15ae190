/*
 * Lets the user pick an instant in one of two ways. Where the platform offers `askForDateTime`,
 * that is called on mounting and the modal stays hidden; elsewhere the modal shows
 * `DateTimeControl`. Both ways end in `confirm`, or in `onDismiss` alone when cancelled.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { askForDateTime, DateTimeControl } from '@/platform/dateTimePicker';
import { ModalType, StatusModal } from '../dialogs/StatusModal';
import { kitText } from '../kitTexts';

type Props = {
  title: string;
  value: Date;
  minimumDate: Date;
  maximumDate: Date;
  /** Gets an instant within the limits. `onDismiss` follows. */
  onUpdate: (at: Date) => void;
  onDismiss: () => void;
};

/** Asks for a date and a time for as long as it is mounted. */
export function DateTimePicker({ value, onUpdate, onDismiss, ...limits }: Props) {
  // The choice in the modal until OK; `askForDateTime` hands its pick straight to `confirm`.
  const [picked, setPicked] = useState(value);

  function confirm(at: Date) {
    // Moves a pick outside the limits to the nearer one: with 10:00 to 18:00, 19:00 becomes 18:00.
    onUpdate(new Date(Math.min(Math.max(+at, +limits.minimumDate), +limits.maximumDate)));
    onDismiss();
  }

  const askSystem = useEffectEvent(() => askForDateTime?.({ ...limits, value, onPick: confirm, onCancel: onDismiss }));
  useEffect(() => askSystem(), []);

  return (
    <StatusModal
      isVisible={!askForDateTime}
      modalType={ModalType.installerSetting}
      title={limits.title}
      onBackDropPress={onDismiss}
      onBack={onDismiss}
      actions={{
        primary: { label: kitText('modals.buttonLabel.ok'), action: () => confirm(picked) },
        secondary: { label: kitText('runTime.cancel'), action: onDismiss },
      }}
    >
      <DateTimeControl {...limits} value={picked} onPick={setPicked} />
    </StatusModal>
  );
}
