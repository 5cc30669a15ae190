/** What connected equipment takes as a value, and what a homeowner does at an entry-level thermostat. */
import { reportedRules } from '@/thermostat/model/ruleLookup';
import { entryTierNpmMapping, reverseEntryTierMapping } from '@/thermostat/model/settings';
import { isAllowed } from '../../../devices/thermostatSettings.ts';
import document from '../editConfiguration.json';

type Settings = Record<string, string>;
type Choices = Partial<Record<string, { options?: string[] }>>;

/** Settings that the cloud marks as read-only. */
export const fixed = ['altitude', 'freezeLimit', 'maxRPM', 'humidifierMaintenanceInterval'];

const { ecobee, solvane } = document.controlConfigEditParams;
const { zones, ...wallControl } = solvane.wallControl;
export const choices = { ...solvane, wallControl, zones, ecobee: ecobee.wallControl };

export const areOffered = (offered: Choices, changes: Settings) =>
  Object.entries(changes).every(([name, value]) => !fixed.includes(name) && offered[name]?.options?.includes(value));

const unitOf = (held: Settings) => (held.tempUnitFormat === 'C' ? 'C' : 'F');

function ruleOf(held: Settings, field: string) {
  const key = reverseEntryTierMapping[field];
  return key && reportedRules(held.systemType, held.subsystemType)?.[key];
}

/** For an entry-level thermostat. */
export function areWithinLimits(held: Settings, changes: Settings) {
  const present = (key: string) => ({ ...held, ...changes })[entryTierNpmMapping[key] ?? ''];
  return Object.entries(changes).every(([field, value]) => {
    const rule = ruleOf(held, field);
    return rule && isAllowed(rule, rule.type === 'option' ? value : Number(value), unitOf(held), present);
  });
}

/** The other temperatures are differences. */
const absolute = /SetPoint$|^m(ax|in).*Setpoint$|Temp$/;

/** All temperatures of an entry-level thermostat in the unit that it doesn't use now. */
export function inOtherUnit(held: Settings): Settings {
  const toCelsius = unitOf(held) === 'F';
  const temperatures = Object.keys(held).filter((field) => ruleOf(held, field)?.type === 'temprange');
  const converted = temperatures.map((field) => {
    const [value, zero] = [Number(held[field]), absolute.test(field) ? 32 : 0];
    return [field, String(toCelsius ? Math.round((value - zero) / 0.9) / 2 : Math.round(value * 1.8 + zero))];
  });
  return { ...Object.fromEntries(converted), tempUnitFormat: toCelsius ? 'C' : 'F' };
}
