/** What the picker offers for a setting, so that it stays in step with the others of its group. */
import type { ThermostatSettingItem } from '@/core/data/thermostatSetup';
import { type Bounds, linkedBounds, stepsWithin } from '../../model/linkedBounds';
import { getConfigName, settings } from '../../model/settings';
import { off, on } from './settingValue';

function boundsOf(row: ThermostatSettingItem, group: ThermostatSettingItem[]): Bounds {
  const rowOf = (key: string) => group.find(({ configRoute }) => configRoute === getConfigName(key));
  const value = (key: string) => Number(rowOf(key)?.value) || undefined;
  /** A limit that names a setting without a value is that setting's own limit. */
  const limit = (side: keyof Bounds) => {
    const bound = row[side];
    return typeof bound === 'number' ? bound : (value(bound) ?? Number(rowOf(bound)?.[side]));
  };
  const own = { min: limit('min'), max: limit('max') };
  return linkedBounds(settings.find(({ path }) => path === row.configRoute)?.key, own, value);
}

/** Never empty: where the other settings leave no room, the present value. */
export function pickerValues(row: ThermostatSettingItem, group: ThermostatSettingItem[]) {
  if (row.isOnOff) return [on, off];
  const values = stepsWithin(boundsOf(row, group), row.resolution);
  return values.length > 0 ? values : [String(row.value)];
}
