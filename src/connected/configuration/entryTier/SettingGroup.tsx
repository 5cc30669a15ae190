/*
 * Draws one titled group of entry-tier settings, with a hint under the titles that have one. Each
 * setting becomes a row, and a press on it reports the field's configRoute through onOpen. Two
 * constant lists decide how a field is treated, whatever its value.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { constants } from '@/core/constants';
import { t } from '@/core/texts/i18n';
import type { EntryTierSettingGroup } from '@/thermostat/model/cloudSettingRows';
import { SummaryItem } from '@/ui/layout/SummaryItem';
import { Text } from '@/ui/Text';
import { Notice } from '../ConfigurationNotices';
import { parseValue } from './settingValues';

const texts = 'thermostat.thermostatSummary.systemSetting';

/**
 * Keyed by the translated title because the lookup uses the group's title as displayed; the two
 * texts must match exactly.
 */
const hints = new Map([
  [t(`${texts}.stageSettings`), t(`${texts}.stageSettingsText`)],
  [t(`${texts}.minmaxSetpoint`), t(`${texts}.minmaxText`)],
]);

/**
 * Fields listed here can't be edited even when isEditable is true. The wider type lets includes
 * take any string.
 */
const fixedFields: readonly string[] = constants.VIEW_ONLY_ENTRY_TIER_FIELDS;
const equipmentFields: readonly string[] = constants.SYSTEM_CONFIG_ENTRY_TIER_FIELDS;

type Buttons = { isEditable: boolean; onOpen: (field: string) => void };

export function SettingGroup({ group: { title, config }, ...buttons }: Buttons & { group: EntryTierSettingGroup }) {
  const hint = hints.get(title);
  return (
    <View style={styles.group}>
      <Text role="heading" size="h5" face="bold">
        {title}
      </Text>
      {hint && <Notice text={hint} />}
      {config.map((row) => (
        <Row
          key={row.configRoute}
          field={row.configRoute}
          label={row.name}
          text={parseValue(row) + row.unit}
          {...buttons}
        />
      ))}
    </View>
  );
}

/**
 * Value and unit arrive joined as one string, so memo can compare the props by value and skip rows
 * that have not changed. That also needs an onOpen that stays the same, as a state setter does.
 */
const Row = memo(({ field, label, text, isEditable, onOpen }: Buttons & Record<'field' | 'label' | 'text', string>) => (
  <SummaryItem
    label={label}
    value={text}
    isEdit={isEditable && !fixedFields.includes(field)}
    editableConfigScreen
    systemConfig={equipmentFields.includes(field)}
    alwaysViewOnlyConfig={fixedFields.includes(field)}
    handleEditClick={() => onOpen(field)}
  />
));

const styles = StyleSheet.create({ group: { paddingVertical: 8 } });
