/*
 * Lets the user pick a new value for one setting and hands it back as text. Picking changes local
 * state alone, and the parent hears of it when the update button is pressed.
 */
import { useState } from 'react';
import type { ThermostatSettingGroup, ThermostatSettingItem } from '@/core/data/thermostatSetup';
import { t } from '@/core/texts/i18n';
import { StatusModal } from '@/ui/dialogs/StatusModal';
import { ValuePicker } from '@/ui/inputs/ValuePicker';
import { pickerValues } from './settingBounds';

type Props = {
  group: ThermostatSettingGroup;
  row: ThermostatSettingItem;
  onUpdate: (chosen: string) => void;
  onCancel: () => void;
};

/** The dialog for one setting. It starts at the present value each time it is drawn. */
export function SettingEditor({ group, row, onUpdate, onCancel }: Props) {
  // Kept as text, because the picker compares texts. The parent removes the dialog after an update
  // or a cancel, so an abandoned pick isn't there the next time.
  const [chosen, setChosen] = useState(String(row.value));
  // The unit goes into the label and never into the value, which is later turned into a number.
  // With 70 chosen, the labels read 69, 70°F, 71.
  const items = pickerValues(row, group.config).map((value) => ({
    value,
    label: value === chosen || value.startsWith('-') ? value + row.unit : value,
  }));

  return (
    <StatusModal
      isVisible
      title={`${t('thermostat.customizeSettings.edit')} ${group.title}`}
      actions={{
        primary: { label: t('thermostat.customizeSettings.updateSetting'), action: () => onUpdate(chosen) },
        secondary: { label: t('thermostat.cancel'), action: onCancel },
      }}
    >
      <ValuePicker label={row.name} items={items} selectedValue={chosen} onChange={setChosen} />
    </StatusModal>
  );
}
