/** How a system's equipment is set, and what the app changes of it. */
import { addSwitches } from '../control.ts';
import { iso, reportedAt } from '../data/equipment/climate.ts';
import { areOffered, areWithinLimits, choices, fixed } from '../data/equipment/settingRules.ts';
import { controlSettings, indoorSettings, outdoorSettings } from '../data/equipment/settings.ts';
import type { Equipment } from '../data/equipment/state.ts';
import { equipmentSubject, refusal, type Sent } from '../equipmentSubject.ts';

type Settings = Record<string, string>;

/** The settings of all kinds of wall control. */
const everyControlSetting: Settings = Object.assign({}, ...Object.values(controlSettings));

/** `changeShowsAfter` is in milliseconds; `configuration` is "failing", "noRecord" or one of the `wrongTypes`. */
const switches = addSwitches({ changeShowsAfter: 1000, configuration: 'sound' });

/**
 * Laid over a sound answer as its last fields, so these win over the real ones. A switch value
 * with no entry here, such as "sound", gives undefined, and spreading undefined adds nothing.
 */
const wrongTypes: Record<string, object> = {
  noSubSystemType: { subsystemType: null },
  unknownSubSystemType: { subsystemType: '3 Heat 3 Cool' },
  mislabelledHeatPump: { systemType: 'heatpump', subsystemType: '1 Heat 1 Cool' },
};

/** Settings with the rules for changing them. Those that the equipment doesn't know are null. */
function configuration(equipment: Equipment, known: Settings, settings: Settings, more = {}) {
  // The two switch values part here: "failing" throws, while "noRecord" gives a null record
  // without an error.
  if (switches.configuration === 'failing') throw new Error('Simulated error');
  if (switches.configuration === 'noRecord') return null;
  // The field names come from `known`, not from `settings`: a held setting that `known` lacks is
  // left out, and a known one that isn't held gives null, with [null] as its options. `more` must
  // stay last, since it may replace fields set above it.
  return {
    ...Object.fromEntries(Object.keys(known).map((name) => [name, settings[name] ?? null])),
    dateTime: iso(reportedAt(equipment)),
    configEditParams: Object.fromEntries(
      Object.keys(known).map((name) => [name, { readOnly: fixed.includes(name), options: [settings[name] ?? null] }]),
    ),
    ...more,
  };
}

/** The changes to one part of the equipment, which holds its settings in `held`. */
type Change = { held: object | undefined; values: Settings; isValid: boolean; place?: string };

/**
 * With place "zone 2 " and values { enabled: "on" } this gives "zone 2 enabled on".
 */
const inWords = ({ values, place = '' }: Change) =>
  Object.entries(values).map(([name, value]) => `${place}${name} ${value}`);

/** Takes all of the changes or none. */
function save({ system, saves }: Equipment, changes: Change[], remarks: string[] = []) {
  // Built before the check, so that a refused change is recorded in the same words as an accepted
  // one.
  const line = [...changes.flatMap(inWords), ...remarks].join(', ');
  // Everything is checked before anything is written. A zone that wasn't found has no `held`, so
  // it also stops the valid changes sent along with it.
  if (!system.allows.editConfig || changes.some(({ held, isValid }) => !held || !isValid)) {
    saves.push(`Refused: ${line}`);
    return refusal('Invalid Request');
  }
  // Recorded at once, even when the values show only later. With the default of 1000 the record is
  // a second ahead of the equipment.
  saves.push(line);
  // Writes into the held objects themselves; settings that weren't sent keep their values. The
  // empty default for `held` only satisfies the type, as a missing one has been refused above.
  const show = () => {
    for (const { held = {}, values } of changes) Object.assign(held, values);
  };
  // Until the timer fires, questions still get the old values. With 0 the change is made before
  // the return. Both ways give undefined, unlike a refusal.
  return switches.changeShowsAfter ? void setTimeout(show, switches.changeShowsAfter) : show();
}

/**
 * `part` says where the values are held and `rules` which list of choices applies. They differ for
 * the Ecobee control, which is held as `wallControl` but has choices of its own.
 */
const setPart =
  (part: 'wallControl' | 'indoorUnit' | 'outdoorUnit', rules: keyof typeof choices = part) =>
  (equipment: Equipment, { data: { zones = [], ...data } }: Sent) => {
    const values = data as Settings;
    // Each zone becomes a change of its own. The id is taken out of the values, so it is neither
    // checked as a setting nor written; it has to equal the zone's id in type as well.
    const ofZones = (zones as Equipment['zones']).map(({ id, ...ofZone }) => ({
      held: equipment.zones.find((zone) => zone.id === id),
      values: ofZone,
      isValid: areOffered(choices.zones, ofZone),
      place: `zone ${id} `,
    }));
    // One call for the part and its zones, so that they are saved or refused together.
    return save(equipment, [
      { held: equipment[part], values, isValid: areOffered(choices[rules], values) },
      ...ofZones,
    ]);
  };

/** The app tells what it took the values to be, switches as "On" and "Off". A difference is only noted. */
function setEntryLevel(equipment: Equipment, sent: Sent) {
  const { data: values, editParamsPrevValues: told } = sent as Sent & Record<'data' | 'editParamsPrevValues', Settings>;
  const held = equipment.wallControl;
  // Only the settings being changed are compared. If "false" is held and the app tells "Off",
  // nothing is noted; if it tells "On", the remark says that it "was Off and not On".
  const differences = Object.keys(values).flatMap((name) => {
    const previous = held[name]?.replace('true', 'On').replace('false', 'Off');
    return told[name] === previous ? [] : [`but ${name} was ${previous} and not ${told[name]}`];
  });
  // The limits are checked against the held settings as well as the new values. The differences go
  // in as remarks and have no say in whether the change is accepted.
  return save(equipment, [{ held, values, isValid: areWithinLimits(held, values) }], differences);
}

/**
 * The list turns into text with commas between its entries, which GraphQL reads as blanks. The
 * settings are all optional, so the app can send just those it changes.
 */
const input = (name: string, settings: Settings, more = '') =>
  `input ${name} { ${Object.keys(settings).map((setting) => `${setting}: String`)} ${more} }`;

/**
 * The input types take their fields from the settings data. A setting added there can be sent
 * without an edit here, and GraphQL turns down a name that isn't there before a change is tried.
 */
export const { schema, resolvers } = equipmentSubject({
  types: `
    input ZoneInput { id: Int! zoneTemperatureOffset: String enabled: String }
    ${input('WallControlConfigInputProps', controlSettings.SOLVANE, 'zones: [ZoneInput]')}
    ${input('EcobeeWallControlConfigInputProps', controlSettings.ECOBEE)}
    ${input('VelmoraETLWallControlConfigInputProps', controlSettings.VELMORA_ELT)}
    ${input('IduConfigInputProps', indoorSettings)}
    ${input('OduConfigInputProps', outdoorSettings)}
  `,
  questions: {
    queryWallControlConfigBySerialNo: {
      with: 'systemType: String dealerId: String',
      // Asks for the settings of every kind of control, so that the answer has the same fields
      // whichever one is installed. One zone gives zoning "off", two give "on". The wrong types
      // are laid over systems of kind VELMORA_ELT alone.
      answer: (equipment) =>
        configuration(equipment, everyControlSetting, equipment.wallControl, {
          zones: equipment.zones,
          zoningEnabled: equipment.zones.length > 1 ? 'on' : 'off',
          ...(equipment.system.kind === 'VELMORA_ELT' && wrongTypes[switches.configuration]),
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
    updateWallControlConfigBySerialNo: { with: 'data: WallControlConfigInputProps!', change: setPart('wallControl') },
    updateEcobeeWallControlConfigBySerialNo: {
      with: 'data: EcobeeWallControlConfigInputProps!',
      change: setPart('wallControl', 'ecobee'),
    },
    updateVelmoraELTWallControlConfigBySerialNo: {
      with: 'data: VelmoraETLWallControlConfigInputProps! editParamsPrevValues: VelmoraETLWallControlConfigInputProps!',
      change: setEntryLevel,
    },
    updateIduConfigBySerialNo: {
      with: 'data: IduConfigInputProps!',
      change: setPart('indoorUnit'),
    },
    updateOduConfigBySerialNo: {
      with: 'data: OduConfigInputProps!',
      change: setPart('outdoorUnit'),
    },
  },
});
