import { configToDisplayName, getConfigName, type Setting } from './settings';

const labels = (...keys: Setting['key'][]) => keys.map((key) => configToDisplayName[getConfigName(key)] ?? '');

/** The rows that lead a group of the customer's configuration, by their labels. */
export const configSortOrder: Readonly<Record<string, readonly string[]>> = {
  'Basic Settings': labels('mode', 'clsp', 'htsp'),
  'Stage Settings': labels('config_cool_delta_stg1_on', 'config_heat_delta_stg1_on'),
  'Min/Max Setpoint': labels('set_point_delta', 'max_htsp', 'min_clsp'),
  'Fan Settings': labels('fan_purge_cool', 'fan_purge_heat'),
  'Overcool to Dehumidify': labels('dry_mode', 'overcool_setpoint', 'drymode_set_point'),
} satisfies Partial<Record<Setting['cloudGroup'], string[]>>;

/** A new list: first the records whose field stands in `order`, then the others as they came. */
export function sortByReference<Row>(list: readonly Row[], order: readonly string[], field: keyof Row) {
  const positions = new Map<unknown, number>(order.map((text, position) => [text, position]));
  const positionOf = (row: Row) => positions.get(row[field]) ?? order.length;
  return [...list].sort((a, b) => positionOf(a) - positionOf(b));
}
