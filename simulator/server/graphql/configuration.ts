/** How a system's equipment is set, and what the app changes of it. */
import { iso, reportedAt } from '../data/equipment/climate.ts';
import { controlSettings, indoorSettings, outdoorSettings } from '../data/equipment/settings.ts';
import type { Equipment } from '../data/equipment/state.ts';
import { equipmentSubject, type Sent } from '../equipmentSubject.ts';

type Settings = Record<string, string>;

/** The settings of all kinds of wall control. */
const everyControlSetting: Settings = Object.assign({}, ...Object.values(controlSettings));

const fixed = ['altitude', 'freezeLimit', 'maxRPM', 'humidifierMaintenanceInterval'];

/** Settings with the rules for changing them. Those that the equipment doesn't know are null. */
const configuration = (equipment: Equipment, known: Settings, settings: Settings) => ({
  ...Object.fromEntries(Object.keys(known).map((name) => [name, settings[name] ?? null])),
  dateTime: iso(reportedAt(equipment)),
  configEditParams: Object.fromEntries(
    Object.keys(known).map((name) => [name, { readOnly: fixed.includes(name), options: [settings[name] ?? null] }]),
  ),
});

function setWallControl({ wallControl, zones }: Equipment, { data: { zones: changed, ...settings } }: Sent) {
  Object.assign(wallControl, settings);
  for (const each of (changed ?? []) as typeof zones) {
    const zone = zones.find(({ id }) => id === each.id);
    if (zone) Object.assign(zone, each);
  }
}

const input = (name: string, settings: Settings, more = '') =>
  `input ${name} { ${Object.keys(settings).map((setting) => `${setting}: String`)} ${more} }`;

export const { schema, resolvers } = equipmentSubject({
  types: `
    input ZoneInput { id: String! zoneTemperatureOffset: String enabled: String }
    ${input('WallControlConfigInputProps', controlSettings.SOLVANE, 'zones: [ZoneInput]')}
    ${input('EcobeeWallControlConfigInputProps', controlSettings.ECOBEE)}
    ${input('VelmoraETLWallControlConfigInputProps', controlSettings.VELMORA_ELT)}
    ${input('IduConfigInputProps', indoorSettings)}
    ${input('OduConfigInputProps', outdoorSettings)}
  `,
  questions: {
    queryWallControlConfigBySerialNo: {
      with: 'systemType: String dealerId: String',
      answer: (equipment) => ({
        ...configuration(equipment, everyControlSetting, equipment.wallControl),
        zones: equipment.zones,
        zoningEnabled: equipment.zones.length > 1 ? 'on' : 'off',
      }),
    },
    queryIduConfigurationBySerialNo: {
      answer: (equipment) => configuration(equipment, indoorSettings, equipment.indoorUnit),
    },
    queryOduConfigurationBySerialNo: {
      answer: (equipment) => configuration(equipment, outdoorSettings, equipment.outdoorUnit),
    },
  },
  changes: {
    updateWallControlConfigBySerialNo: { with: 'data: WallControlConfigInputProps!', change: setWallControl },
    updateEcobeeWallControlConfigBySerialNo: {
      with: 'data: EcobeeWallControlConfigInputProps!',
      change: setWallControl,
    },
    updateVelmoraELTWallControlConfigBySerialNo: {
      with: 'data: VelmoraETLWallControlConfigInputProps! editParamsPrevValues: VelmoraETLWallControlConfigInputProps!',
      change: setWallControl,
    },
    updateIduConfigBySerialNo: {
      with: 'data: IduConfigInputProps!',
      change: ({ indoorUnit }, { data }) => void Object.assign(indoorUnit, data),
    },
    updateOduConfigBySerialNo: {
      with: 'data: OduConfigInputProps!',
      change: ({ outdoorUnit }, { data }) => void Object.assign(outdoorUnit, data),
    },
  },
});
