/** Which of a record's members are settings, and how their values read. */
import { constants } from '@/core/constants';
import type { ConfigurationRecord } from '@/server/connectedSystems/equipmentQueries';
import { getCapitalizedString } from '@/ui/helpers/getCapitalizedString';
import { DisplayConstants } from '../labels';
import type { Configuration } from './configurationState';
import { valueUnit } from './valueUnit';

const hidden = ['dateTime', 'zones', 'configEditParams', 'fanProgrammingEnabled'];

export const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';

/** The settings that have a value, in the record's order. */
export const filterConfigData = (record: ConfigurationRecord) =>
  Object.fromEntries(
    Object.entries(record).filter(([name, value]) => isText(value) && !hidden.includes(name)),
  ) as Partial<Record<string, string>>;

/** The electric rate has two decimals, unless it is no number. */
export function rounded(name: string, value: string) {
  if (name !== 'electricUtilityRate') return value;
  // Shifted as text: multiplied, 0.145 would come out just below 14.5.
  const cents = Number(`${value}e2`);
  return Number.isNaN(cents) ? value : ((Math.sign(cents) * Math.round(Math.abs(cents))) / 100).toFixed(2);
}

export function shownValue(name: string, value: string) {
  const unit = value === constants.DISABLED ? '' : valueUnit(name);
  return (DisplayConstants[value] ?? getCapitalizedString(rounded(name, value))) + unit;
}

/** The set points that the thermostat reports and that can't be true. */
export function implausibleSetPoints({ record, ranges }: Configuration): string[] {
  const { heatToSetPoint, coolToSetPoint } = ranges ?? {};
  if (!heatToSetPoint || !coolToSetPoint) return [];
  return Object.entries({ heatToSetPoint, coolToSetPoint }).flatMap(([name, { min, max }]) => {
    const value = isText(record[name]) ? Number(record[name]) : Number.NaN;
    return value < min || value > max ? [name] : [];
  });
}
