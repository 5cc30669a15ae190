/** Settings whose limits move with the value of another one. */
import { entryOf } from './entryOf';
import type { SettingKey } from './ruleSchema';
import { validateSetPointDelta } from './setPointDelta';

export type Bounds = { min: number; max: number };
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

/** A setting's own limits, narrowed by the present values of the others. */
export const linkedBounds = (key: string | undefined, own: Bounds, value: ValueOf): Bounds => ({
  ...own,
  ...entryOf(links, key)?.(own, value),
});

/** None where the limits leave no room. */
export function stepsWithin({ min, max }: Bounds, step: number) {
  const values: string[] = [];
  for (let value = Math.ceil(min / step) * step; value <= max; value += step) values.push(String(value));
  return values;
}
