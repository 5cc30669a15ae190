/** A configuration is what the server said, the edit rules and the staged changes. All that is shown follows from these. */
import type { ControlConfigParams, EditRules } from '@/server/connectedSystems/controlConfigParams';
import type { ConfigurationRecord } from '@/server/connectedSystems/equipmentQueries';

/** Any text or number, 0 and the empty text too. It goes back to the server as it came. */
export type ZoneId = string | number;
export type Zone = Record<string, unknown> & { id: ZoneId };

/** Without a zone, a setting of the product itself. */
export type SettingAddress = { name: string; zoneId?: ZoneId };

/** What the technician has chosen and not yet saved. Of a zone only its id and its changed settings. */
export type Staged = { settings: Record<string, string>; zones: Zone[] };

export type ProductRules = {
  editRules?: EditRules & { zones?: EditRules };
  ranges?: ControlConfigParams['systemConditionsParams'];
};

export type Configuration = ProductRules & {
  /** The product type, such as "Indoor Unit". */
  type: string;
  isEcobee: boolean;
  record: ConfigurationRecord;
  staged: Staged;
};

export const nothingStaged: Staged = { settings: {}, zones: [] };

export const zonesOf = ({ zones }: ConfigurationRecord) => (Array.isArray(zones) ? (zones as Zone[]) : []);

const changed = (zones: Zone[], changes: Zone[]) =>
  zones.map((zone) => ({ ...zone, ...changes.find(({ id }) => id === zone.id) }));

export function stage({ settings, zones }: Staged, { name, zoneId: id }: SettingAddress, value: string): Staged {
  if (id === undefined) return { settings: { ...settings, [name]: value }, zones };
  const change = { id, [name]: value };
  return { settings, zones: zones.some((zone) => zone.id === id) ? changed(zones, [change]) : [...zones, change] };
}

export const withChanges = (record: ConfigurationRecord, { settings, zones }: Staged): ConfigurationRecord => ({
  ...record,
  ...settings,
  zones: changed(zonesOf(record), zones),
});
