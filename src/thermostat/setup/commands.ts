/** How the set-up reads and writes. Whatever wasn't answered "ok" rejects. */
import { bleCommand } from '@/core/constants/enums';
import type { SettingValue } from '../link/commandResult';
import { sendWhenFree } from '../link/sendWhenFree';
import { getConfigName } from '../model/settings';

export const paths = {
  systemType: getConfigName('system_type'),
  subSystemType: getConfigName('subsystem_type'),
  accessory: getConfigName('accessory_output'),
  fanType: getConfigName('fan_type'),
  changeOverType: getConfigName('change_over_type'),
  unit: 'system/temp_unit_format',
  model: 'system/model',
};

type Name = keyof typeof paths;

/** One READ for each name, in this order. A value that the thermostat didn't give is absent. */
export async function readEach<Asked extends Name>(...names: Asked[]) {
  const values: Partial<Record<Asked, string>> = {};
  for (const name of names) {
    const path = paths[name];
    const answer = await sendWhenFree({ method: bleCommand.READ, params: [path] });
    values[name] = answer[path]?.toString();
  }
  return values;
}

let changes = 0;

/** Grows with each write, also with one that got no answer: what was read before it may be out of date. */
export const changesSoFar = () => changes;

export function writeSettings(params: Record<string, SettingValue>) {
  changes += 1;
  return sendWhenFree({ method: bleCommand.WRITE, params });
}
