/*
 * Shows one airflow setting as a slider, with the controls that can move it placed above. The card
 * keeps no copy of the choice: each control works out a complete new one, passes it to `onChange`,
 * and the next render draws slider, band and lock from what the caller hands back. The rules that
 * turn a tonnage, CFM per ton or auto-select into a step live in `airflowSuggestions`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { constants } from '@/core/constants';
import { t } from '@/core/texts/i18n';
import { screenDimensions } from '@/ui/helpers/screenDimensions';
import { DropDown } from '@/ui/inputs/DropDown';
import { ToggleButton } from '@/ui/inputs/ToggleButton';
import { Slider } from '@/ui/slider/Slider';
import { Text } from '@/ui/Text';
import {
  type AirflowChoice,
  type AirflowSetting,
  autoSelect,
  chooseCfmPerTon,
  chooseTonnage,
  hasAutoSelect,
  hasCfmChoice,
  hasTonnageChoice,
  isLocked,
  suggestedSteps,
} from './airflowSuggestions';

type Props = {
  setting: AirflowSetting;
  choice: AirflowChoice;
  /**
   * Gets a whole new choice, not just the changed field, so the caller can replace the old one
   * with it.
   */
  onChange: (choice: AirflowChoice) => void;
};

/** The slider of an airflow setting, with the tonnage and airflow choices that move it. */
export function InstallerSetupTonnageCard({ setting, choice, onChange }: Props) {
  // Both dropdowns share this id, so at most one of them counts as open.
  const [openList, setOpenList] = useState<string | null>(null);
  const { item, cfm, tonnageData } = setting;
  const isCooling = item.id === 'highCoolMode' || item.id === 'lowCoolMode';
  // This text is placeholder, label and value of the first entry alike; picking it is recognised
  // by comparison and passed on as an undefined tonnage.
  const noTonnage = t('nfc.installerSetup.coolingTonnage');
  const autoSelectText = t(`nfc.installerSetup.autoSelectDescription${item.id === 'lowCoolMode' ? 'Cool' : 'Heat'}`);
  const steps = suggestedSteps(setting, choice);
  // Tonnage and auto-select count as one because they never appear together: one needs the high
  // cooling airflow, the other a low airflow. The slider gives up 64 for each control, so with
  // both dropdowns on a screen 800 high it gets 800 - 320 - 128 = 352.
  const controls = [hasTonnageChoice(setting) || hasAutoSelect(setting), hasCfmChoice(setting)].filter(Boolean).length;

  // One label per step, with the lowest step at index 0; a range of 1 to 10 gives ten entries.
  const labels = Array.from({ length: item.maxValue - item.minValue + 1 }, () => '');
  for (const { label, value } of item.options) {
    // An option outside the range must be skipped, or it would lengthen the array or land on a
    // negative index.
    if (value >= item.minValue && value <= item.maxValue) labels[value - item.minValue] = label;
  }
  // Comes after the loop so that it replaces an option's label on the same step.
  if (choice.isAutoSelected) labels[choice.value - item.minValue] = t('nfc.installerSetup.suggestedSpeed');

  return (
    <View style={styles.card}>
      {hasTonnageChoice(setting) && (
        <DropDown
          id="tonnage"
          customBoxStyle={styles.list}
          openId={openList}
          setOpenId={setOpenList}
          placeholder={noTonnage}
          value={choice.tonnage}
          items={[
            { label: noTonnage, value: noTonnage },
            ...tonnageData.highCoolingTonnage.map(({ label }) => ({ label, value: label })),
          ]}
          onChange={({ value }) => onChange(chooseTonnage(setting, choice, value === noTonnage ? undefined : value))}
        />
      )}
      {hasCfmChoice(setting) && (
        <DropDown
          id="cfmPerTon"
          customBoxStyle={styles.list}
          openId={openList}
          setOpenId={setOpenList}
          placeholder={t('nfc.installerSetup.cfmAirflowOption')}
          value={choice.cfmPerTon}
          items={[
            { label: t('nfc.installerSetup.cfmAirflowOption'), value: 0 },
            ...constants.CFM_TON_OPTIONS.map((option) => ({ label: `${option} CFM/Ton`, value: option })),
          ]}
          onChange={({ value }) => onChange(chooseCfmPerTon(setting, choice, value || undefined))}
        />
      )}
      {hasAutoSelect(setting) && (
        <View style={styles.autoSelect}>
          <ToggleButton
            accessibilityLabel={autoSelectText}
            value={!!choice.isAutoSelected}
            onChange={(isOn) => onChange(autoSelect(setting, choice, isOn))}
          />
          <Text size="h5" color="secondaryDark" style={styles.autoSelectText}>
            {autoSelectText}
          </Text>
        </View>
      )}
      <Slider
        accessibilityLabel={item.title}
        sliderLength={screenDimensions.screenHeight - 320 - 64 * controls}
        min={item.minValue}
        max={item.maxValue}
        value={choice.value}
        enabled={!isLocked(setting, choice)}
        labelArray={labels}
        customValuesLabel={isCooling ? cfm.map(String) : []}
        showSection={!!steps}
        sectionValues={steps}
        sectionLabel={t(`nfc.installerSetup.${item.id === 'highCoolMode' ? 'suggestedSpeed' : 'designatedSpeed'}`)}
        onValuesChangeFinish={(value) => onChange({ ...choice, value })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 12 },
  list: { width: 256 },
  autoSelect: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  autoSelectText: { flex: 1 },
});
