import { useEffect, useState } from 'react';
import { constants } from '@/core/constants';
import { useAppSelector } from '@/core/store/hooks';
import { useGetWallControlStatus } from '@/server/connectedSystems/useConnectedSystemData';
import { getUserDetailsSelector } from '@/server/user/userSlice';
import { useGetEntryTierConfigs } from '@/thermostat/model/useGetEntryTierConfigs';
import { useTask } from '@/ui/helpers/useTask';
import { mayEdit, useRights } from '../mayEdit';
import { checkConnection, fetchReportSoon } from '../reportAfterSave';
import { settingValues } from './settingValues';
import { type StagedSettings, saveSettings } from './stagedSettings';
import { useGetEntryTierConfigsValues } from './useGetEntryTierConfigsValues';

export type SaveOutcome = 'saved' | 'failed';

const { VELMORA_ELT } = constants.PRODUCT_TYPE;

/**
 * Reads, stages and saves an entry-level thermostat's settings, all in one temperature unit. Without a unit its numbers
 * mean nothing: the unit is asked for, and only the equipment is shown.
 */
export function useEntryTierSettings(serialNo: string, unit: string, setOutcome: (outcome?: SaveOutcome) => void) {
  const rights = useRights();
  const dealerId = useAppSelector(getUserDetailsSelector)?.company?.id ?? '';
  const equipment = useGetEntryTierConfigs(dealerId, VELMORA_ELT, serialNo, unit);
  const cloud = useGetEntryTierConfigsValues(equipment, Boolean(unit));
  const { getWallControlStatusBySerialNo: askForUnit, ...status } = useGetWallControlStatus();
  const [staged, setStaged] = useState<StagedSettings>({});
  const saving = useTask();

  useEffect(() => {
    if (!unit) void askForUnit();
  }, [unit, askForUnit]);

  const groupsWith = (changes: StagedSettings) =>
    settingValues(equipment.settingData, { ...cloud.values, ...changes }, equipment.accessory);

  async function save() {
    setOutcome(undefined);
    const isSaved = await saveSettings(serialNo, staged, groupsWith({}));
    setOutcome(isSaved ? 'saved' : 'failed');
    if (!isSaved) return checkConnection();
    setStaged({});
    cloud.accept(staged);
    fetchReportSoon('wallControl', 'wallControlStatus');
  }

  const lacksUnit = !unit && !status.loading && Boolean(status.data ?? status.error);
  const isLoading = equipment.isInitialQueryLoading || cloud.isLoading || Boolean(serialNo && !unit && !lacksUnit);
  return {
    groups: groupsWith(staged),
    isEmpty: cloud.isEmpty,
    reading: {
      isLoading,
      hasFailed: !isLoading && (equipment.hasFailed || cloud.hasFailed || lacksUnit),
      reload() {
        if (!unit) void askForUnit();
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
