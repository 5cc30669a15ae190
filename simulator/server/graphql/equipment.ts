/** One system's equipment: what it reports, and what the app changes on it. */
import { RUN_TEST_DEFAULTS } from '@/server/connectedSystems/protocol.ts';
import { addSwitches } from '../control.ts';
import * as equipped from '../data/equipment.ts';
import { allEquipment, type Equipment, findEquipment } from '../data/equipment.ts';
import { controlSettings, indoorSettings, outdoorSettings } from '../data/equipmentSettings.ts';
import { wallControlOf } from '../data/homes.ts';
import type { GraphQlSubject } from '../graphql.ts';
import { typeOf } from '../sampleTypes.ts';
import { userOf } from '../tokens.ts';

type Settings = Record<string, string>;
type Asked = { id: string; systemType?: string; params?: { startDate: string; endDate: string } };

/** The settings of all kinds of wall control. */
const everyControlSetting: Settings = Object.assign({}, ...Object.values(controlSettings));

const fixed = ['altitude', 'freezeLimit', 'maxRPM', 'humidifierMaintenanceInterval'];

/** Settings with the rules for changing them. Those that the equipment doesn't know are null. */
const configuration = (equipment: Equipment, known: Settings, settings: Settings) => ({
  ...Object.fromEntries(Object.keys(known).map((name) => [name, settings[name] ?? null])),
  dateTime: equipped.wallControlStatus(equipment).dateTime,
  configEditParams: Object.fromEntries(
    Object.keys(known).map((name) => [name, { readOnly: fixed.includes(name), options: [settings[name] ?? null] }]),
  ),
});

/** Every question is asked with the wall control's serial number; some with more. */
const questions: Record<string, { with?: string; answer: (equipment: Equipment, asked: Asked) => unknown }> = {
  queryWallControlBySerialNo: { with: 'systemType: String', answer: equipped.conditions },
  queryWallControlConfigBySerialNo: {
    with: 'systemType: String dealerId: String',
    // The settings of every kind of control are asked for, so the answer keeps the same fields for
    // each of them, with null where a setting isn't held.
    answer: (equipment) => ({
      ...configuration(equipment, everyControlSetting, equipment.wallControl),
      zones: equipment.zones,
      zoningEnabled: equipment.zones.length > 1 ? 'on' : 'off',
    }),
  },
  queryWallControlStatusBySerialNo: { with: 'systemType: String', answer: equipped.wallControlStatus },
  queryWallControlSystemInfoBySerialNo: { answer: equipped.systemInfo },
  queryWallControlZoningBySerialNo: { answer: equipped.zoning },
  queryWallControlHumidAndVentBySerialNo: { answer: equipped.comfortProfiles },
  queryIduConfigurationBySerialNo: {
    answer: (equipment) => configuration(equipment, indoorSettings, equipment.indoorUnit),
  },
  queryIduStatusBySerialNo: { with: 'systemType: String', answer: equipped.indoorStatus },
  queryIduInfoBySerialNo: { answer: equipped.indoorInfo },
  queryIduHistoricalDataBySerialNo: { answer: equipped.indoorHistory },
  queryOduConfigurationBySerialNo: {
    answer: (equipment) => configuration(equipment, outdoorSettings, equipment.outdoorUnit),
  },
  queryOduStatusResponseBySerialNo: { with: 'systemType: String', answer: equipped.outdoorStatus },
  queryOduInfoBySerialNo: { answer: equipped.outdoorInfo },
  queryOduHistoricalDataBySerialNo: { answer: equipped.outdoorHistory },
  queryRuntimeReportBySerialNo: {
    with: 'systemType: String! params: StartEndDateInput!',
    // The schema requires both dates for this question. The empty texts are there only because the
    // shared `Asked` type leaves `params` optional.
    answer: (equipment, { params }) =>
      equipped.runtimeReport(equipment, params?.startDate ?? '', params?.endDate ?? ''),
  },
  queryDiagnosticTestEquipmentBySerialNo: { answer: equipped.testableDevices },
  queryProductBySerialNo: { answer: ({ system }) => ({ ...wallControlOf(system), systemType: system.kind }) },
  queryNotificationsBySerialNo: { answer: equipped.notifications },
};

/** What thermostats do with changes: "disconnected", "unacknowledged" and "tested" are refusals, "failing" is a fault. */
const switches = addSwitches({ thermostat: 'answers' });

/**
 * The reason for a refusal travels as the name of a single entry in `data`, with a value where
 * there is one to tell.
 */
const refusal = (name: string, value = '') => ({
  code: 503,
  message: 'Service Unavailable',
  data: [{ id: '1', name, value, description: '' }],
});
const disconnected = refusal('Device is Disconnected');
/** Somebody else tests the equipment until then. */
const tested = (until: number) => refusal('diagnostics_test_completion_datetime', new Date(until).toISOString());

/**
 * Functions, so that the end of a test is reckoned when the change is sent: 720_000 milliseconds,
 * or 12 minutes, from then. A switch value without an entry, such as "answers", refuses nothing.
 */
const refusals: Record<string, () => ReturnType<typeof refusal>> = {
  disconnected: () => disconnected,
  unacknowledged: () => refusal('Unacknowledged'),
  tested: () => tested(Date.now() + 720_000),
  // The code has to follow the spread, or the 503 of the refusal would replace it.
  failing: () => ({ ...refusal('Internal Error'), code: 500 }),
};

const commands: Record<string, (equipment: Equipment) => void> = {
  RequestThermostatDataCommand: (equipment) => {
    equipment.askedAt = Date.now();
  },
  // Moves the devices that are still unlearned in among the products. Emptying the list afterwards
  // keeps a second run from adding them twice.
  startLearningCommand: ({ system }) => {
    system.products.push(...(system.unlearned ?? []));
    system.unlearned = [];
  },
  exitCurrentTest: (equipment) => {
    equipment.test = undefined;
  },
  // Ends the test along with the connection. A system of kind ECOBEE then takes no change until it
  // is activated again; for other kinds `isLive` doesn't matter.
  DisconnectCommand: (equipment) => {
    equipment.isLive = false;
    equipment.test = undefined;
  },
};

type Sent = { id: string; data: Record<string, unknown> };
type Change = (equipment: Equipment, sent: Sent, username: string) => unknown;

/** Changes at one system, sent with the wall control's serial number. One that gives nothing has been carried out. */
const changes: Record<string, { with?: string; change: Change }> = {
  activateEcobeeControlBySerialNo: {
    // The braces matter: a value given back would be sent as the answer in place of the success
    // message.
    change: (equipment) => {
      equipment.isLive = true;
    },
  },
  activateMQTTControlBySerialNo: { change: (equipment) => commands.RequestThermostatDataCommand?.(equipment) },
  publishCommand: {
    with: 'data: CommandInput!',
    // Commands give nothing back, so a known one counts as carried out and an unknown one gets a
    // refusal.
    change: (equipment, { data }) => {
      const command = commands[String(data.command)];
      return command ? command(equipment) : refusal('Unknown command');
    },
  },
  runDiagnosticsTestBySerialNo: {
    with: 'data: DiagnosticsTestInputProps!',
    // Another user's test blocks this one until it ends; the same user may start over at any time.
    // A test begun at 10:00 runs to 10:10: at 10:09 somebody else is refused and told that time,
    // at 10:10 the new test replaces the old.
    change: (equipment, { data }, username) => {
      const { test } = equipment;
      if (test && test.username !== username && test.until > Date.now()) return tested(test.until);
      equipment.test = { username, until: Date.now() + 600_000, stages: data };
    },
  },
  updateWallControlConfigBySerialNo: { with: 'data: WallControlConfigInputProps!', change: setWallControl },
  updateEcobeeWallControlConfigBySerialNo: { with: 'data: EcobeeWallControlConfigInputProps!', change: setWallControl },
  updateVelmoraELTWallControlConfigBySerialNo: {
    with: 'data: VelmoraETLWallControlConfigInputProps! editParamsPrevValues: VelmoraETLWallControlConfigInputProps!',
    change: setWallControl,
  },
  updateIduConfigBySerialNo: {
    with: 'data: IduConfigInputProps!',
    // `void` drops the changed unit that Object.assign gives back. Without it the unit would go
    // out as the answer instead of the success message.
    change: ({ indoorUnit }, { data }) => void Object.assign(indoorUnit, data),
  },
  updateOduConfigBySerialNo: {
    with: 'data: OduConfigInputProps!',
    change: ({ outdoorUnit }, { data }) => void Object.assign(outdoorUnit, data),
  },
};

/**
 * The zones are taken out first, so that the sent list isn't stored among the control's settings.
 * Each is merged into the zone with the same id, and fields that weren't sent stay. A zone with an
 * unknown id is passed over while the other changes are still made.
 */
function setWallControl({ wallControl, zones }: Equipment, { data: { zones: changed, ...settings } }: Sent) {
  Object.assign(wallControl, settings);
  for (const each of (changed ?? []) as typeof zones) {
    const zone = zones.find(({ id }) => id === each.id);
    if (zone) Object.assign(zone, each);
  }
}

/**
 * Runs in a fixed order: reach the equipment, apply the switch's refusal, then make the change. A
 * refused request therefore alters nothing, and equipment that isn't found looks like a
 * disconnected one. The name is needed because activating is the one change that an ECOBEE system
 * takes without a live connection.
 */
function carryOut(name: string, change: Change, sent: Sent, username = '') {
  const equipment = findEquipment(username, sent.id);
  // A co-branded thermostat takes changes only over a live connection.
  const isReached =
    equipment &&
    !equipment.system.isDisconnected &&
    (equipment.isLive || equipment.system.kind !== 'ECOBEE' || name === 'activateEcobeeControlBySerialNo');
  if (!isReached) return disconnected;
  // The first of the three that gives something is the answer, so a change reports success by
  // giving nothing.
  return (
    refusals[switches.thermostat]?.() ??
    change(equipment, sent, username) ?? { code: 200, message: 'Success', data: [] }
  );
}

/** Lists come in pages; there is always one. */
const answerOf = (data: unknown) =>
  Array.isArray(data) ? { data, totalPages: 1, totalCount: data.length } : { data: data ?? null };

const now = new Date().toISOString();
/**
 * Stands in as the sample for deriving the answer types. It has several zones, so that the sampled
 * answers have zone entries to go by, and the data has to hold at least one such system.
 */
const zoned = allEquipment.find(({ zones }) => zones.length > 1) as Equipment;
/**
 * The report's sample covers the last 600_000 milliseconds, or ten minutes.
 */
const sample: Asked = { id: '', params: { startDate: new Date(Date.now() - 600_000).toISOString(), endDate: now } };

/**
 * The fields are joined by commas, which GraphQL takes for blanks. None is required, so a change
 * may send a single setting.
 */
const input = (name: string, settings: Settings, more = '') =>
  `input ${name} { ${Object.keys(settings).map((setting) => `${setting}: String`)} ${more} }`;

/**
 * Each question is answered once for the sample while the module loads, and its type is read off
 * the result. The answer functions must therefore work at load time, without a request, and a
 * field that they add appears in the schema by itself. `Stage` has no rules of its own, so it lets
 * the stages of a test through as any kind of value.
 */
export const schema = `
  type ResponseEntry { id: String name: String value: String description: String }
  type MutationResponse { message: String code: Int data: [ResponseEntry] }
  input StartEndDateInput { startDate: String! endDate: String! }
  input CommandInput { command: String! }
  scalar Stage
  input DiagnosticsTestInputProps { ${Object.keys(RUN_TEST_DEFAULTS).map((name) => `${name}: Stage`)} }
  input ZoneInput { id: String! zoneTemperatureOffset: String enabled: String }
  ${input('WallControlConfigInputProps', controlSettings.SOLVANE, 'zones: [ZoneInput]')}
  ${input('EcobeeWallControlConfigInputProps', controlSettings.ECOBEE)}
  ${input('VelmoraETLWallControlConfigInputProps', controlSettings.VELMORA_ELT)}
  ${input('IduConfigInputProps', indoorSettings)}
  ${input('OduConfigInputProps', outdoorSettings)}
  ${Object.entries(questions).map(
    ([name, { with: more = '', answer }]) => `
      ${typeOf(`${name}_answer`, answerOf(answer(zoned, sample)))}
      extend type Query { ${name}(id: String! ${more}): ${name}_answer }`,
  )}
  extend type Mutation {
    ${Object.entries(changes).map(([name, { with: more = '' }]) => `${name}(id: String! ${more}): MutationResponse`)}
  }
`;

export const resolvers: GraphQlSubject['resolvers'] = {
  ...Object.fromEntries(
    Object.entries(questions).map(([name, { answer }]) => [
      name,
      (asked: Asked, { request }) => {
        // The user's name goes into the search along with the serial number. If nothing is found,
        // the answer function isn't called and `data` is null, with no error.
        const equipment = findEquipment(userOf(request), asked.id, asked.systemType);
        return answerOf(equipment && answer(equipment, asked));
      },
    ]),
  ),
  ...Object.fromEntries(
    Object.entries(changes).map(([name, { change }]) => [
      name,
      (sent: Sent, { request }) => carryOut(name, change, sent, userOf(request)),
    ]),
  ),
};
