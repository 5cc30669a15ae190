import { useEffect, useEffectEvent, useState } from 'react';
import type { ThermostatSettingGroup, ThermostatSettingItem } from '@/core/data/thermostatSetup';
import { readEach, writeSettings } from '../commands';
import { useThermostatTask } from '../useThermostatTask';
import { getThermostatConfigs } from './readSettings';
import { getSelectedValue } from './settingValue';

/** The settings that the summary has read already or, without any, those of the thermostat. */
export function useCustomSettings(given: ThermostatSettingGroup[] | undefined) {
  const [groups, setGroups] = useState(given ?? []);
  const [hasWritten, setHasWritten] = useState(false);
  const task = useThermostatTask();

  const read = useEffectEvent(() =>
    task.readWithRetry(async () => {
      const held = await readEach('systemType', 'subSystemType', 'accessory', 'unit');
      setGroups(await getThermostatConfigs(held.unit, held.accessory, held.systemType, held.subSystemType));
    }),
  );
  useEffect(() => {
    if (given?.length) setGroups(given);
    else read();
  }, [given]);

  const update = (row: ThermostatSettingItem, value: string) =>
    task.write(async () => {
      await writeSettings({ [row.configRoute]: getSelectedValue(value) });
      const updated = (each: ThermostatSettingItem) => (each === row ? { ...row, value } : each);
      setGroups(groups.map((group) => ({ ...group, config: group.config.map(updated) })));
      setHasWritten(true);
    });

  return { groups, hasWritten, update, dialogs: task.dialogs };
}
