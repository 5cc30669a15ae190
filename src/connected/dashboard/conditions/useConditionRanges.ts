import { useEffect, useState } from 'react';
import { t } from '@/core/texts/i18n';
import { type ConditionName, getControlConfigParams } from '@/server/connectedSystems/controlConfigParams';
import type { EntryTierSettingGroup } from '@/thermostat/model/cloudSettingRows';
import { builtInRanges, type Ranges } from './readings';

type Given = Partial<Record<ConditionName, { min?: unknown; max?: unknown }>>;

const texts = 'thermostat.thermostatSummary.systemSetting';

function setPointRanges(settings: EntryTierSettingGroup[]): Given {
  const rows = settings.find(({ title }) => title === t(`${texts}.minmaxSetpoint`))?.config;
  return {
    coolToSetPoint: rows?.find(({ name }) => name === t(`${texts}.minCoolSetpoint`)),
    heatToSetPoint: rows?.find(({ name }) => name === t(`${texts}.maxHeatSetpoint`)),
  };
}

/**
 * What readings are plausible: for an entry-level thermostat by its own settings, for the others by the published
 * document. Where those name no range, or can't be had, the built-in one stays.
 */
export function useConditionRanges(entryTierSettings: EntryTierSettingGroup[] | undefined): Ranges {
  const [published, setPublished] = useState<Given>();
  const isEntryTier = entryTierSettings !== undefined;

  useEffect(() => {
    if (isEntryTier) return;
    getControlConfigParams().then(
      ({ data }) => setPublished(data.systemConditionsParams),
      () => {},
    );
  }, [isEntryTier]);

  const given = entryTierSettings ? setPointRanges(entryTierSettings) : published;
  const ranges = { ...builtInRanges };
  for (const name of Object.keys(ranges) as ConditionName[]) {
    const { min, max } = given?.[name] ?? {};
    if (typeof min === 'number' && typeof max === 'number') ranges[name] = { min, max };
  }
  return ranges;
}
