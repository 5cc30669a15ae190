import { useState } from 'react';
import { t } from '@/core/texts/i18n';
import { StatusModal } from '@/ui/dialogs/StatusModal';
import { ValuePicker } from '@/ui/inputs/ValuePicker';

type Props = {
  label: string;
  /** The present value. It is among the choices. */
  value: string;
  choices: { label: string; value: string }[];
  /** Otherwise the choices can only be looked at. */
  isEditable: boolean;
  title?: string;
  confirmLabel: string;
  /** The confirming button is off until another value is chosen. */
  needsChoice?: boolean;
  /** Never called with the present value. */
  onChoose: (value: string) => void;
  onClose: () => void;
};

/** The dialog for one setting. Draw it only while it is open: it starts at the present value. */
export function SettingDialog({ label, value, choices, onChoose, onClose, ...props }: Props) {
  // Close must not turn into the confirming button under a finger, as when a save ends behind the dialog.
  const [wasEditable] = useState(props.isEditable);
  const isEditable = wasEditable && props.isEditable;
  const [picked, setPicked] = useState<string>();
  // An answer that arrives meanwhile can take a choice away.
  const chosen = choices.find((choice) => choice.value === picked)?.value ?? value;

  function confirm() {
    if (chosen !== value) onChoose(chosen);
    onClose();
  }

  const actions = isEditable
    ? {
        primary: { label: props.confirmLabel, action: confirm },
        tertiary: { label: t('modals.buttonLabel.cancel'), action: onClose },
      }
    : { primary: { label: t('modals.buttonLabel.close'), action: onClose } };

  return (
    <StatusModal
      isVisible
      title={(isEditable && props.title) || t('configuration.modalTitle')}
      actions={actions}
      primaryDisable={isEditable && props.needsChoice && chosen === value}
    >
      <ValuePicker label={label} items={choices} selectedValue={chosen} onChange={setPicked} />
    </StatusModal>
  );
}
