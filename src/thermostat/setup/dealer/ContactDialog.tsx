/*
 * Puts one question with three ways out: save the typed text, go on without one, or close. It
 * doesn't judge the address; that is left to the owner, who gets the text through onSave.
 */
import { useState } from 'react';
import { t } from '@/core/texts/i18n';
import { InputModal } from '@/ui/dialogs/InputModal';

const texts = 'thermostat.dealerSelection';

type Props = { onSave: (text: string) => void; onSkip: () => void; onClose: () => void };

/** Asks for the homeowner's e-mail address. It starts empty each time it is drawn. */
export function ContactDialog({ onSave, onSkip, onClose }: Props) {
  // Only whether there is any text is kept here, to hold Save back until then. It starts as true
  // to match the empty field.
  const [isEmpty, setIsEmpty] = useState(true);
  return (
    <InputModal
      isVisible
      isContactModal
      title={t(`${texts}.customerContact`)}
      message={t(`${texts}.contactMsg`)}
      captionText={t(`${texts}.emailAddress`)}
      onChange={(text) => setIsEmpty(text === '')}
      actions={{
        primary: { label: t(`${texts}.save`), action: onSave, disabled: isEmpty },
        secondary: { label: t(`${texts}.continueWithoutContact`), action: onSkip },
      }}
      showCloseButton
      closeAction={onClose}
    />
  );
}
