/*
 * Keeps a draft of one setting's value and lets the user change it, on the airflow card for a
 * slider item and with radio buttons otherwise. OK checks the draft, then either passes it to
 * onConfirm and closes, or swaps the editor for an error message. Cancel closes without passing
 * anything on.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts/i18n';
import { ModalType, StatusModal } from '@/ui/dialogs/StatusModal';
import { RadioButtonGroup } from '@/ui/inputs/RadioButtonGroup';
import { theme } from '@/ui/theme/theme';
import { type AirflowChoice, type AirflowSources, openingChoice, rangeError } from '../airflow/airflowSuggestions';
import { InstallerSetupTonnageCard } from '../airflow/InstallerSetupTonnageCard';
import type { InstallerSettingItem } from './settingRows';

type Props = {
  item: InstallerSettingItem;
  title: string;
  message: string;
  airflow: AirflowSources;
  /** Why a value can't be taken, beyond the dialog's own rules. */
  findRefusal?: (value: number) => string | undefined;
  onConfirm: (choice: AirflowChoice) => void;
  onClose: () => void;
};

/** Edits one setting. Nothing leaves the dialog before OK, and a refused value never does. */
export function SettingDialog({ item, title, message, airflow, findRefusal, onConfirm, onClose }: Props) {
  // The airflow helpers and the card take the item together with its sources. Undefined marks a
  // setting with radio buttons, which also skips the range check.
  const setting = item.type === 'SLIDER' ? { item, ...airflow } : undefined;
  // The opening choice is worked out on mount only. A different item in the same mounted dialog
  // would keep the old draft.
  const [choice, setChoice] = useState<AirflowChoice>(() => (setting ? openingChoice(setting) : { value: item.value }));
  const [refusal, setRefusal] = useState('');

  const confirm = () => {
    // The range comes first: findRefusal is asked only when rangeError gives null or undefined, or
    // when there is no slider.
    const reason = (setting && rangeError(setting, choice)) ?? findRefusal?.(choice.value);
    if (reason) return setRefusal(reason);
    onConfirm(choice);
    onClose();
  };

  if (refusal) {
    // OK on the error closes the whole dialog and drops the draft; it doesn't lead back to the
    // editor.
    const actions = { primary: { label: t('nfc.installerSetup.ok'), action: onClose } };
    // A dialog of its own: a double tap on "OK" leaves it open.
    return <StatusModal key="refusal" isVisible modalType={ModalType.error} message={refusal} actions={actions} />;
  }
  return (
    <StatusModal
      isVisible
      modalType={ModalType.installerSetting}
      title={title}
      message={message}
      modalDescriptionStyle={styles.message}
      actions={{
        primary: { label: t('nfc.installerSetup.ok'), action: confirm },
        secondary: { label: t('nfc.installerSetup.cancel'), action: onClose },
      }}
    >
      {setting ? (
        <InstallerSetupTonnageCard setting={setting} choice={choice} onChange={setChoice} />
      ) : (
        <View style={styles.choices}>
          <RadioButtonGroup
            options={item.options}
            value={choice.value}
            onChange={({ value }) => setChoice({ value })}
          />
        </View>
      )}
    </StatusModal>
  );
}

const styles = StyleSheet.create({
  choices: { marginTop: 8 },
  message: { ...theme.typography.h5, ...theme.fonts.medium, color: theme.colors.secondaryText },
});
