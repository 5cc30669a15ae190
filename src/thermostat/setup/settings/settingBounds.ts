/** What the picker offers for a setting, so that it stays in step with the others of its group. */
import type { ThermostatSettingItem } from '@/core/data/thermostatSetup';
import type { SettingKey } from '../../model/ruleSchema';
import { validateSetPointDelta } from '../../model/setPointDelta';
import { getConfigName } from '../../model/settings';
import { off, on } from './settingValue';

type Bounds = { min: number; max: number };
/** The present value of another setting. 0 counts as none. */
type ValueOf = (key: SettingKey) => number | undefined;
type Link = (own: Bounds, value: ValueOf) => Partial<Bounds>;

/** One degree apart, in both units. */
const below =
  (key: SettingKey): Link =>
  ({ max }, value) => {
    const other = value(key);
    return other && other <= max ? { max: other - 1 } : {};
  };
const above =
  (key: SettingKey): Link =>
  ({ min }, value) => {
    const other = value(key);
    return other && other >= min ? { min: other + 1 } : {};
  };

/** How near one set point may come to the other. */
function validateHeatToAndCoolTo(key: 'htsp' | 'clsp', value: ValueOf) {
  const delta = value('set_point_delta') ?? 0;
  return key === 'htsp' ? (value('clsp') ?? 0) - delta : (value('htsp') ?? 0) + delta;
}

const links: Partial<Record<SettingKey, Link>> = {
  set_point_delta: ({ min, max }, value) => ({ max: validateSetPointDelta(value('htsp'), value('clsp'), min, max) }),
  min_clsp: ({ max }, value) => ({ max: Math.min(max, value('clsp') ?? max) }),
  max_htsp: ({ min }, value) => ({ min: Math.max(min, value('htsp') ?? min) }),
  htsp: ({ max }, value) => (value('clsp') ? { max: Math.min(max, validateHeatToAndCoolTo('htsp', value)) } : {}),
  clsp: ({ min }, value) => (value('htsp') ? { min: Math.max(min, validateHeatToAndCoolTo('clsp', value)) } : {}),
  compressor_lockout_temp: below('auxiliary_heat_lockout_temp'),
  auxiliary_heat_lockout_temp: above('compressor_lockout_temp'),
  config_cool_delta_stg1_on: below('config_cool_delta_stg2_on'),
  config_cool_delta_stg2_on: above('config_cool_delta_stg1_on'),
  config_heat_delta_stg1_on: below('config_heat_delta_stg2_on'),
  config_heat_delta_stg2_on: above('config_heat_delta_stg1_on'),
  config_heat_delta_aux1_on: below('config_heat_delta_aux2_on'),
  config_heat_delta_aux2_on: above('config_heat_delta_aux1_on'),
};

function boundsOf(row: ThermostatSettingItem, group: ThermostatSettingItem[]): Bounds {
  const rowOf = (key: string) => group.find(({ configRoute }) => configRoute === getConfigName(key));
  const value = (key: string) => Number(rowOf(key)?.value) || undefined;
  /** A limit that names a setting without a value is that setting's own limit. */
  const limit = (side: keyof Bounds) => {
    const bound = row[side];
    return typeof bound === 'number' ? bound : (value(bound) ?? Number(rowOf(bound)?.[side]));
  };
  const own = { min: limit('min'), max: limit('max') };
  const [, link] = Object.entries(links).find(([key]) => getConfigName(key) === row.configRoute) ?? [];
  return { ...own, ...link?.(own, value) };
}

/** Never empty: where the other settings leave no room, the present value. */
export function pickerValues(row: ThermostatSettingItem, group: ThermostatSettingItem[]) {
  if (row.isOnOff) return [on, off];
  const { min, max } = boundsOf(row, group);
  const step = row.resolution;
  const values: string[] = [];
  for (let value = Math.ceil(min / step) * step; value <= max; value += step) values.push(String(value));
  return values.length > 0 ? values : [String(row.value)];
}
