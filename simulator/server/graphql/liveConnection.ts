/** The live connection to a thermostat, and the commands that go over it. */
import { setTimeout } from 'node:timers/promises';
import { addSwitches } from '../control.ts';
import type { Equipment } from '../data/equipment/state.ts';
import { equipmentSubject, refusal } from '../equipmentSubject.ts';

/** The times are in milliseconds. */
const switches = addSwitches({ activationTakes: 3000, connectionLasts: 900_000, refusesStop: false });

function report(equipment: Equipment) {
  equipment.asked = { at: Date.now(), times: equipment.asked.times + 1 };
}

const commands: Record<string, (equipment: Equipment) => unknown> = {
  RequestThermostatDataCommand: report,
  startLearningCommand: ({ system }) => {
    system.products.push(...(system.unlearned ?? []));
    system.unlearned = [];
  },
  exitCurrentTest: (equipment) => {
    if (switches.refusesStop) return refusal('Unacknowledged');
    equipment.test = undefined;
  },
  DisconnectCommand: (equipment) => {
    equipment.liveUntil = 0;
    equipment.test = undefined;
  },
};

export const { schema, resolvers } = equipmentSubject({
  types: `
    type ResponseEntry { id: String name: String value: String description: String }
    type MutationResponse { message: String code: Int data: [ResponseEntry] }
    input CommandInput { command: String! }
  `,
  changes: {
    activateEcobeeControlBySerialNo: {
      opensConnection: true,
      change: async (equipment) => {
        await setTimeout(switches.activationTakes);
        equipment.liveUntil = Date.now() + switches.connectionLasts;
      },
    },
    activateMQTTControlBySerialNo: { change: report },
    publishCommand: {
      with: 'data: CommandInput!',
      change: (equipment, { data }) => {
        const command = commands[String(data.command)];
        return command ? command(equipment) : refusal('Unknown command');
      },
    },
  },
});
