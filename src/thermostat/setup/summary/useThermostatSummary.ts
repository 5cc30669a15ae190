/*
 * Reads the thermostat's configuration first and then the settings that depend on it, and keeps
 * both for the summary's cards. Each arrival on the screen compares the count of changes with the
 * one noted after the last complete read, and reads again if they differ. All reads go through one
 * `useThermostatTask`, which supplies the spinner and the error.
 */
import { useRef, useState } from 'react';
import type { ThermostatSettingGroup } from '@/core/data/thermostatSetup';
import type { ScreenProps } from '@/core/navigation/mainStack';
import type { ThermostatRoutes } from '@/core/navigation/routes';
import { changesSoFar, readEach } from '../commands';
import { getThermostatConfigs, readGroup } from '../settings/readSettings';
import { useArrival } from '../useArrival';
import { useThermostatTask } from '../useThermostatTask';

export type Configuration = Partial<Record<'systemType' | 'subSystemType' | 'accessory' | 'fanType', string>>;

/** What the thermostat holds. It is read once, and again after anything was written, by whatever way one returns. */
export function useThermostatSummary({ navigation, route }: ScreenProps<typeof ThermostatRoutes.ThermostatSummary>) {
  const [configuration, setConfiguration] = useState<Configuration>({});
  const [settings, setSettings] = useState<ThermostatSettingGroup[]>([]);
  // Undefined until a read has finished. It then equals no count, so the first arrival reads, and
  // so does the next one after a failed read.
  const readAt = useRef<number>(undefined);
  const task = useThermostatTask();

  async function read() {
    // Should this fail, the editor mustn't be handed values from before a change.
    setSettings([]);
    readAt.current = undefined;
    const held = await readEach('subSystemType', 'accessory', 'systemType', 'unit', 'fanType');
    setConfiguration(held);
    setSettings(await getThermostatConfigs(held.unit, held.accessory, held.systemType, held.subSystemType));
    readAt.current = changesSoFar();
  }

  useArrival(() => {
    const isAsked = route.params?.isFromCustomizeSettings || route.params?.isFromWiringConfig;
    // Route parameters outlive the visit; left set, they would cause a new read on every later
    // arrival.
    if (isAsked) navigation.setParams({ isFromCustomizeSettings: false, isFromWiringConfig: false });
    if (isAsked || readAt.current !== changesSoFar()) task.read(read);
  });

  const retry = (group: ThermostatSettingGroup) =>
    task.read(async () => {
      const fresh = await readGroup(group);
      // The group is found by identity, so `retry` needs an object out of the current `settings`;
      // with any other the list stays as it is.
      setSettings(settings.map((each) => (each === group ? fresh : each)));
    });

  return { configuration, settings, retry, dialogs: task.dialogs };
}
