/** Makes a subject of the GraphQL server from questions to one system's equipment, and changes at it. */
import { addSwitches } from './control.ts';
import { allEquipment, type Equipment, findEquipment } from './data/equipment/state.ts';
import type { GraphQlSubject } from './graphql.ts';
import { typeOf } from './sampleTypes.ts';
import { userOf } from './tokens.ts';

type Asked = { id: string; systemType?: string; params?: { startDate: string; endDate: string } };
export type Sent = { id: string; data: Record<string, unknown> };

/** Asked with the wall control's serial number; `with` names further arguments. A sample answer gives the type. */
type Question = { with?: string; answer: (equipment: Equipment, asked: Asked) => unknown };

/** Sent with the wall control's serial number. One that gives nothing has been carried out. */
type Change = {
  with?: string;
  /** It reaches a co-branded thermostat also without a live connection. */
  opensConnection?: boolean;
  change: (equipment: Equipment, sent: Sent, username: string) => unknown;
};

/** What thermostats do with changes: "disconnected", "unacknowledged", "tested" and "refusing" are refusals, "failing" is a fault. */
const switches = addSwitches({ thermostat: 'answers' });

export const refusal = (name: string, value = '') => ({
  code: 503,
  message: 'Service Unavailable',
  data: [{ id: '1', name, value, description: '' }],
});
const disconnected = refusal('Device is Disconnected');
/** Somebody else tests the equipment until then. */
export const tested = (until: number) => refusal('diagnostics_test_completion_datetime', new Date(until).toISOString());

const refusals: Record<string, () => ReturnType<typeof refusal>> = {
  disconnected: () => disconnected,
  unacknowledged: () => refusal('Unacknowledged'),
  tested: () => tested(Date.now() + 720_000),
  refusing: () => ({ ...refusal(''), data: [] }),
  failing: () => ({ ...refusal('Internal Error'), code: 500 }),
};

async function carryOut({ change, opensConnection }: Change, sent: Sent, username = '') {
  const equipment = findEquipment(username, sent.id);
  if (!equipment || equipment.system.isDisconnected) return disconnected;
  // A running test keeps the connection from ending by itself.
  const isLive = equipment.liveUntil > (equipment.test ? 0 : Date.now());
  if (equipment.system.kind === 'ECOBEE' && !isLive && !opensConnection) return disconnected;
  // A thermostat that is being tested still connects.
  const connects = opensConnection && switches.thermostat === 'tested';
  return (
    (connects ? undefined : refusals[switches.thermostat]?.()) ??
    (await change(equipment, sent, username)) ?? { code: 200, message: 'Success', data: [] }
  );
}

/** Lists come in pages; there is always one. */
const answerOf = (data: unknown) =>
  Array.isArray(data) ? { data, totalPages: 1, totalCount: data.length } : { data: data ?? null };

const now = new Date().toISOString();
const zoned = allEquipment.find(({ zones }) => zones.length > 1) as Equipment;
const sample: Asked = { id: '', params: { startDate: new Date(Date.now() - 600_000).toISOString(), endDate: now } };

type Parts = { types?: string; questions?: Record<string, Question>; changes?: Record<string, Change> };

export const equipmentSubject = ({ types = '', questions = {}, changes = {} }: Parts): GraphQlSubject => ({
  schema: [
    types,
    ...Object.entries(questions).map(
      ([name, { with: more = '', answer }]) => `
        ${typeOf(`${name}_answer`, answerOf(answer(zoned, sample)))}
        extend type Query { ${name}(id: String! ${more}): ${name}_answer }`,
    ),
    ...Object.entries(changes).map(
      ([name, { with: more = '' }]) => `extend type Mutation { ${name}(id: String! ${more}): MutationResponse }`,
    ),
  ].join('\n'),
  resolvers: {
    ...Object.fromEntries(
      Object.entries(questions).map(([name, { answer }]) => [
        name,
        (asked: Asked, { request }) => {
          const equipment = findEquipment(userOf(request), asked.id, asked.systemType);
          return answerOf(equipment && answer(equipment, asked));
        },
      ]),
    ),
    ...Object.fromEntries(
      Object.entries(changes).map(([name, change]) => [
        name,
        (sent: Sent, { request }) => carryOut(change, sent, userOf(request)),
      ]),
    ),
  },
});
