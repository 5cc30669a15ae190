import { useEffect, useEffectEvent, useState } from 'react';
import type { ThermostatSettingGroup, ThermostatSettingItem } from '@/core/data/thermostatSetup';
import { readEach, writeSettings } from '../commands';
import { useThermostatTask } from '../useThermostatTask';
import { getThermostatConfigs } from './readSettings';
import { degreesIn, getSelectedValue, isTemperature } from './settingValue';

/** The settings that the summary has read already or, without any, those of the thermostat. */
export function useCustomSettings(given: ThermostatSettingGroup[] | undefined) {
  const [groups, setGroups] = useState(given ?? []);
  /** What the summary has read is out of date. */
  const [hasChanged, setHasChanged] = useState(false);
  const task = useThermostatTask();

  async function readAll() {
    const held = await readEach('systemType', 'subSystemType', 'accessory', 'unit');
    setGroups(await getThermostatConfigs(held.unit, held.accessory, held.systemType, held.subSystemType));
  }

  const read = useEffectEvent(() => task.readWithRetry(readAll));
  useEffect(() => {
    if (given?.length) setGroups(given);
    else read();
  }, [given]);

  const update = (row: ThermostatSettingItem, value: string) =>
    task.write(async () => {
      // In another unit the same number is another temperature, and somebody may have changed it at the thermostat.
      if (isTemperature(row) && row.unit !== degreesIn((await readEach('unit')).unit)) {
        setHasChanged(true);
        await readAll();
        throw new Error('The thermostat uses another unit now');
      }
      await writeSettings({ [row.configRoute]: getSelectedValue(value) });
      const updated = (each: ThermostatSettingItem) => (each === row ? { ...row, value } : each);
      setGroups(groups.map((group) => ({ ...group, config: group.config.map(updated) })));
      setHasChanged(true);
    });

  return { groups, hasChanged, update, dialogs: task.dialogs };
}
