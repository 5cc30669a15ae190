/*
 * Explains in a dialog why a dashboard row doesn't open. The parent holds the reason: setting one
 * shows the matching texts, and onClose is expected to clear it.
 */
import { StyleSheet } from 'react-native';
import { t } from '@/core/texts/i18n';
import { ButtonType } from '@/ui/buttons/Button';
import { ModalType, StatusModal } from '@/ui/dialogs/StatusModal';
import { theme } from '@/ui/theme/theme';

const texts = 'orbis.controlDetails';

/**
 * Each entry holds text keys in the order title, message, button. The reasons callers may pass are
 * derived from these names, so a new entry is enough to allow a new one.
 */
const dialogs = {
  notEnabled: [`${texts}.notEnabledMessage`, `${texts}.notEnabledDescription`, 'modals.buttonLabel.close'],
  noPlc: [`${texts}.unavailableMessage`, `${texts}.unavailableDescription`, 'global.ok'],
  dealersOnly: [`${texts}.servicingDealerOnlyMessage`, `${texts}.servicingDealerOnlyDescription`, 'global.ok'],
  noConnection: ['configuration.errModalTitle', 'configuration.errModalText', 'modals.buttonLabel.ok'],
} as const;

/** Why a row of the dashboard doesn't open. */
export type Refusal = keyof typeof dialogs;

export function DashboardDialogs({ refusal, onClose }: { refusal: Refusal | undefined; onClose: () => void }) {
  if (!refusal) return null;
  const [title, message, button] = dialogs[refusal];
  // A lost connection looks like an error; the other reasons are plain notices with a grey button
  // and text aligned left.
  const look =
    refusal === 'noConnection'
      ? { modalType: ModalType.error }
      : { buttonType: ButtonType.primaryGrey, modalTitleStyle: styles.text, modalDescriptionStyle: styles.message };
  return (
    <StatusModal
      isVisible
      title={t(title)}
      message={t(message)}
      actions={{ primary: { label: t(button), action: onClose } }}
      {...look}
    />
  );
}

/**
 * Kept apart from the style sheet because message builds on it. The const assertion keeps values
 * such as 'left' literal, as the style types require.
 */
const text = { alignSelf: 'stretch', textAlign: 'left', color: theme.colors.grey[400] } as const;
const styles = StyleSheet.create({ text, message: { ...text, ...theme.fonts.regular, lineHeight: 22 } });
