import { useState } from 'react';
import { constants } from '@/core/constants';
import { useAppSelector } from '@/core/store/hooks';
import { getState } from '@/core/store/storeAccess';
import { getUserDetailsSelector } from '@/server/user/userSlice';
import { useGetEntryTierConfigs } from '@/thermostat/model/useGetEntryTierConfigs';
import { useTask } from '@/ui/helpers/useTask';
import { lookAgainSoon, useSecondLook } from '../../reportAfterSave';
import { mayEdit, useRights } from '../mayEdit';
import { rowsOf, settingValues } from './settingValues';
import { type StagedSettings, saveSettings } from './stagedSettings';
import { useGetEntryTierConfigsValues } from './useGetEntryTierConfigsValues';
import { askForUnit, type TemperatureUnit } from './useTemperatureUnit';

export type SaveOutcome = 'saved' | 'failed';

/** Gives what to call with the save's outcome. */
export type BeginSave = (changes: StagedSettings) => (outcome: SaveOutcome) => void;

const { VELMORA_ELT } = constants.PRODUCT_TYPE;

type Props = { serialNo: string; temperature: TemperatureUnit; beginSave: BeginSave };

/**
 * Reads, stages and saves an entry-level thermostat's settings, all in one temperature unit. Without a unit its numbers
 * mean nothing, and only the equipment is shown.
 */
export function useEntryTierSettings({ serialNo, temperature, beginSave }: Props) {
  const { unit } = temperature;
  const rights = useRights();
  const dealerId = useAppSelector(getUserDetailsSelector)?.company?.id ?? '';
  const equipment = useGetEntryTierConfigs(dealerId, VELMORA_ELT, serialNo, unit);
  const cloud = useGetEntryTierConfigsValues(equipment, Boolean(unit));
  const [staged, setStaged] = useState<StagedSettings>({});
  const saving = useTask();
  useSecondLook(cloud.reload);

  const groupsWith = (changes: StagedSettings) =>
    settingValues(equipment.settingData, { ...cloud.values, ...changes }, equipment.accessory);
  const held = groupsWith({});
  // What the thermostat holds meanwhile, as after a save whose answer was lost, is no change any more.
  const isHeld = ([field, value]: [string, string]) =>
    rowsOf(held).some((row) => row.configRoute === field && row.value === value);
  const changes = Object.fromEntries(Object.entries(staged).filter((each) => !isHeld(each)));

  async function save() {
    const { systemId } = getState().orbis;
    const tell = beginSave(changes);
    // In another unit the same number is another temperature, and the homeowner may have changed it since.
    if ((await askForUnit()) !== unit) return tell('failed');
    const isSaved = await saveSettings(serialNo, changes, held);
    tell(isSaved ? 'saved' : 'failed');
    // The unit has just been asked for.
    lookAgainSoon(systemId, 'wallControl', ...(isSaved ? [] : ['wallControlStatus' as const]));
    if (!isSaved) return;
    setStaged({});
    cloud.accept(changes);
  }

  const isLoading = equipment.isInitialQueryLoading || cloud.isLoading || temperature.isLoading;
  return {
    groups: groupsWith(changes),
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
    isEditable: mayEdit(rights, VELMORA_ELT) && !saving.isRunning,
    hasChanges: Object.keys(changes).length > 0,
    isSaving: saving.isRunning,
    stage: (field: string, value: string) => setStaged((before) => ({ ...before, [field]: value })),
    save: () => void saving.run(save),
  };
}
