import { useState } from 'react';
import { constants } from '@/core/constants';
import { useAppSelector } from '@/core/store/hooks';
import type { SaveOutcome } from '@/server/connectedSystems/sendChange';
import { getUserDetailsSelector } from '@/server/user/userSlice';
import { useGetEntryTierConfigs } from '@/thermostat/model/useGetEntryTierConfigs';
import { checkConnection, useSaves } from '../../saves';
import { askForUnit, type TemperatureUnit } from '../../useTemperatureUnit';
import { mayEdit, useRights } from '../mayEdit';
import { rowsOf, settingValues } from './settingValues';
import { changesInWords, type StagedSettings, saveSettings } from './stagedSettings';
import { useGetEntryTierConfigsValues } from './useGetEntryTierConfigsValues';

const { VELMORA_ELT } = constants.PRODUCT_TYPE;

export type Props = {
  serialNo: string;
  temperature: TemperatureUnit;
  name?: string;
  onOutcome: (outcome?: SaveOutcome) => void;
};

/**
 * Reads, stages and saves an entry-level thermostat's settings, all in one temperature unit. Without a unit its numbers
 * mean nothing, and only the equipment is shown.
 */
export function useEntryTierSettings({ serialNo, temperature, name, onOutcome }: Props) {
  const { unit } = temperature;
  const rights = useRights();
  const dealerId = useAppSelector(getUserDetailsSelector)?.company?.id ?? '';
  const equipment = useGetEntryTierConfigs(dealerId, VELMORA_ELT, serialNo, unit);
  const cloud = useGetEntryTierConfigsValues(equipment, Boolean(unit));
  const [staged, setStaged] = useState<StagedSettings>({});
  const { sent, save } = useSaves(constants.WALL_CONTROL_TYPE, name, { look: cloud.reload, show: onOutcome });

  const groupsWith = (changes: StagedSettings) =>
    settingValues(equipment.settingData, { ...cloud.values, ...changes }, equipment.accessory);
  const held = groupsWith({});
  // What the thermostat holds meanwhile, as after a save whose answer was lost, is no change any more.
  const isHeld = ([field, value]: [string, string]) =>
    rowsOf(held).some((row) => row.configRoute === field && row.value === value);
  const changes = Object.fromEntries(Object.entries(staged).filter((each) => !isHeld(each)));
  const shown = groupsWith(changes);

  async function send() {
    // In another unit the same number is another temperature, and the homeowner may have changed it since.
    if ((await askForUnit()) !== unit) return 'failed';
    const outcome = await saveSettings(serialNo, changes, held);
    if (outcome === 'saved') {
      setStaged({});
      cloud.accept(changes);
    } else checkConnection();
    return outcome;
  }

  const isLoading = equipment.isInitialQueryLoading || cloud.isLoading || temperature.isLoading;
  return {
    /** While a save is under way, only what the thermostat holds. */
    groups: sent === undefined ? shown : held,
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
    isEditable: mayEdit(rights, VELMORA_ELT) && sent === undefined,
    hasChanges: Object.keys(changes).length > 0,
    sent,
    stage: (field: string, value: string) => setStaged((before) => ({ ...before, [field]: value })),
    save: () => void save(changesInWords(shown, changes), send, 'wallControl'),
  };
}
