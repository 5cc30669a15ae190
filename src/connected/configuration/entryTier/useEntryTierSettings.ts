import { useState } from 'react';
import { constants } from '@/core/constants';
import { useAppSelector } from '@/core/store/hooks';
import { getUserDetailsSelector } from '@/server/user/userSlice';
import { useGetEntryTierConfigs } from '@/thermostat/model/useGetEntryTierConfigs';
import { useTask } from '@/ui/helpers/useTask';
import { mayEdit, useRights } from '../mayEdit';
import { checkConnection, fetchReportSoon } from '../reportAfterSave';
import { settingValues } from './settingValues';
import { type StagedSettings, saveSettings } from './stagedSettings';
import { useGetEntryTierConfigsValues } from './useGetEntryTierConfigsValues';
import { askForUnit, type TemperatureUnit } from './useTemperatureUnit';

export type SaveOutcome = 'saved' | 'failed';

const { VELMORA_ELT } = constants.PRODUCT_TYPE;

type Props = { serialNo: string; temperature: TemperatureUnit; onOutcome: (outcome?: SaveOutcome) => void };

/**
 * Reads, stages and saves an entry-level thermostat's settings, all in one temperature unit. Without a unit its numbers
 * mean nothing, and only the equipment is shown.
 */
export function useEntryTierSettings({ serialNo, temperature, onOutcome }: Props) {
  const { unit } = temperature;
  const rights = useRights();
  const dealerId = useAppSelector(getUserDetailsSelector)?.company?.id ?? '';
  const equipment = useGetEntryTierConfigs(dealerId, VELMORA_ELT, serialNo, unit);
  const cloud = useGetEntryTierConfigsValues(equipment, Boolean(unit));
  const [staged, setStaged] = useState<StagedSettings>({});
  const saving = useTask();

  const groupsWith = (changes: StagedSettings) =>
    settingValues(equipment.settingData, { ...cloud.values, ...changes }, equipment.accessory);

  async function save() {
    onOutcome(undefined);
    // In another unit the same number is another temperature, and the homeowner may have changed it since.
    if ((await askForUnit()) !== unit) return onOutcome('failed');
    const isSaved = await saveSettings(serialNo, staged, groupsWith({}));
    onOutcome(isSaved ? 'saved' : 'failed');
    if (!isSaved) return checkConnection();
    setStaged({});
    cloud.accept(staged);
    fetchReportSoon('wallControl');
  }

  const isLoading = equipment.isInitialQueryLoading || cloud.isLoading || temperature.isLoading;
  return {
    groups: groupsWith(staged),
    isEmpty: cloud.isEmpty,
    reading: {
      isLoading,
      hasFailed: !isLoading && (equipment.hasFailed || cloud.hasFailed || temperature.hasFailed),
      reload() {
        if (!unit) temperature.askAgain();
        if (equipment.hasFailed) equipment.askAgain();
        cloud.reload();
      },
    },
    rights,
    isEditable: mayEdit(rights, VELMORA_ELT),
    hasChanges: Object.keys(staged).length > 0,
    isSaving: saving.isRunning,
    stage: (field: string, value: string) => setStaged((before) => ({ ...before, [field]: value })),
    save: () => void saving.run(save),
  };
}
